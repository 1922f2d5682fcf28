import { observer } from 'mobx-react-lite';
import type { CustomFieldValue } from '@/api/customers';
import { preferencesStore } from '@/core/stores/preferences';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { DateField } from '@/ui/dates/DateField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';

export interface CustomFieldValueProps {
  field: CustomFieldValue;
  handleCustomFieldChange: (fieldId: string, value: CustomFieldValue['value']) => void;
}

/** Asks for the value of a field that the business has added. */
export const CustomFieldValueInput = observer(function CustomFieldValueInput({
  field,
  handleCustomFieldChange,
}: CustomFieldValueProps) {
  const { fieldId, name, type, value } = field;
  const change = (changed: CustomFieldValue['value']) => handleCustomFieldChange(fieldId, changed);
  if (!fieldId) return null;
  switch (type) {
    case 'TEXT':
    case 'LINK':
    case 'NUMBER':
      return (
        <FloatingLabelInput
          placeholder={name}
          keyboardType={type === 'NUMBER' ? 'decimal-pad' : undefined}
          // As text, because the field shows nothing for the number 0.
          value={String(value ?? '')}
          onChangeText={change}
        />
      );
    case 'DATE':
      return <DateField title={name} value={typeof value === 'number' ? value : null} setDatePicked={change} />;
    case 'BOOLEAN':
      return (
        <SwitchRow
          title={name}
          value={value === true}
          onValueChange={change}
          containerStyle={{ backgroundColor: preferencesStore.NEWCOLORS.major }}
        />
      );
    default:
      return null;
  }
});
