/*
 * Loads a customer into a form state, shows it in the shared customer sheet and saves the edits.
 * Two copies matter besides the form: `opened`, the record as it was when the form was filled, and
 * a newest one fetched right before saving. `toUpdateBody` gets all three, so `load` must have
 * finished before a save can go through. After a successful save the owner receives the body that
 * was sent and is told to close the sheet.
 */
import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { getCustomerDetail, type CustomerBody } from '@/api/customers';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useFormState } from '@/core/useFormState';
import { useLatestCallback } from '@/core/useLatestCallback';
import { ClientSheet } from '@/features/customers/create/ClientSheet';
import { toUpdateBody } from '@/features/customers/form/toCustomerBody';
import { useUpdateClient, type ClientForm } from '@/features/customers/shared/clientQueries';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

interface ClientEditModalProps {
  clientData: ClientForm;
  /** Receives what was saved. */
  setSelectedCustomer: (client: CustomerBody) => void;
  /** Called with false when the sheet closes. */
  setIsModalVisible: (isVisible: boolean) => void;
}

/** Changes a person in the sheet that also adds one. */
export const ClientEditModal = observer(function ClientEditModal({
  clientData,
  setSelectedCustomer,
  setIsModalVisible,
}: ClientEditModalProps) {
  const { t } = useTranslation();
  const companyId = businessStore.selectedBusinessId;
  const clientId = clientData._id;
  const { mutateAsync: updateClient } = useUpdateClient(companyId);
  const { formState, updateFormState, setFormState } = useFormState(clientData);
  // Undefined until `load` ends, which keeps the sheet in its loading state and makes a save stop
  // early.
  const [opened, setOpened] = useState<ClientForm>();
  const { isBusy, run } = useBusy();

  const load = useLatestCallback(async (isWanted: () => boolean) => {
    const reply = clientId ? await getCustomerDetail(companyId, clientId) : undefined;
    // The effect's cleanup turns the flag off, so a reply that arrives after unmounting neither
    // raises an alert nor writes state.
    if (!isWanted()) return;
    if (!reply?.success || !reply.data) ToastItAlert(t(reply?.message || 'problem'));
    // After a failed request, or without an id, the form falls back to the data passed in, so the
    // sheet still opens behind the alert.
    const client: ClientForm = reply?.data ?? clientData;
    // The form keeps its picture under `uploadedImageUrl`, so the stored `avatarUrl` is copied
    // there, with an empty string when there is none.
    setFormState({ ...client, uploadedImageUrl: client.avatarUrl ?? '' });
    setOpened(client);
  });
  useEffect(() => {
    let isWanted = true;
    void load(() => isWanted);
    return () => {
      isWanted = false;
    };
  }, [load]);

  const handleUpdateClient = () =>
    run(async (isHere) => {
      if (!companyId || !clientId || !opened) {
        ToastItAlert(t('clientProblem'));
        return;
      }
      try {
        // Fetched again because the record may have changed since the form was filled. If this
        // fails, the throw skips the update and leads to the `catch` below.
        const newest = await getCustomerDetail(companyId, clientId);
        if (!newest?.success || !newest.data) throw new Error(newest?.message || 'Failed to update client');
        const body = toUpdateBody(formState, opened, newest.data);
        // `??` keeps an empty contact list from the body and falls back just when the field is
        // absent, whereas `||` also turns an empty `avatarUrl` into null.
        const clientDetailsObj: CustomerBody = {
          ...body,
          companyId,
          contacts: body.contacts ?? clientData.contacts ?? [],
          avatarUrl: body.avatarUrl || null,
        };
        const reply = await updateClient({ clientId, clientDetailsObj });
        ToastIt(t(reply.message || 'CUSTOMER_UPDATED_SUCCESSFULLY'));
        // The success toast comes before this check, so it appears even when the sheet is gone,
        // while the owner's callbacks are then skipped.
        if (!isHere()) return;
        setSelectedCustomer(clientDetailsObj);
        setIsModalVisible(false);
      } catch (error) {
        // Also catches the error thrown above. The sheet is not closed on this path, so the edits
        // stay for another try.
        toastMutationCatchError(error, ToastItAlert, t, 'clientProblem');
      }
    });

  return (
    <ClientSheet
      onClose={() => setIsModalVisible(false)}
      label={t('EDIT_CLIENT')}
      isLoading={!opened}
      withCategories
      formState={formState}
      updateFormState={updateFormState}
      isSaving={isBusy}
      onSave={() => void handleUpdateClient()}
    />
  );
});
