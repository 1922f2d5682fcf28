import { businessStore } from '@/core/stores/business';
import { comingSoon } from '@/ui/pages/comingSoon';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { ExpenseBookkeepingScreen } from './steps/ExpenseBookkeepingScreen';
import { ExpenseInfoScreen } from './steps/ExpenseInfoScreen';

/** The screens of expenses and incomes: each serves both, and reads from `useExpense` which of them it is for. */
export const moneyScreens = {
  // One record: the summary from which it is saved, new or edited, and its page
  summary: guardedScreen(() => businessStore.hasAuthority('CREATE_EXPENSE'), comingSoon),
  details: comingSoon,

  // The steps
  info: ExpenseInfoScreen,
  bookkeeping: ExpenseBookkeepingScreen,
  calculations: comingSoon,
  labels: comingSoon,
  attachments: comingSoon,

  // All records
  list: comingSoon,
};
