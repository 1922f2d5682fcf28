import { describeFilters } from '@/features/journal/shared/describeFilters';
import { createFilterString } from '@/ui/lists/filters';

/** Which postings of a year are listed, and in which order. The names are those that the server knows. */
export interface GLHistoryFilters {
  /** The server's own order when empty. */
  sortBy: '' | 'createDate' | 'voucherNumber';
  order: 'desc' | 'asc';
  createDateFrom: number | null;
  createDateTo: number | null;
  description: string;
  /** As typed. */
  voucherNumberFrom: string;
  voucherNumberTo: string;
  /** The codes of one account, and of one record below it. */
  generalType: string;
  subsidiaryType: string;
  detailedType: string;
  accountSlug: string;
  accountSlug2: string;
}

export const DEFAULT_LEDGER_FILTERS: GLHistoryFilters = {
  sortBy: '',
  order: 'desc',
  createDateFrom: null,
  createDateTo: null,
  description: '',
  voucherNumberFrom: '',
  voucherNumberTo: '',
  generalType: '',
  subsidiaryType: '',
  detailedType: '',
  accountSlug: '',
  accountSlug2: '',
};

/** The filters as further pairs of a request's query; empty while none is in force. */
export const ledgerQuery = (filters: GLHistoryFilters): string => createFilterString(filters, DEFAULT_LEDGER_FILTERS);

/** What each filter in force asks for. */
export const describeLedgerFilters = (filters: GLHistoryFilters): string[] =>
  describeFilters(filters, DEFAULT_LEDGER_FILTERS, ['description', 'voucherNumberFrom', 'voucherNumberTo']);
