import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import type { TextKey } from '@/core/texts/tables';
import { businessStore } from '@/core/stores/business';
import { removeDraft, type DraftKind } from '@/core/stores/drafts';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { ConfirmModal } from './ConfirmModal';

interface DeleteRecordModalProps {
  onClose: () => void;
  /** Where the record lies when it is a draft. */
  kind: DraftKind;
  record: { _id?: string; isDraft?: boolean; uniqueId?: number };
  /** What is asked about a record that the server has. */
  title: TextKey;
  message: TextKey;
  /** Deletes it on the server, or fails with the reason. */
  deleteRecord: (id: string) => Promise<unknown>;
  /** Told when there is no reason. */
  failure?: TextKey;
  /** How the page is left afterwards, if not by a step back. */
  leave?: () => void;
}

/** Deletes the record or the draft of a page, after a question, and leaves the page. */
export const DeleteRecordModal = observer(function DeleteRecordModal({
  kind,
  record: { _id, isDraft, uniqueId },
  title,
  message,
  deleteRecord,
  failure = 'problem',
  leave,
  onClose,
}: DeleteRecordModalProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const goBack = leave ?? (() => navigation.goBack());
  const companyId = businessStore.selectedBusinessId;
  const { isBusy, run } = useBusy();

  /** A draft of changes carries the id of the record, which stays. */
  const remove = async () => {
    if (!isDraft) await deleteRecord(_id!);
    else if (!(await removeDraft(kind, companyId, uniqueId!))) throw new Error(failure);
  };
  const handleDelete = () =>
    run(async (isHere) => {
      try {
        await remove();
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, failure);
        return;
      }
      onClose();
      if (isHere()) goBack();
    });

  return (
    <ConfirmModal
      onModalClose={onClose}
      alertTitle={t(isDraft ? 'DRAFT_DELETE' : title)}
      modalMessage={t(isDraft ? 'DRAFT_DELETE_ALERT' : message)}
      actionButtonText={t('delete')}
      cancelButtonText={t('cancel')}
      isLoading={isBusy}
      handleConfirm={_id || isDraft ? () => void handleDelete() : undefined}
    />
  );
});
