import { useEffect } from 'react';
import { businessStore } from '@/core/stores/business';
import { bankSession, type BankState } from '@/session/bankSession';

/**
 * Empties the drafts of a form when it is left, however that happens: the next transfer begins with an empty one. Only when
 * the bank has ended the session under it do they stay, for the time after the next sign-in.
 */
export function useDraftsUntilLeft(drafts: readonly (keyof BankState)[]) {
  useEffect(() => {
    bankSession.set('isPerhapsSent', false);
    return () => {
      if (businessStore.selectedBankToken) bankSession.reset(...drafts);
    };
  }, [drafts]);
}
