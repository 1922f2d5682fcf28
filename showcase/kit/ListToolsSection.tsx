/*
 * Shows a paged list together with its search, filter, sort and chip controls, against a backend
 * played in memory. The controls write to local state; the sort, chip and search term go both into
 * the query key and into loadExpenses, which filters, sorts and cuts out one page. The reply comes
 * back through usePagedList, which feeds the List and the count on the chips.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { say } from '@/showcase/Group';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { ActiveFilters } from '@/ui/lists/ActiveFilters';
import { ChipRow } from '@/ui/lists/ChipRow';
import { List } from '@/ui/lists/List';
import { ListToolbar } from '@/ui/lists/ListToolbar';
import { RecordSkeleton } from '@/ui/lists/RecordSkeleton';
import { AMOUNT_ORDERS, createSortString } from '@/ui/lists/sortOrders';
import { SortSheet } from '@/ui/lists/SortSheet';
import { useListSearch } from '@/ui/lists/useListSearch';
import { usePagedList } from '@/ui/lists/usePagedList';
import { AppText } from '@/ui/text/AppText';

const PAGE_SIZE = 10;
/**
 * The amounts are shuffled but do not repeat: 7 and 34 share no factor, so the remainders run
 * through 0 to 33 once each. Index 1 gives 875,000 and index 5 gives 125,000.
 */
const expenses = Array.from({ length: 34 }, (_, index) => ({
  _id: String(index),
  name: `${say('Expense', 'هزینه')} ${index + 1}`,
  amount: ((index * 7) % 34) * 125_000,
}));

/**
 * Lives outside the component, so leaving the section and coming back does not bring the failure
 * back.
 */
let asked = 0;

/** Answers as the backend does, a little late; the third page fails the first time. */
async function loadExpenses(page: number, order: string, term: string, part: string) {
  await new Promise((resolve) => setTimeout(resolve, 900));
  // Pages count from 0, so 2 is the third. The counter moves just for that page, and the failure
  // is an undefined reply, not a thrown error.
  if (page === 2 && asked++ === 0) return undefined;
  // LARGE leaves out exactly 2,000,000 (16 × 125,000) and starts at 2,125,000, which keeps 17 of
  // the 34 records. The labels A to D filter nothing.
  const found = expenses.filter(({ name, amount }) => name.includes(term) && (part !== 'LARGE' || amount > 2_000_000));
  // Sorting in place is harmless to expenses, because filter has already made a new array. An
  // order without "amount" keeps the order of creation.
  if (order.includes('amount')) found.sort((a, b) => (order.endsWith('asc') ? 1 : -1) * (a.amount - b.amount));
  // With all 34 records there are 4 pages, and page 3 slices from 30 and holds the last 4. BROKEN
  // still carries data and reports success as false.
  return {
    success: part !== 'BROKEN',
    data: found.slice(page * PAGE_SIZE, (page + 1) * PAGE_SIZE),
    totalCount: found.length,
    totalPages: Math.ceil(found.length / PAGE_SIZE),
  };
}

/** A list with all that an area puts around it. */
export const ListToolsSection = observer(function ListToolsSection() {
  const { t } = useTranslation();
  const search = useListSearch();
  const [sort, setSort] = useState<(typeof AMOUNT_ORDERS)[number]>('NEWEST');
  const [isSortOpen, setIsSortOpen] = useState(false);
  const [part, setPart] = useState('ALL');
  // Counts how many of the two filter texts are shown. The filter button flips it between 0 and 2,
  // and loadExpenses never sees it.
  const [filterCount, setFilterCount] = useState(2);
  const { listProps, totalCount, isReloading } = usePagedList({
    queryKey: ['showcase', 'list', 'shop', { sort, part, term: search.term }],
    // Whatever this reads besides the page must also stand in queryKey, so that a changed sort,
    // chip or term counts as another list.
    loadPage: (page) => loadExpenses(page, createSortString(sort, 'amount'), search.term, part),
    retries: 0,
  });
  const chips = [
    { id: 'ALL', label: t('ALL') },
    { id: 'LARGE', label: say('Large ones', 'بزرگ‌ها') },
    { id: 'BROKEN', label: say('Out of order', 'خراب') },
    ...['A', 'B', 'C', 'D'].map((id) => ({ id, label: `${say('Label', 'برچسب')} ${id}` })),
  ];
  return (
    <View style={{ flex: 1 }}>
      <ListToolbar
        search={search}
        searchPlaceholder={say('Search expenses', 'جست‌وجوی هزینه')}
        onFilter={() => setFilterCount((count) => (count ? 0 : 2))}
        filterCount={filterCount}
        onSort={() => setIsSortOpen(true)}
        sortLabel={t(sort)}
      />
      <ActiveFilters
        texts={[say('From: 1 May', 'از: 11 اردیبهشت'), say('Unpaid', 'پرداخت‌نشده')].slice(0, filterCount)}
        onClear={() => setFilterCount(0)}
      />
      <ChipRow chips={chips} selected={part} onSelect={setPart} count={isReloading ? undefined : totalCount} />
      <List
        {...listProps}
        skeleton={<RecordSkeleton />}
        contentContainerStyle={{ gap: 12, padding: 16 }}
        renderItem={({ item }) => (
          <View style={{ flexDirection: 'row', justifyContent: 'space-between', padding: 16 }}>
            <AppText>{item.name}</AppText>
            <CurrencyText>{item.amount}</CurrencyText>
          </View>
        )}
      />
      {isSortOpen ? (
        <SortSheet
          setIsModalVisible={setIsSortOpen}
          orders={AMOUNT_ORDERS}
          selectedSort={sort}
          setSelectedSort={setSort}
        />
      ) : null}
    </View>
  );
});
