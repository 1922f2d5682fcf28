/*
 * Lets the user page through one kind of report, with the filter and page number held in one state
 * that also forms the query key. The filter fields and the pager change that state, useReport then
 * fetches rows through kind.getHistory, and kind.drawPage turns them into HTML for the preview.
 * The Excel button hands the same filter to useReportExport, and the id that comes back opens the
 * export modal. No history is asked for until a company is selected and the filter has a first
 * day.
 */
import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useWindowDimensions, View } from 'react-native';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { EmptyReport } from '@/features/reports/books/ReportBody';
import { ReportPreview } from '@/features/reports/output/ReportPreview';
import { useDocumentLook } from '@/features/reports/output/useDocumentLook';
import { expectRows, useReport } from '@/features/reports/shared/useReport';
import { countDifferentKeys } from '@/ui/lists/filters';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { AddBusinessFirst } from '@/ui/pages/AddBusinessFirst';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { questionOf, WHOLE_HISTORY, type HistoryFilter } from './historyFilter';
import { HistoryFilterFields } from './HistoryFilterFields';
import { Pager } from '@/ui/lists/Pager';
import { ReportExportModal } from './ReportExportModal';
import type { ReportKind } from './reportKinds';
import { useReportExport } from './useReportExport';

/** The screen's height without what stands around the page. */
const AROUND_PAGE = 400;

/** All customers, invoices or sales of some days, a page at a time, and the way to their spreadsheet. */
export const ReportHistoryScreen = observer(function ReportHistoryScreen<Summary, Row>({
  kind,
}: {
  kind: ReportKind<Summary, Row>;
}) {
  const { t } = useTranslation();
  const { businessData, selectedBusinessId } = businessStore;
  if (!businessData.length) return <AddBusinessFirst title={t(kind.historyTitle)} />;
  // The key remounts the history when another business is selected, so its filter, page and open
  // export don't carry over to a business they don't belong to.
  return <ReportHistory key={selectedBusinessId} kind={kind} />;
});

const ReportHistory = observer(function ReportHistory<Summary, Row>({ kind }: { kind: ReportKind<Summary, Row> }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { height } = useWindowDimensions();
  // Filter and page are replaced together, so no render pairs a new filter with the page number
  // reached under the old one. Pages count from 0.
  const [{ filter, page }, ask] = useState({ filter: WHOLE_HISTORY, page: 0 });
  const companyId = businessStore.selectedBusinessId;
  const report = useReport(
    [kind.historyTitle, companyId, questionOf(filter), page],
    Boolean(companyId && filter.fromDate),
    async () => {
      const { data } = await expectSuccess(kind.getHistory(companyId, filter, page));
      // A reply without data counts as 0 pages, which also keeps the page correction below from
      // running.
      return { rows: expectRows(data?.items), totalPages: data?.totalPages ?? 0 };
    },
  );
  const look = useDocumentLook();
  const exporting = useReportExport(kind);

  // If page 4 is open and the server now reports 4 pages, 4 >= 4 asks for page 3, the last one.
  // Setting state during render is fine here because the condition is false on the next pass.
  const { rows = [], totalPages = 0 } = report.data ?? {};
  // There may be fewer pages by now.
  if (totalPages > 0 && page >= totalPages && !report.isFetching) ask({ filter, page: totalPages - 1 });

  const change = (part: Partial<HistoryFilter>) => {
    const next = { ...filter, ...part };
    // Choosing the value already in force changes nothing, so the reader isn't thrown back to the
    // first page.
    if (countDifferentKeys(filter, next)) ask({ filter: next, page: 0 });
  };
  const title = t(kind.historyTitle);
  // Fetching is tested before error and data, so a new request hides the old page or failure at
  // once. Before a first day is chosen none of the three holds and the space stays empty.
  return (
    <SafeScreen
      navigation={navigation}
      title={title}
      hasSecondBtn={filter.fromDate !== null}
      secondBtnIcon="excel-file"
      secondBtnLabel={t('EXCEL')}
      isSecondBtnBusy={exporting.isBusy}
      secondBtnPress={() => !report.isFetching && void exporting.generateExportReport(filter)}
    >
      <HistoryFilterFields
        filter={filter}
        onChange={change}
        narrowedBy={kind.narrowedBy}
        isLoading={report.isFetching}
      />
      {report.isFetching ? (
        <Skeleton width="100%" height={height - AROUND_PAGE} />
      ) : report.error ? (
        <LoadFailed failure={report.error.message} onRetry={() => void report.refetch()} />
      ) : (
        report.data && (
          <View style={{ flex: 1 }}>
            {rows.length > 0 ? (
              <ReportPreview title={title} html={look && kind.drawPage(rows, look, filter)} />
            ) : (
              <EmptyReport />
            )}
            <Pager page={page} totalPages={totalPages} setPage={(next) => ask({ filter, page: next })} />
          </View>
        )
      )}
      {exporting.reportId ? (
        <ReportExportModal
          reportId={exporting.reportId}
          onModalClose={exporting.close}
          modalTitle={t(kind.exportTitle)}
          loadingMessage={t('PLEASE_WAIT_TILL_REPORT_GENERATED')}
          modalMessage={t('DOWNLOAD_REPORT_FROM_THIS_LINK')}
        />
      ) : null}
    </SafeScreen>
  );
});
