import type { ServerRecord } from '../types';

export const bankingFields = {
  common: () => ({
    bankLoginCallback: null as (() => void) | null,
  }),
  ofBusiness: () => ({
    /** Enciphered by its owner. */
    selectedBankToken: '',
    selectedBankDetailsObj: {} as ServerRecord,
    shouldRunBiometrics: true,
    hasSavedTokenBiometrics: false,
    hasFetchedBankDataBefore: false,
    hasFetchedTolvarDataBefore: false,
    isTolvarEnabled: false,
  }),
};
