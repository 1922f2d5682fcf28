import { useState } from 'react';
import { businessStore } from '@/core/stores/business';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useFormState } from '@/core/useFormState';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { registerFields, type RegisterBody, type RegisterField, type RegisterRecord } from './registers';
import { useRegisterForm } from './useRegisterForm';

export type WrittenRegister = keyof typeof registerFields;

interface TextFormOptions {
  /** The record to change; a new one without it. */
  opened?: RegisterRecord<WrittenRegister>;
  /** What a new one begins with. */
  known?: Record<string, string>;
  /** Reads further fields of the record when it is saved. */
  readMore?: () => Promise<{ companyFinancialYearId: string }>;
}

/**
 * A bank account, cash box or petty cash of the selected business as it is being written. `onSaved` is not called for a
 * user who has left the form.
 */
export function useRegisterTextForm(
  type: WrittenRegister,
  onSaved: () => void,
  { opened, known, readMore }: TextFormOptions = {},
) {
  const fields: readonly RegisterField[] = registerFields[type];
  const [start] = useState<Record<string, string>>(() => ({
    companyId: businessStore.selectedBusinessId,
    ...Object.fromEntries(fields.map(({ name }) => [name, ''])),
    ...known,
    ...(opened as object | undefined),
  }));
  const { formState, updateFormState } = useFormState(start);
  const { isBusy, submit } = useRegisterForm(type, onSaved);
  return {
    fields,
    formState,
    updateFormState,
    isComplete: fields.every(({ name, required }) => !required || formState[name]),
    isBusy,
    // The cast is safe, as the form has exactly this type's fields. Empty fields that the record lacked don't count as
    // changes.
    save: () =>
      void submit(
        {
          form: formState as unknown as RegisterBody<typeof type>,
          opened: opened && (start as unknown as typeof opened),
        },
        readMore,
      ),
  };
}

interface RegisterFieldsProps {
  form: ReturnType<typeof useRegisterTextForm>;
  /** Fields that are called something else here. */
  labels?: Record<string, TextKey>;
}

export function RegisterFields({ form: { fields, formState, updateFormState }, labels }: RegisterFieldsProps) {
  const { t } = useTranslation();
  return fields.map(({ name, label, helper, ...field }) => (
    <FloatingLabelInput
      key={name}
      {...field}
      placeholder={t(labels?.[name] ?? label)}
      helperText={helper && t(helper)}
      value={formState[name]}
      onChangeText={(text) => updateFormState({ [name]: text })}
    />
  ));
}
