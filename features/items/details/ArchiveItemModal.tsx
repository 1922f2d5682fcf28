import { observer } from 'mobx-react-lite';
import { getItemByItemId } from '@/api/items';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useUpdateItem } from '@/features/items/shared/itemQueries';
import type { ItemRecord } from '@/features/items/shared/itemRecord';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

interface ArchiveItemModalProps {
  item: ItemRecord;
  /** Gets the item as it is afterwards. */
  onChange: (item: ItemRecord) => void;
  onClose: () => void;
}

/** Puts an item into the archive, or brings it back, after a question. */
export const ArchiveItemModal = observer(function ArchiveItemModal({ item, onChange, onClose }: ArchiveItemModalProps) {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const companyId = businessStore.selectedBusinessId;
  const { mutateAsync: updateItem } = useUpdateItem(companyId);
  const { isBusy, run } = useBusy();
  const { _id: itemId = '', isArchived = false } = item;

  const toggleArchive = () =>
    run(async () => {
      const archiving = { isArchived: !isArchived };
      try {
        await updateItem({ itemId, itemDetailsObj: archiving });
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        return;
      }
      onChange({ ...item, ...archiving });
      const stored = await getItemByItemId(companyId, itemId);
      if (stored?.success) onChange(stored.info!);
      onClose();
    });

  return (
    <ConfirmModal
      onModalClose={onClose}
      alertTitle={t(isArchived ? 'ITEM_UNARCHIVE' : 'ITEM_ARCHIVE')}
      modalMessage={t(isArchived ? 'unarchiveItemAlert' : 'archiveItemAlert')}
      actionButtonText={t(isArchived ? 'UNARCHIVE' : 'ARCHIVE')}
      cancelButtonText={t('cancel')}
      confirmBg={minor}
      titleStyle={{ color: major }}
      isLoading={isBusy}
      handleConfirm={() => void toggleArchive()}
    />
  );
});
