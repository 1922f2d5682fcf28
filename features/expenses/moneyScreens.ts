import { businessStore } from '@/core/stores/business';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { ExpenseAttachmentsScreen } from './steps/ExpenseAttachmentsScreen';
import { ExpenseDetailsScreen } from './details/ExpenseDetailsScreen';
import { ExpenseBookkeepingScreen } from './steps/ExpenseBookkeepingScreen';
import { ExpenseCalculationsScreen } from './steps/ExpenseCalculationsScreen';
import { ExpensesScreen } from './list/ExpensesScreen';
import { ExpenseInfoScreen } from './steps/ExpenseInfoScreen';
import { ExpenseLabelsScreen } from './steps/ExpenseLabelsScreen';
import { ExpenseSummaryScreen } from './summary/ExpenseSummaryScreen';

/** As home opens them. The server's table of roles may let others read them too. */
const mayRead = () => businessStore.mayKeepBooks || businessStore.hasAuthority('GET_ALL_EXPENSE');

/** The screens of expenses and incomes: each serves both, and reads from `useExpense` which of them it is for. */
export const moneyScreens = {
  // One record: the summary from which it is saved, new or edited, and its page
  summary: guardedScreen(() => businessStore.hasAuthority('CREATE_EXPENSE'), ExpenseSummaryScreen),
  details: guardedScreen(mayRead, ExpenseDetailsScreen),

  // The steps
  info: ExpenseInfoScreen,
  bookkeeping: ExpenseBookkeepingScreen,
  calculations: ExpenseCalculationsScreen,
  labels: ExpenseLabelsScreen,
  attachments: ExpenseAttachmentsScreen,

  // All records
  list: guardedScreen(mayRead, ExpensesScreen),
};
