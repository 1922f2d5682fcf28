/*
 * Hands the shared report screen the settled kind and a first period that begins 29 days before
 * today.
 */
import { PspReportScreen } from './PspReportScreen';
import { reportPeriods } from './pspReports';

/** The payments that the provider has settled. */
const SettledReportScreen = () => (
  <PspReportScreen
    kind="settled"
    title="SETTLEMENT_REPORT"
    emptyText="NO_PAYMENT_MADE_IN_SELECTED_PERIOD"
    firstPeriod={reportPeriods['1M']}
  />
);

export default SettledReportScreen;
