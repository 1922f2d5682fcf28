import { useState } from 'react';
import { userAccountStore } from '@/core/stores/userAccount';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';

/** What `DraftNotice` shows, and a way to tell why a form couldn't be saved. */
export function useDraftNotice(draftSaved: TextKey) {
  /** Why the form is now a draft. */
  const [draftReason, setDraftReason] = useState('');
  return {
    draftReason,
    closeDraftNotice: () => setDraftReason(''),
    /** The notice is for the form that has just become a draft. If the user has left it, a toast tells the same. */
    tellFailure: (reason: string, isNewDraft: boolean, isHere: () => boolean) => {
      if (!isNewDraft) ToastItAlert(reason);
      // The page is gone, and the reason is told in its place.
      else if (userAccountStore.hasSessionExpired) ToastIt(t(draftSaved));
      else if (isHere()) setDraftReason(reason);
      else ToastItAlert(`${reason} ${t(draftSaved)}`);
    },
    /** For a draft that the user has asked for. `draftId` is what `addDraft` gives; answers whether it was kept. */
    tellKept: (draftId: number | undefined): boolean => {
      const isKept = draftId !== undefined;
      if (isKept) ToastIt(t(draftSaved));
      else ToastItAlert(t('DRAFT_NOT_KEPT'));
      return isKept;
    },
  };
}
