import { useQueries } from '@tanstack/react-query';
import { getCheckList, type Check } from '@/api/checks';
import { getCustomerList } from '@/api/customers';
import { getItemList } from '@/api/items';
import type { AccountingBankAccount } from '@/api/registers';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { clientKeys } from '@/features/customers/shared/clientQueries';
import { itemKeys } from '@/features/items/shared/itemQueries';
import {
  registerKey,
  registers,
  type RecordType,
  type RegisterRecord,
  type RegisterType,
} from '@/features/registers/registers';

/** A record to choose, by its code. */
export interface SubLedgerOption {
  value: string;
  label: string;
}

export const formatBankLabel = ({ accountName, bankName, accountNumber, accCode }: Partial<AccountingBankAccount>) =>
  [[accountName, bankName].filter(Boolean).join(' — ') || String(accCode), accountNumber].filter(Boolean).join(' — ');

/** Sorted by label. Records without a code are left out, as no line can name them. */
export const buildSubLedgerOptions = <Row extends { accCode?: unknown }>(
  rows: readonly Row[] | undefined,
  labelOf: (row: Row) => string,
): SubLedgerOption[] =>
  (rows ?? [])
    .filter(({ accCode }) => typeof accCode === 'number')
    .map((row) => ({ value: String(row.accCode), label: labelOf(row) }))
    .sort((one, other) => one.label.localeCompare(other.label, 'fa'));

/** Keeps a stored code in the list, also if its record wasn't loaded. */
export function mergeOrphan(options: readonly SubLedgerOption[], savedCode: string | undefined) {
  const value = savedCode?.trim() ?? '';
  return !value || options.some((option) => option.value === value) ? options : [{ value, label: value }, ...options];
}

const MANY = '&pageSize=500';

const optionsOf =
  <Type extends RegisterType>(
    type: Type,
    labelOf: (record: RegisterRecord<Type>) => string = registers[type].titleOf,
  ) =>
  async (companyId: string) =>
    buildSubLedgerOptions((await expectSuccess(registers[type].getList(companyId))).itemInfo, labelOf);

const checkOptions = async (companyId: string, type: Check['type']) =>
  ((await expectSuccess(getCheckList(companyId, 0, type))).itemInfo?.items ?? []).map(
    ({ _id, accCode, description }) => {
      const value = String(accCode ?? _id);
      return { value, label: description || value };
    },
  );

const loadOptions: Record<RecordType, (companyId: string) => Promise<SubLedgerOption[]>> = {
  BANK: optionsOf('BANK', formatBankLabel),
  CASH: optionsOf('CASH'),
  PETTY_CASH: optionsOf('PETTY_CASH'),
  OWNERS_EQUITY: optionsOf('OWNERS_EQUITY'),
  VAT: optionsOf('VAT', ({ vatName, vatRate }) => `${vatName} (${vatRate}%)`),
  CUSTOMER: async (companyId) => {
    const { itemInfo } = await expectSuccess(getCustomerList(companyId, 0, MANY));
    return buildSubLedgerOptions(itemInfo?.customers, ({ customerDisplayName }) => customerDisplayName ?? '');
  },
  ITEM: async (companyId) => {
    const { itemInfo } = await expectSuccess(getItemList(companyId, 0, MANY));
    return buildSubLedgerOptions(itemInfo?.items, ({ name, sku }) => (sku ? `${name} — ${sku}` : name));
  },
  CHECK: async (companyId) =>
    (await Promise.all([checkOptions(companyId, 'RECEIVED'), checkOptions(companyId, 'ISSUED')])).flat(),
};

/** The options are stale whenever the records are. */
function keyOf(type: RecordType, companyId: string) {
  if (type === 'CHECK') return ['checks', 'list', companyId];
  if (type === 'CUSTOMER') return [...clientKeys.lists(), companyId];
  return type === 'ITEM' ? [...itemKeys.lists(), companyId] : registerKey(type, companyId);
}

/** The records to choose from, for each account type asked for. Call it inside an observer. */
export function useSubLedgerOptions(types: readonly RecordType[]) {
  const companyId = businessStore.selectedBusinessId;
  const queries = useQueries({
    queries: types.map((type) => ({
      queryKey: [...keyOf(type, companyId), 'options'],
      queryFn: () => loadOptions[type](companyId),
    })),
  });
  return new Map(types.map((type, index) => [type, queries[index]]));
}

export type SubLedgerOptions = ReturnType<typeof useSubLedgerOptions>;
