/*
 * Shows the accounts of one kind for a year as a document, with chips for the kind, the sort
 * order, the columns and the period. Year, kind and filters are part of both the query key and the
 * request, so changing one of them asks for other rows. The search text and the number of columns
 * go only to SlugReportPage, which works on the rows at hand. ReportBody stands between the two
 * and holds the page back while rows are being fetched or after a failure.
 */
import { useDeferredValue, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { filterTafsil, getTafsil } from '@/api/accountingReports';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ChartToolbar } from '@/features/accounting/shared/tree/ChartToolbar';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import { endOfReport } from '@/features/reports/documents/labels';
import { useBookReport } from '@/features/reports/shared/useBookReport';
import { FloatingSearchInput } from '@/ui/fields/FloatingSearchInput';
import { createFilterString } from '@/ui/lists/filters';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { DEFAULT_TAFSIL_FILTERS, TAFSIL_TYPES, type TafsilType } from './detailAccounts';
import { ReportBody } from './ReportBody';
import { ReportChips, SheetChip } from './ReportChips';
import { SlugReportKindModal, SlugReportSortModal } from './reportSheets';
import { SlugReportPage } from './SlugReportPage';

/** Every account of a register, with what has moved on it and what is left, as a document. */
export default observer(function SlugReportScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const [kind, setKind] = useState<TafsilType>(TAFSIL_TYPES[0]);
  const [isTwoCols, setIsTwoCols] = useState(false);
  // One object holds the dates and the other filters, since the period chip and the sort sheet
  // both write to it. ReportChips spreads the object when it sets a date, so the rest survives.
  const [filters, setFilters] = useState(DEFAULT_TAFSIL_FILTERS);
  const { createDateFrom, createDateTo } = filters;
  // Choosing another year puts the filters back to their defaults but keeps the dates, which come
  // after the spread so that they win over the default ones.
  const year = useScreenYear({
    onSelect: () => setFilters({ ...DEFAULT_TAFSIL_FILTERS, createDateFrom, createDateTo }),
  });
  const [searchText, setSearchText] = useState('');
  // Deferred, as drawing the document takes longer than typing a letter.
  const shownSearchText = useDeferredValue(searchText);

  const companyId = businessStore.selectedBusinessId;
  const fyId = year.selectedFY?._id ?? '';
  // Drops the separator at the front. An empty string stays empty when sliced, so the request
  // below can tell from it whether any filter is in force.
  const query = createFilterString(filters, DEFAULT_TAFSIL_FILTERS).slice(1);
  const report = useBookReport(
    ['detailAccounts', companyId, { fyId, kind: kind.value, query }],
    Boolean(companyId && fyId),
    async () => {
      const ask = query ? filterTafsil(companyId, fyId, kind.value, query) : getTafsil(companyId, fyId, kind.value);
      // An answer without itemInfo gives undefined here, which becomes an empty list below.
      return (await expectSuccess(ask)).itemInfo?.items;
    },
  );
  // Empty both before the rows arrive and when there are none. ReportBody tells these apart, as it
  // looks at the fetching and the error before it looks at isEmpty.
  const rows = report.data ?? [];
  return (
    <ScreenContainer hasFlatlist navigation={navigation} title={t('TAFSILI_REPORT')}>
      <ChartToolbar
        yearSelector={year.yearSelector}
        hasChart={rows.length > 0}
        searchTerm={searchText}
        setSearchTerm={setSearchText}
        SearchField={NameSearch}
      />
      <ReportChips isTwoCols={isTwoCols} setIsTwoCols={setIsTwoCols} period={filters} setPeriod={setFilters}>
        <SheetChip
          label={t('REPORT_LEVEL')}
          text={t(kind.title)}
          renderSheet={(sheet) => (
            <SlugReportKindModal {...sheet} selectedTafsilType={kind} setSelectedTafsilType={setKind} />
          )}
        />
        <SheetChip
          label={t('SORT')}
          text={t('SORT')}
          renderSheet={(sheet) => <SlugReportSortModal {...sheet} filters={filters} handleFilter={setFilters} />}
        />
      </ReportChips>
      <ReportBody year={year} report={report} isEmpty={rows.length === 0}>
        <SlugReportPage
          rows={rows}
          kind={kind}
          isTwoCols={isTwoCols}
          searchText={shownSearchText}
          from={createDateFrom}
          to={endOfReport(createDateTo, year.selectedFY)}
        />
      </ReportBody>
    </ScreenContainer>
  );
});

/** Looks for a name. */
function NameSearch({ searchTerm, setSearchTerm }: { searchTerm: string; setSearchTerm: (term: string) => void }) {
  // This component stands outside the screen so that it stays the same one from render to render.
  // Defined inside, it would be a new type after each letter typed, and the field would be mounted
  // again and lose its focus.
  const { t } = useTranslation();
  return (
    <FloatingSearchInput
      placeholder={t('search')}
      returnKeyType="search"
      value={searchTerm}
      onChangeText={setSearchTerm}
    />
  );
}
