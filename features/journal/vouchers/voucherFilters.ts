import type { TagValue } from '@/api/analyticalTags';
import type { VoucherKind } from '@/api/vouchers';
import { displayDate } from '@/ui/dates/dates';
import { createArrFromObjDiff, createFilterString } from '@/ui/lists/filters';

/** Which vouchers of a year are listed, and in which order. The names are those that the server knows. */
export interface VoucherFilters {
  /** The server's own order when empty. */
  sortBy: '' | 'createDate' | 'number';
  order: 'desc' | 'asc';
  createDateFrom: number | null;
  createDateTo: number | null;
  description: string;
  /** As typed. */
  numberFrom: string;
  numberTo: string;
  voucherKind: '' | VoucherKind;
  reviewRequired: '' | 'true' | 'false';
  tagValueIds: readonly string[];
  /** The names of these, which the server isn't told. */
  tagValues: readonly Pick<TagValue, '_id' | 'name'>[];
}

export const DEFAULT_VOUCHER_FILTERS: VoucherFilters = {
  sortBy: '',
  order: 'desc',
  createDateFrom: null,
  createDateTo: null,
  description: '',
  numberFrom: '',
  numberTo: '',
  voucherKind: '',
  reviewRequired: '',
  tagValueIds: [],
  tagValues: [],
};

const withoutTags = ({ tagValueIds: _ids, tagValues: _values, ...rest }: VoucherFilters) => rest;

/** The filters as further pairs of a request's query; empty while none is in force. */
export const voucherQuery = (filters: VoucherFilters): string =>
  createFilterString(withoutTags(filters), DEFAULT_VOUCHER_FILTERS) +
  filters.tagValueIds.map((id) => `&tagValueIds=${encodeURIComponent(id)}`).join('');

/** What each filter in force asks for. */
export function describeVoucherFilters(filters: VoucherFilters, t: (key: string) => string, language: string) {
  const textOf = (value: string | number | null) => {
    if (typeof value === 'number') return displayDate(value, language);
    if (value === 'number') return t('VOUCHER_NUMBER');
    return value === 'true' || value === 'false' ? t(value === 'true' ? 'YES' : 'NO') : t(value ?? '');
  };
  const typed = new Set(['description', 'numberFrom', 'numberTo']);
  const names: Record<string, string> = {
    order: 'SORT_ORDER',
    numberFrom: 'VOUCHER_NUMBER_FROM',
    numberTo: 'VOUCHER_NUMBER_TO',
  };
  return [
    ...createArrFromObjDiff(withoutTags(filters), DEFAULT_VOUCHER_FILTERS).map(
      ({ label, value }) => `${t(names[label] ?? label)}: ${typed.has(label) ? value : textOf(value)}`,
    ),
    ...filters.tagValues.map(({ name }) => `${t('TAG_VALUE')}: ${name}`),
  ];
}
