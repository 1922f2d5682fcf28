import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import type { BalanceRoutes } from '@/features/balances/balanceRoutes';
import { DebtorCreditorCard } from '@/features/balances/shared/DebtorCreditorCard';
import { usePeopleBalances, type BalanceKind } from '@/features/balances/shared/peopleBalanceQueries';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { debtPages } from './debtPages';

interface PeopleBalancesListProps {
  kind: BalanceKind;
  /** The navigation of the stack, which can open the person's page. */
  navigation: StackNavigation<BalanceRoutes>;
}

/** Everybody with a balance in the chosen year. */
export const PeopleBalancesList = observer(function PeopleBalancesList({ kind, navigation }: PeopleBalancesListProps) {
  const { t } = useTranslation();
  const { selectedFY, yearSelector, isLoadingYears } = useScreenYear();
  const { listProps } = usePeopleBalances(kind, selectedFY?._id);
  return (
    <>
      {yearSelector ? <View style={{ paddingTop: 12, paddingHorizontal: 16 }}>{yearSelector}</View> : null}
      <List
        {...listProps}
        key={selectedFY?._id}
        isLoading={isLoadingYears || listProps.isLoading}
        renderItem={({ item }) => <DebtorCreditorCard customerData={item} variant={kind} navigation={navigation} />}
        contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 16 }}
        emptyState={<EmptyPage title={t(debtPages[kind].people.empty)} />}
      />
    </>
  );
});
