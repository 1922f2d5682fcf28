import { businessStore } from '@/core/stores/business';
import { comingSoon } from '@/ui/pages/comingSoon';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { stackOf } from '@/ui/pages/stackOf';

export type ReportRoutes = {
  CustomerReportScreen: undefined;
  CustomerReportHistoryScreen: undefined;
  InvoiceReportScreen: undefined;
  InvoiceReportHistoryScreen: undefined;
  SalesReportScreen: undefined;
  SalesReportHistoryScreen: undefined;
};

const mayReadCustomers = () => businessStore.hasAuthority('CREATE_CUSTOMER');
const mayReadInvoices = () => businessStore.hasAuthority('CREATE_INVOICE');

/** Reports on customers, invoices and sales. Whoever may write these may read how they add up. */
export default stackOf<ReportRoutes>({
  CustomerReportScreen: guardedScreen(mayReadCustomers, comingSoon),
  CustomerReportHistoryScreen: guardedScreen(mayReadCustomers, comingSoon),
  InvoiceReportScreen: guardedScreen(mayReadInvoices, comingSoon),
  InvoiceReportHistoryScreen: guardedScreen(mayReadInvoices, comingSoon),
  SalesReportScreen: guardedScreen(mayReadInvoices, comingSoon),
  SalesReportHistoryScreen: guardedScreen(mayReadInvoices, comingSoon),
});
