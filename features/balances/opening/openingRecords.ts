import { getAllChecks, searchAllCustomers, searchAllItems } from '@/api/balances';
import type { Check } from '@/api/checks';
import { expectSuccess, type ApiEnvelope } from '@/core/request/apiRequest';
import type { Authority } from '@/core/stores/authorities';
import { businessStore } from '@/core/stores/business';
import type { TextKey } from '@/core/texts/tables';
import { registers } from '@/features/registers/registers';
import type { IconName } from '@/ui/icons/AppIcon';
import { usePagedList } from '@/ui/lists/usePagedList';
import type { OpeningRecords } from './openingLines';

/** What an opening amount can belong to. */
export interface OpeningRecord {
  _id: string;
  accCode?: number;
  title: string;
  check?: Check;
}

interface RecordPage {
  items: OpeningRecord[];
  totalCount?: number;
  /** Left out where there is one page. */
  totalPages?: number;
}

interface RecordSource {
  /** The records of the business; those with a name where one is given. */
  load: (companyId: string, name: string, page: number) => Promise<RecordPage>;
  /** The label of the search, where there is one. */
  searchLabel?: TextKey;
  hasBarcodes?: boolean;
  emptyText: TextKey;
  createTitle: TextKey;
  createIcon: IconName;
  /** Who may create one; everybody without it. */
  authority?: Authority;
}

type Listed = Pick<OpeningRecord, '_id' | 'accCode'>;

export const toRecords = <Row extends Listed>(
  rows: readonly Row[] | undefined,
  titleOf: (row: Row) => string | undefined,
): OpeningRecord[] => {
  // Taken for an empty list, a wrong answer would delete all amounts when the form is saved.
  if (!Array.isArray(rows)) throw new Error('problem');
  return rows.map((row: Row) => ({ _id: row._id, accCode: row.accCode, title: titleOf(row) ?? '' }));
};

const wholeList = (items: OpeningRecord[]): RecordPage => ({ items, totalCount: items.length });

interface Register<Row> {
  getList: (companyId: string) => Promise<ApiEnvelope<{ itemInfo: Row[] }> | undefined>;
  titleOf: (row: Row) => string;
  emptyText: TextKey;
  createTitle: TextKey;
  icon: IconName;
}

const register = <Row extends Listed>({ getList, titleOf, icon, ...texts }: Register<Row>): RecordSource => ({
  load: async (companyId) => wholeList(toRecords((await expectSuccess(getList(companyId))).itemInfo, titleOf)),
  emptyText: texts.emptyText,
  createTitle: texts.createTitle,
  createIcon: icon,
});

const checks = (type: Check['type']): RecordSource => ({
  async load(companyId) {
    const items = (await expectSuccess(getAllChecks(companyId, type))).itemInfo?.items;
    const records = toRecords(items, ({ customerDisplayName }) => customerDisplayName);
    return wholeList(records.map((record, place) => ({ ...record, check: items![place] })));
  },
  emptyText: 'NO_ENTRIES',
  createTitle: 'ADD_CHECK',
  createIcon: 'check-book',
});

export const recordSources: Record<OpeningRecords, RecordSource> = {
  BANK: register(registers.BANK),
  CASH: register(registers.CASH),
  PETTY_CASH: register(registers.PETTY_CASH),
  ITEM: {
    async load(companyId, name, page) {
      // The reply also holds the items as `items`, but without titles.
      const { data, totalCount, totalPages } = await expectSuccess(searchAllItems(companyId, name, page));
      return { totalCount, totalPages, items: toRecords(data, (item) => item.name) };
    },
    searchLabel: 'searchByName',
    hasBarcodes: true,
    emptyText: 'noItem',
    createTitle: 'addNewItem',
    createIcon: 'item-add',
    authority: 'CREATE_ITEM',
  },
  CUSTOMER: {
    async load(companyId, name, page) {
      const { data, totalCount, totalPages } = await expectSuccess(searchAllCustomers(companyId, name, page));
      return { totalCount, totalPages, items: toRecords(data, ({ customerDisplayName }) => customerDisplayName) };
    },
    searchLabel: 'search',
    emptyText: 'noClient',
    createTitle: 'addNewClient',
    createIcon: 'client-add',
    authority: 'CREATE_CUSTOMER',
  },
  RECEIVED_CHECK: checks('RECEIVED'),
  ISSUED_CHECK: checks('ISSUED'),
};

/** The records of a kind, or those that a search finds, page by page. Call it inside an observer. */
export function useOpeningRecords(records: OpeningRecords, name = '', enabled = true) {
  const companyId = businessStore.selectedBusinessId;
  return usePagedList<OpeningRecord>({
    queryKey: ['openingRecords', 'list', enabled ? companyId : '', { records, name }],
    loadPage: async (page) => ({ success: true, ...(await recordSources[records].load(companyId, name, page)) }),
    retries: 1,
    staleTime: 0,
    gcTime: 0,
  });
}
