import { reaction, runInAction } from 'mobx';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { bankSession } from './bankSession';

/**
 * Ends the bank session on this device: its token goes, and with it all that was read in it, and the transfers that were
 * being written. The business's connections stay, and so does what the vault keeps behind the fingerprint.
 */
export function endBankSession(): void {
  runInAction(() => {
    businessStore.updateSelectedBankToken('');
    businessStore.updateHasFetchedBankDataBefore(false);
    bankSession.resetBankContext();
  });
  appQueryClient.removeQueries({ queryKey: ['bank'] });
}

/** Has the session end with its token, and with the business that it was begun for. Returns what stops that. */
export function followBankSession(): () => void {
  const stops = [
    // The bank may end it at any answer.
    reaction(
      () => businessStore.selectedBankToken,
      (token) => {
        if (!token) endBankSession();
      },
    ),
    // Another business has other connections, and as a rule another customer at the bank.
    reaction(
      () => businessStore.selectedBusinessId,
      () => {
        endBankSession();
        bankSession.clear();
      },
    ),
  ];
  return () => stops.forEach((stop) => stop());
}
