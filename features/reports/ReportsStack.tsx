import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type ReportRoutes = {
  CustomerReportScreen: undefined;
  CustomerReportHistoryScreen: undefined;
  InvoiceReportScreen: undefined;
  InvoiceReportHistoryScreen: undefined;
  SalesReportScreen: undefined;
  SalesReportHistoryScreen: undefined;
};

/** Reports on customers, invoices and sales. */
export default stackOf<ReportRoutes>({
  CustomerReportScreen: comingSoon,
  CustomerReportHistoryScreen: comingSoon,
  InvoiceReportScreen: comingSoon,
  InvoiceReportHistoryScreen: comingSoon,
  SalesReportScreen: comingSoon,
  SalesReportHistoryScreen: comingSoon,
});
