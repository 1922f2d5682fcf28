import { accountingScreens, type AccountingRoutes } from '@/features/accounting/accountingRoutes';
import { journalScreens, type JournalRoutes } from '@/features/journal/journalRoutes';
import { treasuryScreens, type TreasuryRoutes } from '@/features/treasury/treasuryRoutes';
import { balanceScreens, type BalanceRoutes } from '@/features/balances/balanceRoutes';
import { bookReportScreens, type BookReportRoutes } from '@/features/reports/bookReportRoutes';
import { stackOf } from '@/ui/pages/stackOf';

export type BookKeepingStackRoutes = AccountingRoutes &
  JournalRoutes &
  TreasuryRoutes &
  BalanceRoutes &
  BookReportRoutes;

/** The books: accounts, vouchers, treasury, balances and reports. */
export default stackOf<BookKeepingStackRoutes>({
  ...accountingScreens,
  ...journalScreens,
  ...treasuryScreens,
  ...balanceScreens,
  ...bookReportScreens,
});
