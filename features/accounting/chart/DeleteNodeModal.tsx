import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useDeleteCoAItem } from '@/features/accounting/shared/coaChanges';
import type { SelectedLevel } from '@/features/accounting/shared/coaTree';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { coaLevels, levelOf } from './coaLevels';

interface DeleteNodeModalProps {
  node: SelectedLevel;
  /** The financial year of the chart. */
  fyId: string;
  onClose: () => void;
}

/** Deletes a node of the chart, after a question, which stays when the server refuses. */
export const DeleteNodeModal = observer(function DeleteNodeModal({ node, fyId, onClose }: DeleteNodeModalProps) {
  const { t } = useTranslation();
  const { mutateAsync: deleteNode } = useDeleteCoAItem(businessStore.selectedBusinessId, fyId);
  const { isBusy, run } = useBusy();

  const confirm = () =>
    run(async () => {
      const [gtSlug, stSlug, dtSlug, asSlug] = node.apiSlug.split('/');
      try {
        await deleteNode({ gtSlug, stSlug, dtSlug, asSlug });
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        return;
      }
      onClose();
    });

  return (
    <ConfirmModal
      onModalClose={onClose}
      modalMessage={t(coaLevels[levelOf(node.apiSlug)].deleteAlert)}
      actionButtonText={t('delete')}
      cancelButtonText={t('cancel')}
      isLoading={isBusy}
      handleConfirm={() => void confirm()}
    />
  );
});
