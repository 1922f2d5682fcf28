import { useState } from 'react';
import { useFocusEffect, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BankingRoutes } from '@/features/banking/bankingRoutes';
import { StatementRow } from '@/features/banking/shared/statements/StatementRow';
import { TransactionLoading } from '@/features/banking/shared/statements/TransactionLoading';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { ListToolbar } from '@/ui/lists/ListToolbar';
import { RecordList } from '@/ui/lists/RecordList';
import { SortSheet } from '@/ui/lists/SortSheet';
import { useListSearch } from '@/ui/lists/useListSearch';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { countFilters, noFilters, toStatementFilter } from './statementFilters';
import { StatementFilterModal } from './StatementFilterModal';
import { useStatement } from './useStatement';

const ORDERS = ['DESC', 'ASC'] as const;

/** The bank searches for nothing shorter. */
const SHORTEST_TERM = 3;

/** The statement of one deposit. What it is narrowed by stays when the user comes back from a line. */
export default observer(function DepositTransactionScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<BankingRoutes, 'DepositTransactionScreen'>>();
  const { depositNumber } = params.depositData;
  const [filters, setFilters] = useState(noFilters);
  const [order, setOrder] = useState<(typeof ORDERS)[number]>('DESC');
  const [openModal, setOpenModal] = useState<'filter' | 'sort'>();
  const search = useListSearch(SHORTEST_TERM);

  const question = { ...toStatementFilter({ ...filters, description: search.term }), order };
  const { listProps } = useStatement(depositNumber, question);
  useFocusEffect(allowAndroidShare);

  const isFiltered = search.term !== '' || countFilters(filters) > 0;
  const showAll = () => {
    search.close();
    setFilters(noFilters);
  };
  const isLoading = listProps.isLoading || search.isTyping;
  return (
    <SafeScreen navigation={navigation} title={t('DEPOSIT_STATEMENT')}>
      <ListToolbar
        search={search}
        searchPlaceholder={t('SEARCH_TRANSACTION_DESCRIPTION')}
        onFilter={() => setOpenModal('filter')}
        filterCount={countFilters(filters)}
        onSort={() => setOpenModal('sort')}
        sortLabel={t(order)}
      />
      <RecordList
        {...listProps}
        question={[depositNumber, question]}
        data={search.isTyping ? [] : listProps.data}
        isLoading={isLoading}
        skeleton={<TransactionLoading />}
        skeletonCount={3}
        {...(listProps.isLoadingMore && { ListFooterComponent: <TransactionLoading /> })}
        // Other filters are another list, which is loaded by itself.
        onRefresh={isFiltered ? showAll : listProps.onRefresh}
        renderItem={({ item }) => (
          <StatementRow statementData={item} navigation={navigation} depositNumber={depositNumber} />
        )}
        emptyState={<EmptyPage isFiltered={isFiltered} onRemoveFilters={showAll} title={t('NO_TRANSACTION_FOUND')} />}
      />
      {openModal === 'filter' ? (
        <StatementFilterModal
          onModalClose={() => setOpenModal(undefined)}
          filters={filters}
          handleFilter={(next) => {
            setOpenModal(undefined);
            setFilters(next);
          }}
        />
      ) : null}
      {openModal === 'sort' ? (
        <SortSheet
          setIsModalVisible={(isVisible) => setOpenModal(isVisible ? 'sort' : undefined)}
          orders={ORDERS}
          selectedSort={order}
          setSelectedSort={setOrder}
        />
      ) : null}
    </SafeScreen>
  );
});
