/*
 * Maps the route names of the book reports to their parameters and to lazily imported screens,
 * each with a text key beside its import.
 */
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** Reports on the books, in their stack. */
export type BookReportRoutes = {
  AllAccountsScreen: undefined;
  TrialBalanceScreen: undefined;
  SlugReportScreen: undefined;
  /** By its id, else by its number in the year. */
  VoucherDetailsScreen: { voucherId?: string; voucherNumber?: number; fyId?: string };
  ProfitLossScreen: undefined;
};

/**
 * The imports sit inside arrow functions, so reading this table loads none of the screens; static
 * imports would pull them in along with it.
 */
export const bookReportScreens: Screens<BookReportRoutes> = {
  AllAccountsScreen: lazyScreen(() => import('./books/AllAccountsScreen'), 'ACCOUNTS_REVIEW'),
  TrialBalanceScreen: lazyScreen(() => import('./books/TrialBalanceScreen'), 'TRIAL_BALANCE'),
  SlugReportScreen: lazyScreen(() => import('./books/SlugReportScreen'), 'TAFSILI_REPORT'),
  VoucherDetailsScreen: lazyScreen(() => import('./voucher/VoucherDetailsScreen'), 'VOUCHER_DETAILS'),
  ProfitLossScreen: lazyScreen(() => import('./books/ProfitLossScreen'), 'PROFIT_LOSS_REPORT'),
};
