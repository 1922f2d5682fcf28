/*
 * Fetches the profit and loss lines of the chosen year, writes them into an HTML document and
 * shows it as a preview. The export bar hands on the very string that is previewed, so the two
 * can't differ. The document also needs the look from useDocumentLook, and without it there is
 * nothing to export. ReportBody decides whether the document, a loader, a failure or an empty
 * notice is seen.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getProfitLossReport } from '@/api/accountingReports';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { bt, useTranslation } from '@/core/translations/LanguageProvider';
import { UNLIMITED_FY_TO_DATE } from '@/features/accounting/shared/financialYears';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import { handleDate } from '@/features/reports/documents/figures';
import { labelsOf } from '@/features/reports/documents/labels';
import { ReportExportBar } from '@/features/reports/output/ReportExportBar';
import { ReportPreview } from '@/features/reports/output/ReportPreview';
import { useDocumentLook } from '@/features/reports/output/useDocumentLook';
import { useBookReport } from '@/features/reports/shared/useBookReport';
import { withinEdgeDay } from '@/ui/dates/dates';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { ProfitLossHtml } from './ProfitLossHtml';
import { ReportBody } from './ReportBody';

/** What a year has earned and cost, as its document. */
export default observer(function ProfitLossScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const year = useScreenYear();
  // Without a selected year the id is empty and there is no end date; the empty id then makes the
  // condition given to useBookReport false.
  const { _id: fyId = '', toDate } = year.selectedFY ?? {};
  const companyId = businessStore.selectedBusinessId;
  // The key names the business and the year that the request is made with, so the lines of one
  // year aren't taken for those of another.
  const report = useBookReport(
    ['profitLoss', companyId, fyId],
    Boolean(companyId && fyId),
    async () => (await expectSuccess(getProfitLossReport(companyId, fyId))).itemInfo,
  );
  const look = useDocumentLook();

  const lines = report.data ?? [];
  const labels = labelsOf('PROFIT_LOSS_REPORT', 'description', 'FINANCIAL_YEAR_ENDING_IN');
  // A year may lack an end date or carry the marker for an unlimited one. In both cases the
  // heading of the amounts stays empty instead of naming a day.
  const hasEnd = toDate && toDate !== UNLIMITED_FY_TO_DATE;
  // Built while rendering, before ReportBody has chosen what to show, so it has to cope with an
  // empty list. The names are translated on copies, which leaves the fetched lines as they came.
  const html =
    look &&
    ProfitLossHtml(
      lines.map((line) => ({ ...line, name: bt(line.name) })),
      {
        ...labels,
        FINANCIAL_YEAR_ENDING_IN: hasEnd
          ? `${labels.FINANCIAL_YEAR_ENDING_IN} ${handleDate(withinEdgeDay(toDate), look.language)}`
          : '',
      },
      look.settings,
      look.language,
      look.font,
      look.business,
    );
  const title = t('PROFIT_LOSS_REPORT');
  return (
    <SafeScreen navigation={navigation} title={title}>
      {year.yearSelector ? <View style={{ padding: 16 }}>{year.yearSelector}</View> : null}
      <ReportBody year={year} report={report} isEmpty={lines.length === 0}>
        <ReportPreview title={title} html={html} />
        <AppText style={{ padding: 16, fontSize: 12, color: preferencesStore.NEWCOLORS.darkGray }}>
          {t('PROFIT_LOSS_EXPLAINED')}
        </AppText>
        <ReportExportBar name={title} writeHtml={html ? () => html : undefined} />
      </ReportBody>
    </SafeScreen>
  );
});
