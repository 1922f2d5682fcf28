import { useTranslation } from '@/core/translations/LanguageProvider';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { SelectField } from '@/ui/choices/SelectField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AppText } from '@/ui/text/AppText';
import { salutations } from './categories';
import { EmailField } from './EmailField';
import type { FormSectionProps } from './formSection';

/** The numbers by which offices know the person, and further ways to get in touch. */
export function ClientAdditionalInfoSection({ isExpanded, onToggle, formState, updateFormState }: FormSectionProps) {
  const { t } = useTranslation();
  const { type = 'INDIVIDUAL', salutation, email } = formState;
  const field = (name: 'nationalId' | 'economicId' | 'phone') => ({
    value: formState[name],
    onChangeText: (text: string) => updateFormState({ [name]: text }),
  });
  return (
    <CollapsibleSection title={t('PEOPLE_ADDITIONAL_INFO')} icon="phone" isExpanded={isExpanded} onToggle={onToggle}>
      <AppText>{t('CONTACT_INFO_DESCRIPTION')}</AppText>
      <FloatingLabelInput placeholder={t(`${type}_NATIONAL_ID`)} keyboardType="numeric" {...field('nationalId')} />
      {type === 'BUSINESS' ? (
        <FloatingLabelInput placeholder={t('ECONOMIC_ID')} keyboardType="numeric" {...field('economicId')} />
      ) : (
        <SelectField
          selectorTitle={t('GENDER')}
          items={salutations}
          defaultValueByIndex={salutations.indexOf(salutation || 'RATHER_NOT_SAY')}
          handleSelect={(choice) => updateFormState({ salutation: choice })}
        />
      )}
      <EmailField value={email} onChangeText={(text) => updateFormState({ email: text })} />
      <FloatingLabelInput placeholder={t('phoneNumber')} keyboardType="phone-pad" {...field('phone')} />
    </CollapsibleSection>
  );
}
