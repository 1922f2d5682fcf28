import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

export interface AskedChange {
  title: TextKey;
  message: TextKey;
  /** Further sentences, each where it is true. */
  more?: (TextKey | false)[];
  action: TextKey;
  /** Changes the document, or fails with the reason. */
  change: () => Promise<{ message?: string } | void>;
  /** Told of a success, unless the server has a message of its own. */
  success?: TextKey;
  /** Told when there is no reason. */
  failure: TextKey;
  isHarmless?: boolean;
  /** The page stays open after the change. */
  staysHere?: boolean;
}

/** What is asked before an invoice or a purchase is put away, or brought back. */
export const archiveQuestion = (isArchived: boolean, change: AskedChange['change']): AskedChange => ({
  title: isArchived ? 'INVOICE_UNARCHIVE' : 'INVOICE_ARCHIVE',
  message: isArchived ? 'UNARCHIVE_INVOICE_QUESTION' : 'ARCHIVE_INVOICE_QUESTION',
  action: isArchived ? 'UNARCHIVE' : 'ARCHIVE',
  change,
  failure: 'problem',
  isHarmless: true,
});

interface ChangeQuestionProps {
  question: AskedChange;
  onClose: () => void;
}

/** Asks before something is done to a document that can't be undone at once, and does it. */
export const ChangeQuestion = observer(function ChangeQuestion({ question, onClose }: ChangeQuestionProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { isBusy, run } = useBusy();
  // Stays as it was asked when the document changes.
  const [{ title, message, more = [], action, isHarmless, change, success, failure, staysHere }] = useState(question);

  const handleConfirm = () =>
    run(async (isHere) => {
      try {
        const reply = await change();
        if (success) ToastIt(t(reply?.message || success));
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, failure);
        return;
      }
      onClose();
      if (!staysHere && isHere()) navigation.goBack();
    });

  const { major, minor } = preferencesStore.NEWCOLORS;
  return (
    <ConfirmModal
      onModalClose={onClose}
      alertTitle={t(title)}
      modalMessage={[message, ...more].flatMap((key) => (key ? t(key) : [])).join(' ')}
      actionButtonText={t(action)}
      cancelButtonText={t('cancel')}
      {...(isHarmless && { confirmBg: minor, titleStyle: { color: major } })}
      isLoading={isBusy}
      handleConfirm={() => void handleConfirm()}
    />
  );
});
