import { useRef } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CustomerType } from '@/api/customers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ClientForm } from '@/features/customers/shared/clientQueries';
import { SelectField } from '@/ui/choices/SelectField';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { categoryOfColleague } from './categories';
import type { FormPartProps } from './formSection';

const types: CustomerType[] = ['INDIVIDUAL', 'BUSINESS'];

interface ClientTypeAndNameSectionProps extends FormPartProps {
  /** Also lets the type be changed. */
  isEditMode: boolean;
}

/** Who the person is: what nobody can be saved without, and the mobile number. */
export const ClientTypeAndNameSection = observer(function ClientTypeAndNameSection({
  formState,
  updateFormState,
  isEditMode,
}: ClientTypeAndNameSectionProps) {
  const { t } = useTranslation();
  const { type = 'INDIVIDUAL', isEmployee = false, customerDisplayName, mobile } = formState;
  const { salutation, customerCategory, employeeTitle } = formState;
  // Keeps the fields of the other choice, in case the user returns to it.
  const ofOtherType = useRef<Partial<ClientForm>>({});
  const ofColleague = useRef<Partial<ClientForm>>({});
  const chooseType = (choice: CustomerType) => {
    if (choice === type) return;
    updateFormState({
      type: choice,
      customerDisplayName: '',
      ...(choice === 'BUSINESS' && { salutation: '' }),
      ...ofOtherType.current,
    });
    ofOtherType.current = { customerDisplayName, salutation };
  };
  const switchEmployee = (isOn: boolean) => {
    if (isOn) {
      const category = categoryOfColleague(customerCategory);
      updateFormState({ isEmployee: true, customerCategory: category, ...ofColleague.current });
    } else {
      ofColleague.current = { customerCategory, employeeTitle };
      updateFormState({ isEmployee: false, customerCategory: 'CUSTOMER', employeeTitle: '' });
    }
  };
  return (
    <View>
      {isEditMode ? (
        <SelectField
          selectorTitle={t('PEOPLE_TYPE')}
          items={types}
          defaultValueByIndex={type === 'INDIVIDUAL' ? 0 : 1}
          handleSelect={(_, index) => chooseType(types[index])}
        />
      ) : null}
      <SwitchRow
        title={t('INTERNAL_CONTACTS')}
        value={isEmployee}
        valueText={isEmployee ? t('YES') : t('NO')}
        helperText={t('PERSON_NAME_DESCRIPTION')}
        onValueChange={switchEmployee}
      />
      <FloatingLabelInput
        required
        placeholder={type === 'INDIVIDUAL' ? t('FULL_NAME') : t('BUSINESS_NAME')}
        value={customerDisplayName}
        onChangeText={(text) => updateFormState({ customerDisplayName: text })}
      />
      <FloatingLabelInput
        placeholder={t('mobileNumber')}
        keyboardType="phone-pad"
        value={mobile}
        onChangeText={(text) => updateFormState({ mobile: text })}
      />
      <View style={{ height: 1, marginVertical: 24, backgroundColor: preferencesStore.NEWCOLORS.border }} />
    </View>
  );
});
