/** What the list starts from. Only what differs from it is sent and counted. */
export const DEFAULT_ESTIMATE_FILTERS = {
  sortBy: 'createDate',
  order: 'desc',
  createDateFrom: null as number | null,
  createDateTo: null as number | null,
  estimateNumber: '',
  state: '',
  sentDateFrom: null as number | null,
  sentDateTo: null as number | null,
  dueDateFrom: null as number | null,
  dueDateTo: null as number | null,
};

export type EstimateFilters = typeof DEFAULT_ESTIMATE_FILTERS;
