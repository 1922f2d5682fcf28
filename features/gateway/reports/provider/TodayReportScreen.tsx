/*
 * Hands the shared report screen the today kind and no period.
 */
import { PspReportScreen } from './PspReportScreen';

/** The payments of today. */
const TodayReportScreen = () => (
  <PspReportScreen kind="today" title="TODAY_TRANSACTIONS" emptyText="NO_PAYMENT_MADE_TODAY" />
);

export default TodayReportScreen;
