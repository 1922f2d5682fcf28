import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FirstBusinessPage } from '@/features/business/shared/FirstBusinessPage';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import { useExpenseNavigation } from '@/features/expenses/useExpenseNavigation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { countDifferentKeys } from '@/ui/lists/filters';
import { ListToolbar } from '@/ui/lists/ListToolbar';
import { AMOUNT_ORDERS } from '@/ui/lists/sortOrders';
import { SortSheet } from '@/ui/lists/SortSheet';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { ExpenseFilterModal } from './ExpenseFilterModal';
import { DEFAULT_EXPENSE_FILTERS } from './expenseQueries';
import { ExpenseRows } from './ExpenseRows';
import { useExpenseFilters } from './useExpenseFilters';
import { useLabelChips } from './useLabelChips';

/** What the selected business spends, or earns beside its invoices. */
export const ExpensesScreen = observer(function ExpensesScreen() {
  const { t } = useTranslation();
  const { kind } = useExpense();
  const { businessData, selectedBusinessId } = businessStore;
  // Filters name labels, which each business has for itself.
  if (businessData.length && selectedBusinessId) return <Expenses key={selectedBusinessId} />;
  return <FirstBusinessPage title={t(kind.texts.listWithoutBusiness)} />;
});

const Expenses = observer(function Expenses() {
  const { t } = useTranslation();
  const { kind } = useExpense();
  const navigation = useExpenseNavigation();
  const [open, setOpen] = useState<'filter' | 'sort'>();
  const close = () => setOpen(undefined);
  const labels = useLabelChips();
  const { filters, sort, setSort, search, applyFilters, ...list } = useExpenseFilters(labels.ids);

  return (
    <ScreenContainer
      navigation={navigation}
      title={t(kind.texts.list)}
      hasFlatlist
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton
            title={t(kind.texts.create)}
            onPress={() => navigation.navigate(kind.routes.add, { shouldNavigate: true })}
          />
        </View>
      }
    >
      <ListToolbar
        // The first press empties the box, the next one hides it.
        search={{ ...search, close: search.hasTerm ? search.clear : search.close }}
        searchPlaceholder={t(kind.texts.search)}
        onFilter={() => setOpen('filter')}
        filterCount={countDifferentKeys(filters, DEFAULT_EXPENSE_FILTERS)}
        onSort={() => setOpen('sort')}
        sortLabel={t(sort)}
      />
      <ExpenseRows {...list} labels={labels} />
      {open === 'filter' ? (
        <ExpenseFilterModal
          onModalClose={close}
          filters={filters}
          handleFilter={(next) => {
            close();
            applyFilters(next);
          }}
        />
      ) : null}
      {open === 'sort' ? (
        <SortSheet setIsModalVisible={close} orders={AMOUNT_ORDERS} selectedSort={sort} setSelectedSort={setSort} />
      ) : null}
    </ScreenContainer>
  );
});
