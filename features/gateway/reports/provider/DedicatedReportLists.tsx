import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ReportRows } from '@/features/gateway/reports/ReportRows';
import { NoReport } from './NoReport';
import { PeriodChips } from './PeriodChips';
import { reportPeriods, usePspReport, type PspLogin, type PspReportKind, type PspPeriod } from './pspReports';
import { TransactionItem } from './TransactionItem';

interface DedicatedReportListProps {
  login: PspLogin | undefined;
  /** Asks for another login. */
  onLogin: () => void;
}

const DedicatedReportList = observer(function DedicatedReportList({
  kind,
  login,
  onLogin,
}: DedicatedReportListProps & { kind: PspReportKind }) {
  const { t } = useTranslation();
  const [period, setPeriod] = useState<PspPeriod>(reportPeriods.TODAY);
  const { listProps } = usePspReport({ kind, period, login });
  const hasNoReport = !login || (listProps.hasFailed && listProps.data.length === 0);
  return (
    <ReportRows
      {...listProps}
      emptyText={t('NO_PAYMENT_MADE_IN_SELECTED_PERIOD')}
      ListHeaderComponent={
        <View style={{ marginHorizontal: -16 }}>
          <PeriodChips period={period} setPeriod={setPeriod} />
        </View>
      }
      renderItem={({ item }) => <TransactionItem item={item} />}
      {...(hasNoReport && {
        hasFailed: false,
        onRefresh: undefined,
        emptyState: <NoReport failure={login && listProps.failure} onRetry={listProps.onRetry} onLogin={onLogin} />,
      })}
    />
  );
});

/** The tabs with what a terminal of the business's own has brought in, as its provider reports it. */
export const DedicatedNotSettledList = (props: DedicatedReportListProps) => (
  <DedicatedReportList kind="today" {...props} />
);
export const DedicatedSettledList = (props: DedicatedReportListProps) => (
  <DedicatedReportList kind="settled" {...props} />
);
