import type { CustomFieldValue } from '@/api/customers';
import type { useCustomFields } from '@/features/customers/shared/customFieldQueries';

/**
 * Leaves out the values of deleted fields. If a value's field isn't in the list, the list is loaded again first: the
 * field may be newer. Where the business has no fields at all, only a new person loses the values: those of a stored one
 * stay as they are.
 */
export const keepKnownValues =
  ({ data: fields = [], refetch }: ReturnType<typeof useCustomFields>) =>
  async (values: CustomFieldValue[] = [], isNew = false): Promise<CustomFieldValue[]> => {
    const known = (among: CustomFieldValue[]) =>
      values.filter(({ fieldId }) => among.some((field) => field.fieldId === fieldId));
    if (known(fields).length === values.length) return values;
    const { data: latest, isSuccess } = await refetch();
    return isSuccess && (isNew || latest.length > 0) ? known(latest) : values;
  };
