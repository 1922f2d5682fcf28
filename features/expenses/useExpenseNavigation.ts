import { useNavigation } from '@react-navigation/native';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import type { ExpenseRoutes } from './AddExpenseStack';
import type { IncomeRoutes } from './AddIncomeStack';
import { useExpense } from './entry/ExpenseContext';

/** The way between the screens of both kinds, whose routes `kind.routes` names. */
export const useExpenseNavigation = () => useNavigation<StackNavigation<ExpenseRoutes & IncomeRoutes>>();

/** Leads back from a step to the summary of the entry, new or edited. */
export function useWayToSummary() {
  const navigation = useExpenseNavigation();
  const { kind, expenseInfo } = useExpense();
  return () => navigation.navigate(expenseInfo._id ? kind.routes.edit : kind.routes.add);
}
