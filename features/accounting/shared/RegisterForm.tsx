import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useFormState } from '@/core/useFormState';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { registerFields, useSaveRegister, type RegisterBody, type RegisterField } from './registers';

interface RegisterFormProps {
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
  const { isBusy, run } = useBusy();
  const { mutateAsync: save } = useSaveRegister(type);

  const submit = () =>
    run(async (isHere) => {
      try {
        // The form has the fields of this very type.
        const form = { companyId: businessStore.selectedBusinessId, ...formState } as RegisterBody<typeof type>;
        const { message } = await save({ form });
        ToastIt(t(message || 'saved'));
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        return;
      }
      if (isHere()) onSaved();
    });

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
            onPress={() => void submit()}
          />
        )}
      </View>
    </>
  );
}
