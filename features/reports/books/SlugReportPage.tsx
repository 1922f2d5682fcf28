/*
 * Narrows the fetched accounts to those whose names match the search, and makes the preview, the
 * totals and both exports from that one narrowed list. Searching therefore changes what is handed
 * on, not just what is seen, and needs no new request.
 */
import { observer } from 'mobx-react-lite';
import type { TafsilBalance } from '@/api/accountingReports';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { searchFor } from '@/ui/text/matchesSearch';
import { labelsOf } from '@/features/reports/documents/labels';
import { ReportExportBar } from '@/features/reports/output/ReportExportBar';
import { ReportPreview } from '@/features/reports/output/ReportPreview';
import { useDocumentLook } from '@/features/reports/output/useDocumentLook';
import { detailAccountsSheet, renderName, totalsOfAccounts, type TafsilType } from './detailAccounts';
import { EmptyReport } from './ReportBody';
import { SlugReportFourColHtml, slugReportLabels, SlugReportTwoColHtml } from './SlugReportHtml';

interface SlugReportPageProps {
  rows: readonly TafsilBalance[];
  kind: TafsilType;
  isTwoCols: boolean;
  /** Keeps the accounts whose names hold it. */
  searchText: string;
  from: number | null;
  to: number | null;
}

/** The document of the accounts that were found, and the ways to hand it on. */
export const SlugReportPage = observer(function SlugReportPage({
  rows,
  kind,
  isTwoCols,
  searchText,
  from,
  to,
}: SlugReportPageProps) {
  const { t } = useTranslation();
  const look = useDocumentLook();
  const isFound = searchFor(searchText);
  // Compares with the name as renderName writes it for this kind, which is also what the document
  // prints.
  const shown = rows.filter((row) => isFound(renderName(row, kind.value)));
  // ReportBody has judged the rows before the search, so a search without a hit is caught here.
  // The hooks must stay above this return.
  if (shown.length === 0) return <EmptyReport />;

  const build = isTwoCols ? SlugReportTwoColHtml : SlugReportFourColHtml;
  // The builder takes its arguments by position, with the totals spread among them, so their order
  // has to follow accountReport.
  const html =
    look &&
    build(
      shown,
      labelsOf(...slugReportLabels),
      ...totalsOfAccounts(shown),
      look.settings,
      look.language,
      look.font,
      kind,
      look.business,
      from,
      to,
      searchText,
    );
  return (
    <>
      <ReportPreview title={t('TAFSILI_REPORT')} html={html} />
      <ReportExportBar
        name={`${t('REPORT_TAFSILI')} ${t(kind.title)}`}
        writeHtml={html ? () => html : undefined}
        writeRows={() => detailAccountsSheet(shown, kind.value, isTwoCols)}
      />
    </>
  );
});
