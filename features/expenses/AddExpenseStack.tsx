import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type ExpenseRoutes = {
  AddExpenseScreen: { shouldNavigate?: boolean } | undefined;
  ExpenseInfoScreen: undefined;
  ExpenseBookkeepingScreen: undefined;
  ExpenseCalculationsScreen: undefined;
  ExpenseLabelsScreen: undefined;
  ExpenseAttachmentsScreen: undefined;
  ExpenseDetailsScreen: { expenseData: object };
  EditExpenseScreen: undefined;
  ExpensesScreen: undefined;
};

/** What the business spends. */
export default stackOf<ExpenseRoutes>({
  AddExpenseScreen: comingSoon,
  ExpenseInfoScreen: comingSoon,
  ExpenseBookkeepingScreen: comingSoon,
  ExpenseCalculationsScreen: comingSoon,
  ExpenseLabelsScreen: comingSoon,
  ExpenseAttachmentsScreen: comingSoon,
  ExpenseDetailsScreen: comingSoon,
  EditExpenseScreen: comingSoon,
  ExpensesScreen: comingSoon,
});
