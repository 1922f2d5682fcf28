/*
 * Lists what was posted to one account of one person, narrowed by a date range and put in a chosen
 * order. The route gives the account, the year and the first range; range and sort then live in
 * the screen's state and are turned into one query string. That string is part of the list's key,
 * so changing either loads a new list. The sort dialog, the toolbar button and pulling to refresh
 * all meet in one function that goes back to the default order.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { getPeopleCashFlowHistory, type PersonFlowLine } from '@/api/balances';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BalanceRoutes } from '@/features/balances/balanceRoutes';
import { describeFilters } from '@/features/journal/shared/describeFilters';
import { PostingCard } from '@/features/journal/shared/PostingCard';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';
import { DateText } from '@/ui/dates/DateText';
import { ActiveFilters } from '@/ui/lists/ActiveFilters';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { createFilterString } from '@/ui/lists/filters';
import { ToolButton } from '@/ui/lists/ListToolbar';
import { RecordList } from '@/ui/lists/RecordList';
import { usePagedList } from '@/ui/lists/usePagedList';
import { AddBusinessFirst } from '@/ui/pages/AddBusinessFirst';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { useFormKey } from '@/ui/pages/useFormKey';
import { AppText } from '@/ui/text/AppText';
import { FlowHistorySortModal, type FlowSort } from './FlowHistorySortModal';
import { SideAmounts } from './SideAmounts';

/**
 * Serves as the first state, as the order to return to and as the measure of whether the list is
 * sorted.
 */
const defaultSort: FlowSort = { sortBy: 'createDate', order: 'desc' };
/** The order of the fields is that of the request. */
const defaultFilters = { createDateFrom: null, createDateTo: null, ...defaultSort };

/** What was posted under one person's code to one account. */
export default observer(function PeopleAccountFlowDetails() {
  const { params } = useRoute<RouteProp<BalanceRoutes, 'PeopleAccountFlowDetails'>>();
  // Has to stay above the early return below, as React needs the same hooks in the same order on
  // every render.
  const key = useFormKey(params);
  // Empty parts are dropped before joining: "Bank" and "Ann" give "Bank | Ann", while without an
  // account title just "Ann" is left, with no stray separator.
  const title = [params.title, params.clientData.customerDisplayName].filter(Boolean).join(' | ');
  if (!businessStore.businessData.length) return <AddBusinessFirst title={title} />;
  // The title follows the spread, so the joined one replaces the one from the route.
  return <Flow key={key} {...params} title={title} />;
});

const Flow = observer(function Flow({
  balanceData,
  title,
  fyId,
  createDateFrom,
  createDateTo,
}: BalanceRoutes['PeopleAccountFlowDetails']) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<BalanceRoutes>>();
  const companyId = businessStore.selectedBusinessId;
  // The route's dates are only the starting point; later changes stay in this screen.
  const [range, setRange] = useState({ createDateFrom, createDateTo });
  const [sort, setSort] = useState(defaultSort);
  const [isSorting, setIsSorting] = useState(false);

  const { generalType, subsidiaryType, detailedType, accountSlug, accountSlug2 } = balanceData;
  // A missing part still keeps its place, since join writes null and undefined as empty text: "a"
  // and "b" alone become "a/b///".
  const account = [generalType, subsidiaryType, detailedType, accountSlug, accountSlug2].join('/');
  // Comes out empty when neither the dates nor the order differ from the defaults, and the check
  // on hasPostings below relies on that.
  const query = createFilterString({ ...range, ...sort }, defaultFilters);
  const { rows, listProps } = usePagedList<PersonFlowLine>({
    queryKey: ['personFlow', 'list', companyId, { fyId, account, query }],
    loadPage: (page) => getPeopleCashFlowHistory(companyId, fyId, account, page, query),
    // Any document changes it.
    staleTime: 0,
    gcTime: 0,
  });
  // Remembers that the account has postings: then an empty list only means that the filters leave none.
  const [hasPostings, setHasPostings] = useState(false);
  // Sets state while rendering, which React allows for a component's own state; the last condition
  // stops it from looping. Rows that came with a query don't count here.
  if (!query && rows.length > 0 && !hasPostings) setHasPostings(true);

  // Looks at the order alone, so a chosen date range doesn't turn the sort button into the one
  // that removes it.
  const isSorted = createFilterString(sort, defaultSort) !== '';
  // Setting the default order again when it already applies would change nothing and load nothing,
  // hence the explicit refresh. As pulling the list down calls this too, it also undoes a chosen
  // order.
  const showUnsorted = () => {
    // A new order loads the list by itself.
    if (isSorted) setSort(defaultSort);
    else void listProps.onRefresh();
  };
  return (
    <ScreenContainer navigation={navigation} title={title} hasFlatlist>
      <View
        style={{ flexDirection: 'row', alignItems: 'flex-end', gap: 12, paddingHorizontal: 16, paddingVertical: 12 }}
      >
        <DateRangeFields
          from={range.createDateFrom}
          till={range.createDateTo}
          setFrom={(day) => setRange({ ...range, createDateFrom: day })}
          setTill={(day) => setRange({ ...range, createDateTo: day })}
          style={{ flex: 1 }}
        />
        {isSorted ? (
          <ToolButton icon="close" label={t('REMOVE_ALL_FILTERS')} onPress={showUnsorted} />
        ) : (
          <ToolButton icon="filter" label={t('REORDER_VOUCHERS')} onPress={() => setIsSorting(true)} />
        )}
      </View>
      <ActiveFilters texts={describeFilters(sort, defaultSort, [])} />
      <RecordList
        {...listProps}
        question={[query]}
        onRefresh={showUnsorted}
        renderItem={({ item }) => <VoucherCard posting={item} fyId={fyId} />}
        emptyState={<EmptyPage title={t(hasPostings ? 'NO_FLOW_FOUND' : 'nothingToShow')} />}
      />
      {isSorting ? (
        <FlowHistorySortModal
          onModalClose={() => setIsSorting(false)}
          filters={sort}
          handleFilter={(next) => {
            // The default order, when picked in the dialog, is treated like removing the sort, so
            // confirming it unchanged still reloads the list.
            setIsSorting(false);
            if (createFilterString(next, defaultSort)) setSort(next);
            else showUnsorted();
          }}
        />
      ) : null}
    </ScreenContainer>
  );
});

/** One posting. Its last line leads to the voucher, if there is one. */
const VoucherCard = observer(function VoucherCard({ posting, fyId }: { posting: PersonFlowLine; fyId: string }) {
  const { t } = useTranslation();
  // A posting may lack a voucher number or a description; its line is then left out, while both
  // amounts are shown in any case.
  const { voucherNumber, createDate, description, creditAmount, debitAmount } = posting;
  return (
    <PostingCard voucherNumber={voucherNumber} fyId={fyId}>
      <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 8 }}>
        <DateText value={createDate} />
        {voucherNumber ? (
          <AppText style={{ flexShrink: 1, fontWeight: '700' }}>{`${t('VOUCHER_NUMBER')}: ${voucherNumber}`}</AppText>
        ) : null}
      </View>
      {description ? <AppText>{description}</AppText> : null}
      <SideAmounts creditTitle={t('CREDIT')} credit={creditAmount} debitTitle={t('DEBIT')} debit={debitAmount} />
    </PostingCard>
  );
});
