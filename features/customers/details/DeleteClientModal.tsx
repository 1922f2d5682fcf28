import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { removeDraft } from '@/core/stores/drafts';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useDeleteClient, type ClientForm } from '@/features/customers/shared/clients';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

interface DeleteClientModalProps {
  client: ClientForm;
  isModalVisible: boolean;
  onModalClose: () => void;
}

/** Deletes the person of this page, or the draft, after a question, and leaves the page. */
export const DeleteClientModal = observer(function DeleteClientModal({
  client: { _id, isDraft, uniqueId },
  ...dialog
}: DeleteClientModalProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const companyId = businessStore.selectedBusinessId;
  const { mutateAsync: deleteClient } = useDeleteClient(companyId);
  const { isBusy, run } = useBusy();

  /** A draft of changes carries the id of the person, who stays. */
  const remove = async () => {
    if (!isDraft) await deleteClient(_id!);
    else if (!(await removeDraft('client', companyId, uniqueId!))) throw new Error('problem');
  };
  const handleCustomerDelete = () =>
    run(async (isHere) => {
      try {
        await remove();
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        return;
      }
      dialog.onModalClose();
      if (isHere()) navigation.goBack();
    });

  return (
    <ConfirmModal
      {...dialog}
      alertTitle={t(isDraft ? 'CLIENT_DRAFT_DELETE' : 'PEOPLE_DELETE')}
      modalMessage={t(isDraft ? 'CLIENT_DRAFT_DELETE_ALERT' : 'CLIENT_DELETE_ALERT')}
      actionButtonText={t('delete')}
      cancelButtonText={t('cancel')}
      isLoading={isBusy}
      handleConfirm={_id || isDraft ? () => void handleCustomerDelete() : undefined}
    />
  );
});
