import { businessStore } from '@/core/stores/business';

/**
 * A balance that was read, unless something may have been done at the bank since: the old one would say that no money has
 * left. For observers.
 */
export const knownBalance = (balance: number | undefined) =>
  businessStore.hasFetchedBankDataBefore ? balance : undefined;
