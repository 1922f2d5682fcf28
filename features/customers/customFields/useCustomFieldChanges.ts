import type { CustomField } from '@/api/customers';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { useCreateCustomField, useDeleteCustomField } from '@/features/customers/shared/customFieldQueries';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

/** Tells the user what came of a change, and the caller whether it was made. */
async function tell(
  { run }: ReturnType<typeof useBusy>,
  change: () => Promise<ApiEnvelope | undefined>,
  isSeen = false,
) {
  let isDone = false;
  await run(async () => {
    const reply = await change();
    isDone = Boolean(reply?.success);
    if (!isDone) ToastItAlert(t(reply?.message || 'problem'));
    else if (!isSeen) ToastIt(t(reply?.message || 'SUCCESS'));
  });
  return isDone;
}

/** Adds fields to the business's people and deletes them. */
export function useCustomFieldChanges() {
  const { mutateAsync: create } = useCreateCustomField(businessStore.selectedBusinessId);
  const { mutateAsync: remove } = useDeleteCustomField(businessStore.selectedBusinessId);
  const [creation, deletion] = [useBusy(), useBusy()];
  return {
    isCreating: creation.isBusy,
    isDeleting: deletion.isBusy,
    createField: (field: Pick<CustomField, 'name' | 'type'>) => tell(creation, () => create(field)),
    /** `isSeen`: the user sees that it is gone, and needs no message. */
    deleteField: (fieldId: string, isSeen = false) => tell(deletion, () => remove(fieldId), isSeen),
  };
}
