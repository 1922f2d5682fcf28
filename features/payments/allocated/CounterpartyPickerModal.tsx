import { View } from 'react-native';
import type { PersonBalance } from '@/api/payments';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import { DebtorCreditorCard } from '@/features/balances/shared/DebtorCreditorCard';
import type { BalanceKind } from '@/features/balances/shared/peopleBalanceQueries';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingSearchInput } from '@/ui/fields/FloatingSearchInput';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import { RecordSkeleton } from '@/ui/lists/RecordSkeleton';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import { useListSearch } from '@/ui/lists/useListSearch';
import { useCounterparties } from './counterpartyQueries';
import { allocationVariants } from './variants';

interface CounterpartyPickerModalProps {
  /** Called with false whenever the picker closes. */
  setIsModalVisible: (isVisible: boolean) => void;
  /** Receives the row as the list has it, with the year of that list, before the picker closes. */
  setSelectedCustomer: (customer: PersonBalance & { fyId?: string }) => void;
  variant?: BalanceKind;
  /** Called when the user leaves without choosing. */
  onModalClose?: () => void;
}

/** Chooses a debtor or a creditor of a financial year, or anybody by name. */
export const CounterpartyPickerModal = whileOpen(function CounterpartyPickerModal({
  setIsModalVisible,
  setSelectedCustomer,
  variant = 'receivable',
  onModalClose,
}: CounterpartyPickerModalProps) {
  const { t } = useTranslation();
  const { selectedFY, yearSelector, isLoadingYears } = useScreenYear();
  const search = useListSearch();
  const listProps = useCounterparties(variant, selectedFY?._id, search);
  const choose = useLatestCallback((customer: PersonBalance) => {
    setSelectedCustomer({ ...customer, fyId: selectedFY?._id });
    setIsModalVisible(false);
  });
  const isPayable = variant === 'payable';
  return (
    <ModalPage
      hasFlatlist
      title={t(search.hasTerm ? allocationVariants[variant].choosePerson : isPayable ? 'CREDITORS' : 'DEBITORS')}
      onClose={() => {
        onModalClose?.();
        setIsModalVisible(false);
      }}
    >
      <View style={{ paddingTop: yearSelector ? 12 : 0, paddingHorizontal: 16, paddingBottom: 12 }}>
        {yearSelector}
        <FloatingSearchInput
          placeholder={t('search')}
          value={search.text}
          onChangeText={search.setText}
          returnKeyType="search"
          onSubmitEditing={search.submit}
        />
      </View>
      <List
        {...listProps}
        key={selectedFY?._id}
        isLoading={isLoadingYears || listProps.isLoading}
        skeleton={<RecordSkeleton />}
        renderItem={({ item }) => <DebtorCreditorCard customerData={item} variant={variant} onSelect={choose} />}
        contentContainerStyle={{ flexGrow: 1, gap: 12, paddingHorizontal: 16, paddingBottom: 16 }}
        emptyState={
          // Without a year nothing was loaded.
          selectedFY ? (
            <EmptyPage
              isFiltered={search.hasTerm}
              title={t(search.hasTerm ? 'nothingFound' : isPayable ? 'NO_CREDITORS' : 'NO_DEBITORS')}
              title2={search.hasTerm ? undefined : t('SEARCH_FOR_ADVANCE')}
            />
          ) : undefined
        }
      />
    </ModalPage>
  );
});
