import { comingSoon } from '@/ui/pages/comingSoon';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** Reports on the books, in their stack. */
export type BookReportRoutes = {
  TrialBalanceScreen: undefined;
  SlugReportScreen: undefined;
  /** By its id, else by its number in the year. */
  VoucherDetailsScreen: { voucherId?: string; voucherNumber?: number; fyId?: string };
  ProfitLossScreen: undefined;
};

export const bookReportScreens: Screens<BookReportRoutes> = {
  TrialBalanceScreen: comingSoon,
  SlugReportScreen: comingSoon,
  VoucherDetailsScreen: lazyScreen(() => import('./voucher/VoucherDetailsScreen'), 'VOUCHER_DETAILS'),
  ProfitLossScreen: comingSoon,
};
