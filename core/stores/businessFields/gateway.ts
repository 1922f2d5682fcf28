import type { PayTerminal } from '../types';

export const gatewayFields = {
  common: () => ({}),
  ofBusiness: () => ({
    hasFetchedPeloraPayDataBefore: false,
    selectedTerminalId: '',
    payTerminals: [] as PayTerminal[],
  }),
};
