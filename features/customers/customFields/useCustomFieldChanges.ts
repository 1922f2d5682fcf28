import type { CustomField } from '@/api/customers';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { useCreateCustomField, useDeleteCustomField } from '@/features/customers/shared/customFields';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';

/** Tells the user what came of a change, and the caller whether it was made. */
async function tell(change: Promise<ApiEnvelope | undefined>): Promise<boolean> {
  const reply = await change.catch(() => undefined);
  if (reply?.success) ToastIt(t(reply.message || 'SUCCESS'));
  else ToastItAlert(t(reply?.message || 'problem'));
  return Boolean(reply?.success);
}

/** Adds fields to the business's people and deletes them. */
export function useCustomFieldChanges() {
  const creation = useCreateCustomField(businessStore.selectedBusinessId);
  const deletion = useDeleteCustomField(businessStore.selectedBusinessId);
  return {
    isCreating: creation.isPending,
    isDeleting: deletion.isPending,
    createField: (field: Pick<CustomField, 'name' | 'type'>) => tell(creation.mutateAsync(field)),
    deleteField: (fieldId: string) => tell(deletion.mutateAsync(fieldId)),
  };
}
