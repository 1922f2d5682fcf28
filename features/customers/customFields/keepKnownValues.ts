import type { CustomFieldValue } from '@/api/customers';
import type { useCustomFields } from '@/features/customers/shared/customFieldQueries';

/**
 * Leaves out the values of fields that have been deleted. A value whose field isn't known may also be newer than the list
 * of fields, which is then loaded again: only that proves that the field is gone.
 */
export const keepKnownValues =
  ({ data: fields = [], refetch }: ReturnType<typeof useCustomFields>) =>
  async (values: CustomFieldValue[]): Promise<CustomFieldValue[]> => {
    const known = (among: CustomFieldValue[]) =>
      values.filter(({ fieldId }) => among.some((field) => field.fieldId === fieldId));
    if (known(fields).length === values.length) return values;
    const { data: latest, isSuccess } = await refetch();
    return isSuccess && latest.length > 0 ? known(latest) : values;
  };
