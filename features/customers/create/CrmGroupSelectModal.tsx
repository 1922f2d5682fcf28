import { useState } from 'react';
import { View } from 'react-native';
import type { CrmGroup } from '@/api/customers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CheckRow } from '@/ui/choices/CheckRow';
import { DeletionQuestion } from '@/features/customers/form/DeletionQuestion';
import { useCrmGroupChanges } from '@/features/customers/form/useCrmGroupChanges';
import { useCrmGroups } from '@/features/customers/shared/crmGroups';
import { EntryRow } from '@/ui/buttons/EntryRow';
import { IconButton } from '@/ui/buttons/IconButton';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { RetryRow } from '@/ui/lists/RetryRow';
import { HeaderNoTab } from '@/ui/pages/frames/HeaderNoTab';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import { Loading } from '@/ui/waiting/Loading';
import { GroupDialog } from './GroupDialog';

interface CrmGroupSelectModalProps {
  onModalClose: () => void;
  selectedGroups: readonly string[];
  /** Called for a group that was ticked or unticked, and for a ticked one that has been deleted. */
  handleGroupSelect: (group: CrmGroup, isSelected: boolean) => void;
  /** Called with a group that has a new title. */
  handleGroupUpdate?: (group: CrmGroup) => void;
}

/** Chooses the groups of a person, and changes those that the business has. */
export const CrmGroupSelectModal = whileOpen(function CrmGroupSelectModal({
  onModalClose,
  selectedGroups,
  handleGroupSelect,
  handleGroupUpdate,
}: CrmGroupSelectModalProps) {
  const { t } = useTranslation();
  const { errorRed } = preferencesStore.NEWCOLORS;
  const { groups, hasFailed, reload } = useCrmGroups();
  const { createGroup, updateGroup, deleteGroup, running } = useCrmGroupChanges();
  const [isAdding, setIsAdding] = useState(false);
  const [newTitle, setNewTitle] = useState('');
  const [edited, setEdited] = useState<CrmGroup>();
  const [deleted, setDeleted] = useState<CrmGroup>();

  const closeAdding = (title: string) => {
    setNewTitle(title);
    setIsAdding(false);
  };
  const handleAddGroup = async (title: string) => {
    if ((await createGroup(title)) !== undefined) closeAdding('');
  };
  const handleEdit = async (group: CrmGroup) => {
    const done = await updateGroup(group);
    if (!done) return;
    if (done.isReloaded) handleGroupUpdate?.(group);
    setEdited(undefined);
  };
  const handleGroupDelete = async (group: CrmGroup) => {
    setDeleted(undefined);
    if (await deleteGroup(group._id)) handleGroupSelect(group, false);
  };

  return (
    <ModalPage
      onClose={onModalClose}
      title={t('SELECT_CRM_GROUPS')}
      header={<HeaderNoTab title={t('SELECT_CRM_GROUPS')} backBtnNavigation={onModalClose} />}
    >
      {hasFailed ? <RetryRow text={t('GROUPS_NOT_LOADED')} onRetry={reload} /> : null}
      {running === 'delete' ? (
        <Loading height={112} />
      ) : (
        groups.map((group) => {
          const isChosen = selectedGroups.includes(group._id);
          return (
            <CheckRow
              key={group._id}
              title={group.title}
              isChecked={isChosen}
              onPress={() => handleGroupSelect(group, !isChosen)}
            >
              <IconButton icon="edit-circle" label={`${t('edit')} ${group.title}`} onPress={() => setEdited(group)} />
              <IconButton
                icon="delete-circle"
                ink={errorRed}
                label={`${t('delete')} ${group.title}`}
                onPress={() => setDeleted(group)}
              />
            </CheckRow>
          );
        })
      )}
      <View style={{ marginTop: 16 }}>
        <EntryRow icon="client-add" title={t('ADD_CONTACT_GROUP')} onPress={() => setIsAdding(true)} />
      </View>
      {isAdding ? (
        <GroupDialog
          title={t('ADD_CONTACT_GROUP')}
          groupTitle={newTitle}
          actionTitle={t('add')}
          onSave={(title) => void handleAddGroup(title)}
          onClose={closeAdding}
          isSaving={running === 'create'}
        />
      ) : null}
      {edited ? (
        <GroupDialog
          title={t('edit')}
          groupTitle={edited.title}
          actionTitle={t('update')}
          onSave={(title) => void handleEdit({ ...edited, title })}
          onClose={() => setEdited(undefined)}
          isSaving={running === 'update'}
        />
      ) : null}
      {deleted ? (
        <DeletionQuestion
          kind="group"
          onClose={() => setDeleted(undefined)}
          onConfirm={() => void handleGroupDelete(deleted)}
          isLoading={false}
        />
      ) : null}
    </ModalPage>
  );
});
