import type { Expense } from '@/api/expenses';
import { stackOf } from '@/ui/pages/stackOf';
import { ExpenseContextProvider } from './entry/ExpenseContext';
import { moneyScreens } from './moneyScreens';
import type { WizardStart } from './wizardStart';

export type ExpenseRoutes = {
  AddExpenseScreen: WizardStart | undefined;
  ExpenseInfoScreen: WizardStart | undefined;
  ExpenseBookkeepingScreen: undefined;
  ExpenseCalculationsScreen: undefined;
  ExpenseLabelsScreen: undefined;
  ExpenseAttachmentsScreen: undefined;
  ExpenseDetailsScreen: { expenseData: Expense };
  EditExpenseScreen: undefined;
  ExpensesScreen: undefined;
};

const Screens = stackOf<ExpenseRoutes>({
  AddExpenseScreen: moneyScreens.summary,
  ExpenseInfoScreen: moneyScreens.info,
  ExpenseBookkeepingScreen: moneyScreens.bookkeeping,
  ExpenseCalculationsScreen: moneyScreens.calculations,
  ExpenseLabelsScreen: moneyScreens.labels,
  ExpenseAttachmentsScreen: moneyScreens.attachments,
  ExpenseDetailsScreen: moneyScreens.details,
  EditExpenseScreen: moneyScreens.summary,
  ExpensesScreen: moneyScreens.list,
});

/** What the business spends. */
export default function AddExpenseStack() {
  return (
    <ExpenseContextProvider kind="expense">
      <Screens />
    </ExpenseContextProvider>
  );
}
