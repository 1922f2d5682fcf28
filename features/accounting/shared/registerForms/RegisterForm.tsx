import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useFormState } from '@/core/useFormState';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { Loading } from '@/ui/waiting/Loading';
import { registerFields, type RegisterBody, type RegisterField } from '@/features/accounting/shared/registers';
import { useRegisterForm } from './useRegisterForm';

export interface RegisterFormProps {
  type: keyof typeof registerFields;
  /** Closes whatever holds the form. It is not called for a user who has left it. */
  onSaved: () => void;
}

/** A new bank account, cash box or petty cash of the selected business. */
export function RegisterForm({ type, onSaved }: RegisterFormProps) {
  const { t } = useTranslation();
  const fields: readonly RegisterField[] = registerFields[type];
  const { formState, updateFormState } = useFormState<Record<string, string>>(
    Object.fromEntries(fields.map(({ name }) => [name, ''])),
  );
  const { isBusy, submit } = useRegisterForm(type, onSaved);

  const handleCreate = () =>
    // The form has the fields of this very type.
    submit({ form: { companyId: businessStore.selectedBusinessId, ...formState } as RegisterBody<typeof type> });

  return (
    <>
      {fields.map(({ name, label, ...field }) => (
        <FloatingLabelInput
          key={name}
          {...field}
          placeholder={t(label)}
          value={formState[name]}
          onChangeText={(text) => updateFormState({ [name]: text })}
        />
      ))}
      <View style={{ marginTop: 16 }}>
        {isBusy ? (
          <Loading />
        ) : (
          <PrimaryButton
            title={t('create')}
            deactive={fields.some(({ name, required }) => required && !formState[name])}
            onPress={() => void handleCreate()}
          />
        )}
      </View>
    </>
  );
}
