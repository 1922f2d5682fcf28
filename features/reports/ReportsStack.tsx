import { businessStore } from '@/core/stores/business';
import type { Authority } from '@/core/stores/authorities';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { stackOf } from '@/ui/pages/stackOf';
import {
  CustomerReportHistoryScreen,
  CustomerReportScreen,
  InvoiceReportHistoryScreen,
  InvoiceReportScreen,
  SalesReportHistoryScreen,
  SalesReportScreen,
} from './business/screens';

export type ReportRoutes = {
  CustomerReportScreen: undefined;
  CustomerReportHistoryScreen: undefined;
  InvoiceReportScreen: undefined;
  InvoiceReportHistoryScreen: undefined;
  SalesReportScreen: undefined;
  SalesReportHistoryScreen: undefined;
};

/** Open to users without a business, whom the screens invite to create one. */
const may = (authority: Authority) => () => !businessStore.businessData.length || businessStore.hasAuthority(authority);
const mayReadCustomers = may('CREATE_CUSTOMER');
const mayReadInvoices = may('CREATE_INVOICE');

/** Reports on customers, invoices and sales. Open to all who may create these records. */
export default stackOf<ReportRoutes>({
  CustomerReportScreen: guardedScreen(mayReadCustomers, CustomerReportScreen),
  CustomerReportHistoryScreen: guardedScreen(mayReadCustomers, CustomerReportHistoryScreen),
  InvoiceReportScreen: guardedScreen(mayReadInvoices, InvoiceReportScreen),
  InvoiceReportHistoryScreen: guardedScreen(mayReadInvoices, InvoiceReportHistoryScreen),
  SalesReportScreen: guardedScreen(mayReadInvoices, SalesReportScreen),
  SalesReportHistoryScreen: guardedScreen(mayReadInvoices, SalesReportHistoryScreen),
});
