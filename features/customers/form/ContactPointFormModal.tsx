import type { CustomerContact } from '@/api/customers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useFormState } from '@/core/useFormState';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SelectField } from '@/ui/choices/SelectField';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import { salutations } from './categories';
import { isContactPersonValid } from './contactRules';
import { EmailField } from './EmailField';

interface ContactPointFormModalProps {
  onModalClose: () => void;
  onSave: (contact: CustomerContact) => void;
}

const emptyContact: CustomerContact = {
  salutation: 'RATHER_NOT_SAY',
  firstName: '',
  lastName: '',
  email: '',
  workPhone: '',
  mobile: '',
  designation: '',
  department: '',
};

/** Asks for a person to talk to in a company. */
export const ContactPointFormModal = whileOpen(function ContactPointFormModal({
  onModalClose,
  onSave,
}: ContactPointFormModalProps) {
  const { t } = useTranslation();
  const { formState: contact, updateFormState } = useFormState(emptyContact);
  const field = (name: keyof CustomerContact) => ({
    value: contact[name],
    onChangeText: (text: string) => updateFormState({ [name]: text }),
  });
  const { salutation } = contact;
  const add = () => {
    onSave({ ...contact, salutation: salutation === 'RATHER_NOT_SAY' ? '' : salutation });
    onModalClose();
  };
  return (
    <ModalPage
      onClose={onModalClose}
      title={t('ADD_CONTACT_POINT')}
      footer={<PrimaryButton title={t('ADD')} deactive={!isContactPersonValid(contact)} onPress={add} />}
    >
      <FloatingLabelInput required placeholder={t('firstName')} {...field('firstName')} />
      <FloatingLabelInput required placeholder={t('lastName')} {...field('lastName')} />
      <SelectField
        selectorTitle={t('GENDER')}
        items={salutations}
        defaultValueByIndex={salutations.indexOf(salutation || 'RATHER_NOT_SAY')}
        handleSelect={(choice) => updateFormState({ salutation: choice })}
      />
      <FloatingLabelInput placeholder={t('phoneNumber')} keyboardType="phone-pad" {...field('workPhone')} />
      <FloatingLabelInput placeholder={t('mobileNumber')} keyboardType="phone-pad" {...field('mobile')} />
      <EmailField {...field('email')} />
      <FloatingLabelInput placeholder={t('designation')} {...field('designation')} />
      <FloatingLabelInput placeholder={t('department')} {...field('department')} />
    </ModalPage>
  );
});
