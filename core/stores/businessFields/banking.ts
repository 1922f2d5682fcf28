import type { BusinessUserBankAccount } from '../types';

export const bankingFields = {
  common: () => ({
    bankLoginCallback: null as (() => void) | null,
  }),
  ofBusiness: () => ({
    /** Enciphered by its owner. */
    selectedBankToken: '',
    /** The connection that the bank screens work on; empty while none is selected. */
    selectedBankDetailsObj: {} as Partial<BusinessUserBankAccount>,
    shouldRunBiometrics: true,
    hasSavedTokenBiometrics: false,
    hasFetchedBankDataBefore: false,
    hasFetchedTolvarDataBefore: false,
    isTolvarEnabled: false,
  }),
};
