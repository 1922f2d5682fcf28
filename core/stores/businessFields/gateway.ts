import type { ServerRecord } from '../types';

export const gatewayFields = {
  common: () => ({}),
  ofBusiness: () => ({
    hasFetchedPeloraPayDataBefore: false,
    selectedTerminalId: '',
    payTerminals: [] as ServerRecord[],
  }),
};
