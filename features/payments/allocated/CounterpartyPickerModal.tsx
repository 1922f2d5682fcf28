import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { PersonBalance } from '@/api/payments';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import { DebtorCreditorCard } from '@/features/balances/shared/DebtorCreditorCard';
import { usePeopleBalances, type BalanceKind } from '@/features/balances/shared/peopleBalanceQueries';
import { FloatingSearchInput } from '@/ui/fields/FloatingSearchInput';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import { RecordSkeleton } from '@/ui/lists/RecordSkeleton';
import { useFittingRows } from '@/ui/lists/useFittingRows';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import { matchesSearch } from '@/ui/text/matchesSearch';

interface CounterpartyPickerModalProps {
  isModalVisible: boolean;
  /** Called with false whenever the picker closes. */
  setIsModalVisible: (isVisible: boolean) => void;
  /** Receives the row as the list has it, with the year of that list, before the picker closes. */
  setSelectedCustomer: (customer: PersonBalance & { fyId?: string }) => void;
  variant?: BalanceKind;
  /** Called when the user leaves without choosing. */
  onModalClose?: () => void;
}

/** Chooses a debtor or a creditor of a financial year. Mount it only while it is open. */
export const CounterpartyPickerModal = observer(function CounterpartyPickerModal({
  isModalVisible,
  setIsModalVisible,
  setSelectedCustomer,
  variant = 'receivable',
  onModalClose,
}: CounterpartyPickerModalProps) {
  const { t } = useTranslation();
  const { selectedFY, yearSelector, isLoadingYears } = useScreenYear();
  const [searchText, setSearchText] = useState('');
  const term = searchText.trim();
  const people = usePeopleBalances(variant, selectedFY?._id);
  const listProps = useFittingRows(
    people,
    ({ customerDisplayName }) => matchesSearch(customerDisplayName, term),
    `${selectedFY?._id} ${term}`,
  );
  const isPayable = variant === 'payable';
  return (
    <ModalPage
      hasFlatlist
      isModalVisible={isModalVisible}
      title={t(isPayable ? 'CREDITORS' : 'DEBITORS')}
      onModalClose={() => {
        onModalClose?.();
        setIsModalVisible(false);
      }}
    >
      <View style={{ paddingTop: yearSelector ? 12 : 0, paddingHorizontal: 16, paddingBottom: 12 }}>
        {yearSelector}
        <FloatingSearchInput
          placeholder={t('search')}
          value={searchText}
          onChangeText={setSearchText}
          returnKeyType="search"
        />
      </View>
      <List
        {...listProps}
        key={selectedFY?._id}
        isLoading={isLoadingYears || listProps.isLoading}
        skeleton={<RecordSkeleton />}
        renderItem={({ item }) => (
          <DebtorCreditorCard
            customerData={item}
            variant={variant}
            onSelect={(customer) => {
              setSelectedCustomer({ ...customer, fyId: selectedFY?._id });
              setIsModalVisible(false);
            }}
          />
        )}
        contentContainerStyle={{ flexGrow: 1, gap: 12, paddingHorizontal: 16, paddingBottom: 16 }}
        emptyState={
          // Without a year, nobody has been asked for.
          selectedFY ? (
            <EmptyPage
              isFiltered={Boolean(term)}
              title={t(term ? 'nothingFound' : isPayable ? 'NO_CREDITORS' : 'NO_DEBITORS')}
            />
          ) : undefined
        }
      />
    </ModalPage>
  );
});
