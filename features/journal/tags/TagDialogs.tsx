import { useRef, type Dispatch, type SetStateAction } from 'react';
import { observer } from 'mobx-react-lite';
import type { TagDefinition, TagValue } from '@/api/analyticalTags';
import { businessStore } from '@/core/stores/business';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import {
  isTagValueActive,
  useCreateTagValue,
  useDeleteTagDefinition,
  useDeleteTagValue,
  useToggleTagValueStatus,
  useUpdateTagDefinition,
  useUpdateTagValue,
} from './tagDefinitionQueries';
import { TagNameSheet } from './TagNameSheet';

/** A tag, or one of its values. */
export interface TagRow {
  tagDefinition: TagDefinition;
  tagValue?: TagValue;
}

export type OpenDialog = 'menu' | 'rename' | 'addValue' | 'delete' | undefined;

interface TagDialogsProps extends TagRow {
  dialog: OpenDialog;
  setDialog: Dispatch<SetStateAction<OpenDialog>>;
}

/** What can be done with the row that was chosen last. */
export const TagDialogs = observer(function TagDialogs({
  tagDefinition,
  tagValue,
  dialog,
  setDialog,
}: TagDialogsProps) {
  const { t } = useTranslation();
  const { isBusy, run } = useBusy();
  const close = () => setDialog(undefined);
  const { name } = tagValue ?? tagDefinition;

  const companyId = businessStore.selectedBusinessId;
  const { mutateAsync: createTagValue } = useCreateTagValue(companyId);
  const { mutateAsync: updateTagDefinition } = useUpdateTagDefinition(companyId);
  const { mutateAsync: updateTagValue } = useUpdateTagValue(companyId);
  const { mutateAsync: deleteTagDefinition } = useDeleteTagDefinition(companyId);
  const { mutateAsync: deleteTagValue } = useDeleteTagValue(companyId);
  const { mutateAsync: toggleTagValueStatus } = useToggleTagValueStatus(companyId);

  /** Tells how a change ended, and whether it was made. */
  const tell = async (change: Promise<{ message?: string }>, done: TextKey) => {
    try {
      const { message } = await change;
      ToastIt(t(message || done));
      return true;
    } catch (error) {
      toastMutationCatchError(error, ToastItAlert, t, 'problem');
      return false;
    }
  };
  /** After a refusal the dialog stays open for another try. */
  const save = (change: () => Promise<{ message?: string }>, done: TextKey) =>
    void run(async () => {
      if (await tell(change(), done)) close();
    });

  const handleCreateTagValue = (newName: string) =>
    save(
      () => createTagValue({ tagDefinitionId: tagDefinition._id, name: newName, isActive: true }),
      'TAG_VALUE_CREATED_SUCCESSFULLY',
    );
  const handleRename = (newName: string) =>
    tagValue
      ? save(() => updateTagValue({ tagValueId: tagValue._id, name: newName }), 'TAG_VALUE_UPDATED_SUCCESSFULLY')
      : save(
          () => updateTagDefinition({ tagDefinitionId: tagDefinition._id, name: newName }),
          'TAG_DEFINITION_UPDATED_SUCCESSFULLY',
        );
  const handleDelete = () =>
    tagValue
      ? save(() => deleteTagValue(tagValue._id), 'TAG_VALUE_DELETED_SUCCESSFULLY')
      : save(() => deleteTagDefinition(tagDefinition._id), 'TAG_DEFINITION_DELETED_SUCCESSFULLY');

  // The menu closes at once, so that several switches can be on their way.
  const turning = useRef(new Set<string>());
  const handleToggleTagValueStatus = async ({ _id, isActive }: TagValue) => {
    if (turning.current.has(_id)) return;
    turning.current.add(_id);
    await tell(
      toggleTagValueStatus(_id),
      isActive === false ? 'TAG_VALUE_ENABLED_SUCCESSFULLY' : 'TAG_VALUE_DISABLED_SUCCESSFULLY',
    );
    turning.current.delete(_id);
  };

  return (
    <>
      {dialog === 'menu' ? (
        <ActionSheet
          onClose={close}
          // The chosen action may have opened the next dialog.
          hide={() => setDialog((open) => (open === 'menu' ? undefined : open))}
          title={name}
          actions={[
            { label: t('edit'), onPress: () => setDialog('rename') },
            tagValue
              ? {
                  label: t(isTagValueActive(tagValue) ? 'DISABLE_TAG_VALUE' : 'ENABLE_TAG_VALUE'),
                  onPress: () => void handleToggleTagValueStatus(tagValue),
                }
              : { label: t('ADD_TAG_VALUE'), onPress: () => setDialog('addValue') },
            { label: t('delete'), onPress: () => setDialog('delete'), isDangerous: true },
          ]}
        />
      ) : null}
      {dialog === 'addValue' ? (
        <TagNameSheet
          onClose={close}
          title={t('ADD_TAG_VALUE')}
          fieldTitle={t('TAG_VALUE_NAME')}
          actionTitle={t('create')}
          onSubmit={handleCreateTagValue}
          isBusy={isBusy}
        />
      ) : null}
      {dialog === 'rename' ? (
        <TagNameSheet
          onClose={close}
          title={t(tagValue ? 'EDIT_TAG_VALUE' : 'EDIT_TAG_DEFINITION')}
          fieldTitle={t(tagValue ? 'TAG_VALUE_NAME' : 'TAG_DEFINITION_NAME')}
          actionTitle={t('save')}
          name={name}
          onSubmit={handleRename}
          isBusy={isBusy}
        />
      ) : null}
      <ConfirmModal
        isModalVisible={dialog === 'delete'}
        onModalClose={close}
        alertTitle={name}
        modalMessage={t(
          tagValue ? 'ARE_YOU_SURE_YOU_WANT_TO_DELETE_TAG_VALUE' : 'ARE_YOU_SURE_YOU_WANT_TO_DELETE_TAG_DEFINITION',
        )}
        cancelButtonText={t('cancel')}
        actionButtonText={t('delete')}
        isLoading={isBusy}
        handleConfirm={handleDelete}
      />
    </>
  );
});
