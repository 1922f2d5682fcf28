import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { filterSortGLHistory, type GLTransaction } from '@/api/ledger';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useBookList } from '@/features/journal/shared/useBookList';
import { RecordList } from '@/ui/lists/RecordList';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { GeneralEntryCard } from './GeneralEntryCard';
import { GeneralLedgerSearchModal } from './GeneralLedgerSearchModal';
import { DEFAULT_LEDGER_FILTERS, describeLedgerFilters, ledgerQuery, type GLHistoryFilters } from './ledgerFilters';

/** Everything that was posted in a financial year, line by line. */
export default observer(function GeneralLedgerScreen() {
  return <Postings key={businessStore.selectedBusinessId} />;
});

const Postings = observer(function Postings() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { coaJson, listProps, toolbar } = useBookList<GLTransaction, GLHistoryFilters>({
    defaults: DEFAULT_LEDGER_FILTERS,
    queryOf: ledgerQuery,
    describe: describeLedgerFilters,
    keyOf: (ownerId, fyId, query) => ['postings', 'list', ownerId, { fyId, query }],
    loadPage: filterSortGLHistory,
    Search: GeneralLedgerSearchModal,
  });
  return (
    <ScreenContainer hasFlatlist navigation={navigation} title={t('GENERAL_LEDGER_HISTORY')}>
      {toolbar}
      <RecordList
        {...listProps}
        extraData={coaJson}
        renderItem={({ item }) => <GeneralEntryCard entryData={item} coaJson={coaJson} />}
      />
    </ScreenContainer>
  );
});
