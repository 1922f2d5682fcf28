import { reaction, runInAction } from 'mobx';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { bankSession } from './bankSession';

function forgetWhatWasRead(): void {
  runInAction(() => {
    businessStore.updateHasFetchedBankDataBefore(false);
    bankSession.forgetCustomer();
  });
  appQueryClient.removeQueries({ queryKey: ['bank'] });
}

/**
 * Ends the bank session on this device: its token goes, and with it all that was read in it, and the transfers that were
 * being written. The business's connections stay, and so does what the vault keeps behind the fingerprint.
 */
export function endBankSession(): void {
  runInAction(() => {
    businessStore.updateSelectedBankToken('');
    bankSession.resetBankContext();
  });
  forgetWhatWasRead();
}

/** Has the session end with its token, and with the business that it was begun for. Returns a function that stops it. */
export function followBankSession(): () => void {
  const stops = [
    // Any answer of the bank may end the session, also while a transfer is being written.
    reaction(
      () => businessStore.selectedBankToken,
      (token) => {
        if (!token) forgetWhatWasRead();
      },
    ),
    // Another business has other connections, and as a rule another customer at the bank.
    reaction(
      () => businessStore.selectedBusinessId,
      (selectedId, leftId) => {
        businessStore.updateSelectedBankToken('');
        forgetWhatWasRead();
        bankSession.changeBusiness(leftId, selectedId);
      },
    ),
  ];
  return () => stops.forEach((stop) => stop());
}
