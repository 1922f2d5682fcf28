import type { Expense } from '@/api/expenses';
import { stackOf } from '@/ui/pages/stackOf';
import { ExpenseContextProvider } from './entry/ExpenseContext';
import { moneyScreens } from './moneyScreens';
import type { IncomeStart } from './wizardStart';

export type IncomeRoutes = {
  AddIncomeScreen: IncomeStart | undefined;
  IncomeInfoScreen: IncomeStart | undefined;
  IncomeBookkeepingScreen: undefined;
  IncomeCalculationsScreen: undefined;
  IncomeLabelsScreen: undefined;
  IncomeAttachmentsScreen: undefined;
  IncomeDetailsScreen: { incomeData: Expense };
  EditIncomeScreen: undefined;
  IncomeScreen: undefined;
};

const Screens = stackOf<IncomeRoutes>({
  AddIncomeScreen: moneyScreens.summary,
  IncomeInfoScreen: moneyScreens.info,
  IncomeBookkeepingScreen: moneyScreens.bookkeeping,
  IncomeCalculationsScreen: moneyScreens.calculations,
  IncomeLabelsScreen: moneyScreens.labels,
  IncomeAttachmentsScreen: moneyScreens.attachments,
  IncomeDetailsScreen: moneyScreens.details,
  EditIncomeScreen: moneyScreens.summary,
  IncomeScreen: moneyScreens.list,
});

/** What the business earns beside its invoices. */
export default function AddIncomeStack() {
  return (
    <ExpenseContextProvider kind="income">
      <Screens />
    </ExpenseContextProvider>
  );
}
