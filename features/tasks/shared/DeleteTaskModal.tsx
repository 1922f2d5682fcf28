import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { useBusy } from '@/ui/waiting/useBusy';

interface DeleteTaskModalProps {
  onClose: () => void;
  /** Deletes the task, and tells whether it worked. */
  remove: () => Promise<boolean>;
  /** Called while the user is still here. */
  onDeleted: () => void;
}

/** Asks before a task is deleted. */
export const DeleteTaskModal = observer(function DeleteTaskModal({ remove, onDeleted, onClose }: DeleteTaskModalProps) {
  const { t } = useTranslation();
  const { isBusy, run } = useBusy();
  const handleDeleteTask = () =>
    run(async (isHere) => {
      if ((await remove()) && isHere()) onDeleted();
    });
  return (
    <ConfirmModal
      onModalClose={onClose}
      alertTitle={t('TASK_DELETE')}
      modalMessage={t('TASK_DELETE_ALERT')}
      actionButtonText={t('delete')}
      cancelButtonText={t('cancel')}
      isLoading={isBusy}
      handleConfirm={() => void handleDeleteTask()}
    />
  );
});
