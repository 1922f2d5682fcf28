import type { CheckStatus } from '@/api/checks';
import { countDifferentKeys, createFilterString } from '@/ui/lists/filters';

/** What narrows a list of cheques. `customerDisplayName` and `bankLabel` only show what was chosen. */
export interface CheckFilters {
  search: string;
  checkNumber: string;
  customerId: string;
  customerDisplayName: string;
  bankAccountId: string;
  bankLabel: string;
  status: CheckStatus | '';
  issuerText: string;
  dueDateFrom: number | null;
  dueDateTo: number | null;
  receivedDateFrom: number | null;
  receivedDateTo: number | null;
}

export const checksInitialFilters: CheckFilters = {
  search: '',
  checkNumber: '',
  customerId: '',
  customerDisplayName: '',
  bankAccountId: '',
  bankLabel: '',
  status: '',
  issuerText: '',
  dueDateFrom: null,
  dueDateTo: null,
  receivedDateFrom: null,
  receivedDateTo: null,
};

/** The filters as defaults for those that are sent: what is only shown counts as unchanged. */
const unsent = ({ customerDisplayName, bankLabel }: CheckFilters) => ({
  ...checksInitialFilters,
  customerDisplayName,
  bankLabel,
});

/** The filters in force as further pairs of the list's request. */
export const buildChecksFilterString = (filters: CheckFilters): string => createFilterString(filters, unsent(filters));

/** How many filters are in force. */
export const countActiveCheckFilters = (filters: CheckFilters): number => countDifferentKeys(filters, unsent(filters));
