import type { TagValue } from '@/api/analyticalTags';
import type { VoucherKind } from '@/api/vouchers';
import { t } from '@/core/translations/LanguageProvider';
import { describeFilters } from '@/features/journal/shared/describeFilters';
import { createFilterString } from '@/ui/lists/filters';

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
  /** The tags with their names, only for display. */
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
export const describeVoucherFilters = (filters: VoucherFilters): string[] => [
  ...describeFilters(withoutTags(filters), DEFAULT_VOUCHER_FILTERS, ['description', 'numberFrom', 'numberTo']),
  ...filters.tagValues.map(({ name }) => `${t('TAG_VALUE')}: ${name}`),
];
