/*
 * Shows one card for each account on which a person has a balance, for a chosen year and date
 * range, and opens the postings of the card that is pressed. Year, code and range make up the key
 * of the report, so changing one asks for other figures. The chart of accounts turns each balance
 * into a name and a path. The range travels on to the next screen, which starts with the same
 * dates.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { getPeopleCashFlowBalance, type PersonPathBalance } from '@/api/balances';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useCoaJsonData } from '@/features/accounting/shared/coaQueries';
import { getAccountName } from '@/features/accounting/shared/vouchers/voucherOrder';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import type { BalanceRoutes } from '@/features/balances/balanceRoutes';
import { useBookReport } from '@/features/reports/shared/useBookReport';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { createFilterString } from '@/ui/lists/filters';
import { RecordList } from '@/ui/lists/RecordList';
import { useRefresh } from '@/ui/lists/useRefresh';
import { AddBusinessFirst } from '@/ui/pages/AddBusinessFirst';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { useFormKey } from '@/ui/pages/useFormKey';
import { Loading } from '@/ui/waiting/Loading';
import { BalanceCard } from './BalanceCard';

/**
 * Both the first range and the one to compare with, where null means no limit. The casts are
 * needed because a plain null would be inferred as the type of the state, which would then refuse
 * a day.
 */
const always = { createDateFrom: null as number | null, createDateTo: null as number | null };

/** What one person has on each account that carries their code. */
export default observer(function PeopleAccountFlowSlugList() {
  const { params } = useRoute<RouteProp<BalanceRoutes, 'PeopleAccountFlowSlugList'>>();
  // Called before the return for a missing business, so that the hooks run in the same order on
  // every render.
  const key = useFormKey(params);
  if (!businessStore.businessData.length) return <AddBusinessFirst title={params.clientData.customerDisplayName} />;
  return <PersonBalances key={key} {...params} />;
});

const PersonBalances = observer(function PersonBalances({ clientData }: BalanceRoutes['PeopleAccountFlowSlugList']) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<BalanceRoutes>>();
  const companyId = businessStore.selectedBusinessId;
  const { selectedFY, yearSelector, isLoadingYears } = useScreenYear();
  // Empty until a year is known, which holds the report's condition below at false.
  const fyId = selectedFY?._id ?? '';
  const { coaJson } = useCoaJsonData(companyId, fyId);
  const [range, setRange] = useState(always);
  const { accCode } = clientData;
  // Only the first "&" is replaced, as replace with a string changes a single match:
  // "&createDateFrom=5&createDateTo=9" becomes "?createDateFrom=5&createDateTo=9", and an empty
  // string stays empty.
  const query = createFilterString(range, always).replace('&', '?');
  // The condition in the second argument is what justifies `accCode!` in the loader, so the two
  // have to change together. A reply without itemInfo counts as an empty list.
  const balances = useBookReport(
    ['personBalances', companyId, { fyId, accCode, query }],
    Boolean(fyId && accCode),
    async () => (await expectSuccess(getPeopleCashFlowBalance(companyId, fyId, accCode!, query))).itemInfo ?? [],
  );
  // Tells a pull on the list from other loading, so the cards stay visible during a pull instead
  // of giving way to the loading sign.
  const { refreshing, onRefresh } = useRefresh(balances.refetch);

  const open = (balanceData: PersonPathBalance, title: string) =>
    navigation.navigate('PeopleAccountFlowDetails', { clientData, balanceData, ...range, title, fyId });
  // While a new year or range loads, the date fields disappear with the list, but their values
  // survive because the state is held here, above them.
  return (
    <ScreenContainer navigation={navigation} title={clientData.customerDisplayName} hasFlatlist>
      {isLoadingYears || (balances.isFetching && !refreshing) ? (
        <Loading />
      ) : (
        <>
          <View style={{ gap: 12, paddingHorizontal: 16, paddingVertical: 12 }}>
            {yearSelector}
            <DateRangeFields
              from={range.createDateFrom}
              till={range.createDateTo}
              setFrom={(createDateFrom) => setRange({ ...range, createDateFrom })}
              setTill={(createDateTo) => setRange({ ...range, createDateTo })}
            />
          </View>
          <RecordList
            question={[fyId, query]}
            data={balances.data}
            keyExtractor={(_balance, place) => String(place)}
            renderItem={({ item }) => {
              // The title is used twice, on the card and as the heading handed to the next screen,
              // so both name the account alike.
              const { title, tooltipMsg } = getAccountName(item, coaJson, t);
              return <BalanceCard balance={item} title={title} path={tooltipMsg} onPress={() => open(item, title)} />;
            }}
            hasFailed={balances.hasFailed}
            failure={balances.error?.message}
            onRetry={() => void balances.refetch()}
            refreshing={refreshing}
            onRefresh={() => void onRefresh()}
            emptyState={<EmptyPage title={t('NO_FLOW_FOUND')} />}
          />
        </>
      )}
    </ScreenContainer>
  );
});
