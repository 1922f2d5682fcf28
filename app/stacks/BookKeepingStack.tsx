import { businessStore } from '@/core/stores/business';
import { accountingScreens, type AccountingRoutes } from '@/features/accounting/accountingRoutes';
import { journalScreens, type JournalRoutes } from '@/features/journal/journalRoutes';
import { treasuryScreens, type TreasuryRoutes } from '@/features/treasury/treasuryRoutes';
import { balanceScreens, type BalanceRoutes } from '@/features/balances/balanceRoutes';
import { bookReportScreens, type BookReportRoutes } from '@/features/reports/bookReportRoutes';
import { mayEnterPayments } from '@/features/figures/canBePaid';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { stackOf, type Screens } from '@/ui/pages/stackOf';

export type BookKeepingStackRoutes = AccountingRoutes &
  JournalRoutes &
  TreasuryRoutes &
  BalanceRoutes &
  BookReportRoutes;

const screens: Screens<BookKeepingStackRoutes> = {
  ...accountingScreens,
  ...journalScreens,
  ...treasuryScreens,
  ...balanceScreens,
  ...bookReportScreens,
};

/** Also open to users who enter payments: they may correct cheques from the calendar. */
const openToOthers: keyof BookKeepingStackRoutes = 'EditCheckScreen';

/** The books: accounts, vouchers, treasury, balances and reports. Who may no longer keep them sees nothing more of them. */
export default stackOf(
  Object.fromEntries(
    Object.entries(screens).map(([name, screen]) => [
      name,
      guardedScreen(() => businessStore.mayKeepBooks || (name === openToOthers && mayEnterPayments()), screen),
    ]),
  ),
);
