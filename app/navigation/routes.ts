import type { AddInvoiceStackRoutes } from '@/app/stacks/AddInvoiceStack';
import type { AddItemStackRoutes } from '@/app/stacks/AddItemStack';
import type { BankingStackRoutes } from '@/app/stacks/BankingStack';
import type { BookKeepingStackRoutes } from '@/app/stacks/BookKeepingStack';
import type { OpenAccountStackRoutes } from '@/app/stacks/OpenAccountStack';
import type { ProfileRoutes } from '@/features/account/ProfileStack';
import type { SentCode } from '@/features/account/verifyMobile/useMobileForm';
import { qrLoginScreens, type QrLoginRoutes } from '@/features/banking/qrLoginRoutes';
import type { BankRoutes } from '@/features/banking/tab/bankRoute';
import type { BusinessRoutes } from '@/features/business/businessRoutes';
import type { CatalogRoutes } from '@/features/catalogue/catalogRoutes';
import type { ClientRoutes } from '@/features/customers/AddClientStack';
import type { DeliveryNoteRoutes } from '@/features/deliveries/DeliveryNoteStack';
import type { ReturnInvoiceRoutes } from '@/features/deliveries/ReturnInvoiceStack';
import type { PdfRoutes } from '@/features/documents/PdfStack';
import type { ExpenseRoutes } from '@/features/expenses/AddExpenseStack';
import type { IncomeRoutes } from '@/features/expenses/AddIncomeStack';
import type { PeloraPayRoutes } from '@/features/gateway/PeloraPayStack';
import type { RequestGatewayRoutes } from '@/features/gateway/RequestGatewayStack';
import type { LoanRoutes } from '@/features/home/LoanStack';
import type { PaymentMethodRoutes } from '@/features/payments/AddPaymentMethodStack';
import type { AllocatedReceiptParams } from '@/features/payments/AllocatedReceiptStack';
import type { PaymentRoutes } from '@/features/payments/PaymentStack';
import type { ReportRoutes } from '@/features/reports/ReportsStack';
import { settingsScreens, type SettingsRoutes } from '@/features/settings/settingsRoutes';
import { supportScreens, type SupportRoutes } from '@/features/support/supportRoutes';
import { taskScreens, type TaskRoutes } from '@/features/tasks/taskRoutes';
import type { AttachmentViewerParams } from '@/ui/files/AttachmentViewerScreen';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { MainRoutes } from '@/ui/pages/pageNavigation';
import type { Screens, StackParams } from '@/ui/pages/stackOf';
import { HomeScreen } from './firstScreens';

/** What the tabs show. Every area opens them by these names alone. */
interface TabRoutes {
  HomeScreen: undefined;
  InvoiceDashboardScreen: undefined;
  BankStack: StackParams<BankRoutes>;
  PeloraPayDashboardScreen: undefined;
  BookKeepingMainScreen: undefined;
}

/** The stacks and screens beside the tabs. */
interface AreaRoutes extends QrLoginRoutes, SettingsRoutes, SupportRoutes, TaskRoutes {
  ProfileStack: StackParams<ProfileRoutes>;
  InviteStack: undefined;
  VerifyMobileScreen: { hideName?: boolean } | undefined;
  VerifySmsOtpScreen: SentCode & { fromEditProfile?: boolean };
  BusinessStack: StackParams<BusinessRoutes>;
  CalendarScreen: undefined;
  LoanStack: StackParams<LoanRoutes>;
  AddClientStack: StackParams<ClientRoutes>;
  AddItemStack: StackParams<AddItemStackRoutes>;
  CatalogStack: StackParams<CatalogRoutes>;
  BookKeepingStack: StackParams<BookKeepingStackRoutes>;
  AddInvoiceStack: StackParams<AddInvoiceStackRoutes>;
  PdfStack: StackParams<PdfRoutes>;
  DeliveryNoteStack: StackParams<DeliveryNoteRoutes>;
  ReturnInvoiceStack: StackParams<ReturnInvoiceRoutes>;
  AllocatedReceiptScreen: AllocatedReceiptParams | undefined;
  AddPaymentMethodStack: StackParams<PaymentMethodRoutes>;
  PaymentStack: StackParams<PaymentRoutes>;
  AddExpenseStack: StackParams<ExpenseRoutes>;
  AddIncomeStack: StackParams<IncomeRoutes>;
  ReportsStack: StackParams<ReportRoutes>;
  /** The server's key figures use this name for the reports. */
  ReportScreen: undefined;
  BankingStack: StackParams<BankingStackRoutes>;
  OpenAccountStack: StackParams<OpenAccountStackRoutes>;
  PeloraPayStack: StackParams<PeloraPayRoutes>;
  RequestGatewayStack: StackParams<RequestGatewayRoutes>;
  AttachmentViewerScreen: AttachmentViewerParams;
}

declare global {
  namespace ReactNavigation {
    /** The vocabulary with which the whole app navigates. */
    interface RootParamList extends TabRoutes, AreaRoutes {
      Tabs: StackParams<Pick<RootParamList, keyof TabRoutes>>;
      MainTabs: StackParams<Pick<RootParamList, keyof TabRoutes>>;
    }
  }
}

export const tabScreens: Screens<Pick<MainRoutes, keyof TabRoutes> & { BankComingSoonStack: undefined }> = {
  HomeScreen,
  InvoiceDashboardScreen: lazyScreen(() => import('@/features/invoices/list/InvoiceDashboardScreen'), 'SHOP'),
  BankStack: lazyScreen(() => import('@/features/banking/BankStack'), 'BANK'),
  BankComingSoonStack: lazyScreen(() => import('@/features/banking/BankComingSoonStack'), 'BANK'),
  PeloraPayDashboardScreen: lazyScreen(() => import('@/features/gateway/PeloraPayDashboardScreen'), 'IPG'),
  BookKeepingMainScreen: lazyScreen(() => import('@/app/stacks/BookKeepingMainScreen'), 'accounting'),
};

/** These lie over the screen that opened them, which stays in sight. */
const overlays: (keyof AreaRoutes)[] = ['RateUsScreen', 'RateUsCommentScreen'];

export const optionsOf = (name: string) =>
  overlays.some((overlay) => overlay === name)
    ? ({ presentation: 'transparentModal', animation: 'fade' } as const)
    : undefined;

/** Each is loaded when it is first opened. */
export const areaScreens: Screens<Pick<MainRoutes, keyof AreaRoutes>> = {
  ProfileStack: lazyScreen(() => import('@/features/account/ProfileStack'), 'PROFILE_INFO'),
  InviteStack: lazyScreen(() => import('@/features/account/InviteStack')),
  VerifyMobileScreen: lazyScreen(() => import('@/features/account/verifyMobile/VerifyMobileScreen')),
  VerifySmsOtpScreen: lazyScreen(() => import('@/features/account/verifyMobile/VerifySmsOtpScreen')),
  BusinessStack: lazyScreen(() => import('@/app/stacks/BusinessStack'), 'BUSINESS_MANAGEMENT'),
  CalendarScreen: lazyScreen(() => import('@/features/home/dues/CalendarScreen'), 'DUES_CALENDAR'),
  LoanStack: lazyScreen(() => import('@/features/home/LoanStack')),
  AddClientStack: lazyScreen(() => import('@/features/customers/AddClientStack'), 'PEOPLE'),
  AddItemStack: lazyScreen(() => import('@/app/stacks/AddItemStack'), 'ITEMS'),
  CatalogStack: lazyScreen(() => import('@/features/catalogue/CatalogStack')),
  BookKeepingStack: lazyScreen(() => import('@/app/stacks/BookKeepingStack'), 'accounting'),
  AddInvoiceStack: lazyScreen(() => import('@/app/stacks/AddInvoiceStack')),
  PdfStack: lazyScreen(() => import('@/features/documents/PdfStack')),
  DeliveryNoteStack: lazyScreen(() => import('@/features/deliveries/DeliveryNoteStack')),
  ReturnInvoiceStack: lazyScreen(() => import('@/features/deliveries/ReturnInvoiceStack')),
  AllocatedReceiptScreen: lazyScreen(() => import('@/features/payments/AllocatedReceiptStack')),
  AddPaymentMethodStack: lazyScreen(() => import('@/features/payments/AddPaymentMethodStack')),
  PaymentStack: lazyScreen(() => import('@/features/payments/PaymentStack')),
  AddExpenseStack: lazyScreen(() => import('@/features/expenses/AddExpenseStack'), 'EXPENSE'),
  AddIncomeStack: lazyScreen(() => import('@/features/expenses/AddIncomeStack'), 'INCOME'),
  ReportsStack: lazyScreen(() => import('@/features/reports/ReportsStack'), 'REPORTS'),
  ReportScreen: lazyScreen(() => import('@/features/reports/ReportsStack'), 'REPORTS'),
  BankingStack: lazyScreen(() => import('@/app/stacks/BankingStack')),
  OpenAccountStack: lazyScreen(() => import('@/app/stacks/OpenAccountStack')),
  PeloraPayStack: lazyScreen(() => import('@/features/gateway/PeloraPayStack')),
  RequestGatewayStack: lazyScreen(() => import('@/features/gateway/RequestGatewayStack')),
  AttachmentViewerScreen: lazyScreen(async () => ({
    default: (await import('@/ui/files/AttachmentViewerScreen')).AttachmentViewerScreen,
  })),
  ...qrLoginScreens,
  ...settingsScreens,
  ...supportScreens,
  ...taskScreens,
};
