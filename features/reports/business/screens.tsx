/*
 * Binds each report kind to the shared summary and history screens, giving components that need no
 * props. They are created once at module level, so their identity stays the same and a re-render
 * doesn't remount them.
 */
import { customerReport, invoiceReport, salesReport } from './reportKinds';
import { ReportHistoryScreen } from './ReportHistoryScreen';
import { ReportSummaryScreen } from './ReportSummaryScreen';

export const CustomerReportScreen = () => <ReportSummaryScreen kind={customerReport} />;
export const CustomerReportHistoryScreen = () => <ReportHistoryScreen kind={customerReport} />;
export const InvoiceReportScreen = () => <ReportSummaryScreen kind={invoiceReport} />;
export const InvoiceReportHistoryScreen = () => <ReportHistoryScreen kind={invoiceReport} />;
export const SalesReportScreen = () => <ReportSummaryScreen kind={salesReport} />;
export const SalesReportHistoryScreen = () => <ReportHistoryScreen kind={salesReport} />;
