import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CustomerType } from '@/api/customers';
import { hasContacts, type PhoneContact } from '@/core/platform/contacts';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AddCustomFieldModal } from '@/features/customers/customFields/AddCustomFieldModal';
import { keepKnownValues } from '@/features/customers/customFields/keepKnownValues';
import { useCustomFieldChanges } from '@/features/customers/customFields/useCustomFieldChanges';
import { ImportContact } from '@/features/customers/phoneContacts/ImportContact';
import type { ClientForm } from '@/features/customers/shared/clientQueries';
import { useCustomFields } from '@/features/customers/shared/customFieldQueries';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useOpenSections } from '@/ui/cards/useOpenSections';
import { DraftNotice } from '@/ui/dialogs/DraftNotice';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { LeaveQuestion } from '@/ui/pages/LeaveQuestion';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AddGroupModal } from './AddGroupModal';
import { ClientAdditionalInfoSection } from './ClientAdditionalInfoSection';
import { ClientAddressesSection } from './ClientAddressesSection';
import { ClientContactPointsSection } from './ClientContactPointsSection';
import { ClientCustomFieldsSection } from './ClientCustomFieldsSection';
import { ClientGroupsSection } from './ClientGroupsSection';
import { ClientImageSection } from './ClientImageSection';
import { ClientTypeAndNameSection } from './ClientTypeAndNameSection';
import { ContactPointFormModal } from './ContactPointFormModal';
import { canSave, isValidEmail } from './contactRules';
import { DeletionQuestion } from './DeletionQuestion';
import { useClientForm } from './useClientForm';
import { useClientSave } from './useClientSave';
import { useCrmGroupChanges } from './useCrmGroupChanges';
import { withGroup } from './withGroup';

interface AddClientFormProps {
  client?: ClientForm | PhoneContact;
  type?: CustomerType;
}

/** Something that is about to be deleted for everybody. */
interface Deletion {
  kind: 'group' | 'field';
  id: string;
}

export const AddClientForm = observer(function AddClientForm({ client, type }: AddClientFormProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const form = useClientForm(client, type);
  const { formState, updateFormState } = form;
  const { isEmployee = false, contacts = [], email } = formState;
  const fields = useCustomFields(businessStore.selectedBusinessId);
  const { createField, deleteField, isCreating, isDeleting } = useCustomFieldChanges();
  const { createGroup, deleteGroup, running } = useCrmGroupChanges();
  const save = useClientSave({ ...form, keepKnown: keepKnownValues(fields) });
  const [dialog, setDialog] = useState<'group' | 'contact' | 'field'>();
  const [deletion, setDeletion] = useState<Deletion>();
  const openState = useOpenSections();
  const [isUploadingImage, setIsUploadingImage] = useState(false);
  const close = () => setDialog(undefined);

  const section = (name: string) => ({ formState, updateFormState, ...openState(name) });

  const handleCreateCrmGroup = async (title: string) => {
    const groupId = await createGroup(title);
    if (groupId) updateFormState((before) => ({ crmGroupId: withGroup(before.crmGroupId ?? [], groupId, true) }));
    return groupId !== undefined;
  };

  const handleDelete = async ({ kind, id }: Deletion) => {
    if (!(await (kind === 'group' ? deleteGroup(id) : deleteField(id)))) return;
    updateFormState(({ crmGroupId = [], customFields }) =>
      kind === 'group'
        ? { crmGroupId: withGroup(crmGroupId, id, false) }
        : { customFields: customFields?.filter(({ fieldId }) => fieldId !== id) },
    );
    setDeletion(undefined);
  };

  return (
    <ScreenContainer
      navigation={navigation}
      title={t(formState._id ? 'EDIT_CLIENT' : isEmployee ? 'ADD_COLLEAGUE' : 'ADD_CUSTOMER_OR_SUPPLIER')}
      isHeld={save.isSaving}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton
            title={t('save')}
            deactive={!canSave(formState) || isUploadingImage}
            isLoading={save.isSaving}
            onPress={() => void save.handleSaveClient()}
          />
        </View>
      }
    >
      {hasContacts && !client ? <ImportContact updateFormState={updateFormState} /> : null}
      <ClientTypeAndNameSection formState={formState} updateFormState={updateFormState} isEditMode={!type} />
      <ClientGroupsSection
        {...section('groups')}
        isEmployee={isEmployee}
        onOpenCreateModal={() => setDialog('group')}
        onOpenDeleteModal={(id) => setDeletion({ kind: 'group', id })}
      />
      <ClientContactPointsSection
        {...section('contacts')}
        selectedType={formState.type}
        onOpenAddModal={() => setDialog('contact')}
        onDeleteContact={(place) => updateFormState({ contacts: contacts.filter((_, index) => index !== place) })}
      />
      <ClientAdditionalInfoSection
        {...section('information')}
        // Open when the address is wrong, as the form then can't be saved.
        isExpanded={openState('information').isExpanded || !isValidEmail(email)}
      />
      <ClientAddressesSection {...section('addresses')} isEmployee={isEmployee} />
      <ClientCustomFieldsSection
        {...section('fields')}
        customFieldsData={fields.data}
        isFetchingCustomFields={fields.isLoading}
        onRetry={fields.isError ? () => void fields.refetch() : undefined}
        onOpenCreateModal={() => setDialog('field')}
        onOpenDeleteModal={(id) => setDeletion({ kind: 'field', id })}
      />
      <ClientImageSection
        {...section('image')}
        isUploadingImage={isUploadingImage}
        setIsUploadingImage={setIsUploadingImage}
      />

      <LeaveQuestion
        isAsked={form.hasInput && !save.isSaving}
        isHeld={save.isSaving}
        onKeepDraft={save.handleKeepDraft}
      />
      <AddGroupModal
        visible={dialog === 'group'}
        onClose={close}
        onCreateGroup={handleCreateCrmGroup}
        isSaving={running === 'create'}
      />
      <ContactPointFormModal
        isModalVisible={dialog === 'contact'}
        onModalClose={close}
        onSave={(contact) => updateFormState({ contacts: [...contacts, contact] })}
      />
      <AddCustomFieldModal
        visible={dialog === 'field'}
        onClose={close}
        onCreateField={createField}
        isSaving={isCreating}
      />
      {deletion ? (
        <DeletionQuestion
          kind={deletion.kind}
          onClose={() => setDeletion(undefined)}
          onConfirm={() => void handleDelete(deletion)}
          isLoading={running === 'delete' || isDeleting}
        />
      ) : null}
      <DraftNotice
        reason={save.draftReason}
        title={t('CLIENT_DRAFT_SAVED')}
        explanation={t('CLIENT_DRAFT_EXPLANATION')}
        listTitle={t('GO_TO_PEOPLE')}
        goToList={save.goToDrafts}
        onClose={save.closeDraftNotice}
      />
    </ScreenContainer>
  );
});
