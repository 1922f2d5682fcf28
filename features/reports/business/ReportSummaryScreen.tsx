/*
 * Fetches the summary of one report kind since a chosen day and passes the figures made from it to
 * ReportFigures. The selected chip gives a period, the period gives the first day, and that day is
 * part of the query key, so another chip leads to another request. The outer component settles
 * whether there is a business at all, and the inner one holds the period and the query. The footer
 * button leads on to the history of the same kind.
 */
import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ReportRoutes } from '@/features/reports/ReportsStack';
import { useReport } from '@/features/reports/shared/useReport';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Card } from '@/ui/cards/Card';
import { addDays, startOfDay } from '@/ui/dates/dates';
import { ChipRow } from '@/ui/lists/ChipRow';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { AddBusinessFirst } from '@/ui/pages/AddBusinessFirst';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { Skeleton } from '@/ui/waiting/Skeleton';
import type { ReportKind } from './reportKinds';
import { ReportFigures } from './ReportFigures';

/** How many days before today each period begins. */
const periods = { TODAY: 0, '1W': 6, '1M': 29, '3M': 89, '1Y': 364 };
type Period = keyof typeof periods;

/**
 * Today is one of the days counted: '1W' goes back 6 days, so on 10 March the period begins with 4
 * March and covers 7 days. Rounding to the start of the day keeps the query key the same from
 * render to render; the bare time would make a new key, and a new request, each time.
 */
const getStartOfPeriod = (period: Period) => startOfDay(addDays(Date.now(), -periods[period]));

/** What matters most about customers, invoices or sales since a day, and the way to all of them. */
export const ReportSummaryScreen = observer(function ReportSummaryScreen<Summary, Row>({
  kind,
}: {
  kind: ReportKind<Summary, Row>;
}) {
  const { t } = useTranslation();
  const { businessData, selectedBusinessId } = businessStore;
  if (!businessData.length) return <AddBusinessFirst title={t(kind.title)} />;
  // Another business mounts a new summary, which starts again with the '1M' period.
  return <ReportSummary key={selectedBusinessId} kind={kind} />;
});

const ReportSummary = observer(function ReportSummary<Summary, Row>({ kind }: { kind: ReportKind<Summary, Row> }) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<ReportRoutes>>();
  const [period, setPeriod] = useState<Period>('1M');
  const companyId = businessStore.selectedBusinessId;
  const fromDate = getStartOfPeriod(period);
  // A reply without data becomes an empty summary, which figuresOf has to cope with.
  const report = useReport(
    [kind.title, companyId, { fromDate }],
    Boolean(companyId),
    async (): Promise<Partial<Summary>> => (await expectSuccess(kind.getSummary(companyId, fromDate))).data ?? {},
  );
  return (
    <ScreenContainer
      navigation={navigation}
      title={t(kind.title)}
      style={{ padding: 0 }}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton title={t(kind.historyTitle)} onPress={() => navigation.navigate(kind.historyRoute)} />
        </View>
      }
    >
      <ChipRow
        label={t('REPORT_DATE')}
        chips={(Object.keys(periods) as Period[]).map((id) => ({ id, label: t(id) }))}
        selected={period}
        onSelect={(chosen) => !report.isFetching && setPeriod(chosen)}
      />
      <View style={{ gap: 16, padding: 16 }}>
        {report.isFetching ? (
          Array.from({ length: kind.noData ? 1 : 2 }, (_, box) => <LoadingCard key={box} />)
        ) : report.error ? (
          <LoadFailed isInset failure={report.error.message} onRetry={() => void report.refetch()} />
        ) : (
          <ReportFigures
            figures={kind.figuresOf(report.data ?? {})}
            noData={kind.noData}
            leadersAreCustomers={kind.leadersAreCustomers}
          />
        )}
      </View>
    </ScreenContainer>
  );
});

/**
 * Takes the place of the figures during every fetch, also a repeated one: once for kinds with a
 * noData text, twice for the others.
 */
const LoadingCard = () => (
  <Card style={{ gap: 16, padding: 16 }}>
    <Skeleton width="60%" height={20} />
    <Skeleton width="100%" height={20} />
  </Card>
);
