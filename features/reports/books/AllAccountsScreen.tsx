/*
 * Draws the chart of accounts of the selected business for one year and turns a tap on a node into
 * a visit to that account's history. The figures come from useTrialBalance by business and year,
 * while the search term goes straight to the tree. A plain account opens its history at once; one
 * that has records beneath it waits in `pending` until the picker gives a record, and then takes
 * the same way out.
 */
import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CoaNode } from '@/api/chartOfAccounts';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AccountTree } from '@/features/accounting/shared/tree/AccountTree';
import { ChartToolbar } from '@/features/accounting/shared/tree/ChartToolbar';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import { hasSubLedger } from '@/features/registers/registers';
import type { RecordType } from '@/features/registers/registers';
import { AccountRecordPicker } from '@/features/treasury/shared/AccountRecordPicker';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { RetryRow } from '@/ui/lists/RetryRow';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { Loading } from '@/ui/waiting/Loading';
import { useTrialBalance } from './trialBalance';

/** The chart of accounts with what stands on each node in a year. An account leads to its history. */
export default observer(function AllAccountsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { selectedFY, yearSelector, isLoadingYears } = useScreenYear();
  // Empty while no year is selected. It is also the key of the tree, so another year mounts a new
  // tree and drops whatever state the old one held.
  const fyId = selectedFY?._id ?? '';
  const {
    generalTypes = [],
    isLoading,
    hasFailed,
    error,
    refetch,
  } = useTrialBalance(businessStore.selectedBusinessId, fyId);
  const [searchTerm, setSearchTerm] = useState('');
  /** The account of which one record is being chosen. */
  const [pending, setPending] = useState<{ slug: string; accountType: RecordType }>();

  const openHistory = (slug: string, name: string) =>
    navigation.navigate('BookKeepingStack', { screen: 'AccountDetailsScreen', params: { slug, name, selectedFY } });
  // An account of a type that neither branch accepts does nothing when tapped.
  const handleSelect = (slug: string, { accountType, name }: CoaNode) => {
    if (accountType === 'ACCOUNT') openHistory(slug, name);
    else if (accountType === 'CHECK' || hasSubLedger(accountType)) setPending({ slug, accountType });
  };

  const hasChart = generalTypes.length > 0;
  let body = null;
  // The order matters: a chart at hand is shown even if renewing it failed, with a retry row above
  // it, and the failure fills the body just when there is nothing to show. A load that succeeds
  // without general types leaves the body blank.
  if (isLoading || isLoadingYears) body = <Loading />;
  else if (hasChart) {
    body = (
      <>
        {hasFailed ? <RetryRow text={t('LIST_NOT_RENEWED')} onRetry={() => void refetch()} /> : null}
        <AccountTree
          key={fyId}
          startsOpen
          generalTypes={generalTypes}
          searchTerm={searchTerm}
          handleSelect={handleSelect}
        />
      </>
    );
  } else if (hasFailed) body = <LoadFailed failure={error?.message} onRetry={() => void refetch()} />;

  return (
    <ScreenContainer hasFlatlist navigation={navigation} title={t('ACCOUNTS_REVIEW')}>
      <ChartToolbar
        yearSelector={yearSelector}
        hasChart={hasChart}
        searchTerm={searchTerm}
        setSearchTerm={setSearchTerm}
      />
      <View style={{ flex: 1 }}>{body}</View>
      {pending ? (
        <AccountRecordPicker
          accountType={pending.accountType}
          onPick={({ accCode, title }) => {
            // Clearing `pending` takes the picker away, which would otherwise stay drawn on this
            // screen. The record's code is then added to the slug of its account: slug 12 and code
            // 7 open 12/7.
            setPending(undefined);
            openHistory(`${pending.slug}/${accCode}`, title);
          }}
          onClose={() => setPending(undefined)}
        />
      ) : null}
    </ScreenContainer>
  );
});
