import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CustomerType } from '@/api/customers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { categoryOfColleague, internalCategories } from '@/features/customers/form/categories';
import { EmailField } from '@/features/customers/form/EmailField';
import type { FormPartProps } from '@/features/customers/form/formSection';
import { emptyAddress } from '@/features/customers/form/toCustomerBody';
import { TitledCard } from '@/ui/cards/TitledCard';
import { SelectField } from '@/ui/choices/SelectField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { RetryRow } from '@/ui/lists/RetryRow';
import { Loading } from '@/ui/waiting/Loading';
import { GroupBox } from './GroupBox';

const kinds = ['EXTERNAL_CONTACTS', 'INTERNAL_CONTACTS'];
const salutations = ['MR', 'MS', 'DR'];

interface ContactInformationCardProps extends FormPartProps {
  types: readonly string[];
  categories?: readonly string[];
  isLoadingTypes: boolean;
  /** Loads the types again, where that has failed. */
  onRetryTypes?: () => void;
}

/** Who the person is and how to get in touch. */
export const ContactInformationCard = observer(function ContactInformationCard({
  formState,
  updateFormState,
  types,
  categories = internalCategories,
  isLoadingTypes,
  onRetryTypes,
}: ContactInformationCardProps) {
  const { t } = useTranslation();
  const { type, isEmployee, customerCategory, salutation, billingAddress } = formState;
  const field = (
    name: 'customerDisplayName' | 'firstName' | 'lastName' | 'companyName' | 'email' | 'phone' | 'mobile',
  ) => ({
    value: formState[name],
    onChangeText: (text: string) => updateFormState({ [name]: text }),
  });
  return (
    <TitledCard cardTitle={t('CONTACT_INFORMATION')} icon={<SvgIcon name="clients" size={20} color="white" />}>
      <SelectField
        selectorTitle={t('ADD_CONTACT_TO')}
        items={kinds}
        defaultValueByIndex={isEmployee ? 1 : 0}
        handleSelect={(_, index) => updateFormState({ isEmployee: index === 1 })}
      />
      {isLoadingTypes ? <Loading height={64} /> : null}
      {onRetryTypes ? <RetryRow text={t('problem')} onRetry={onRetryTypes} /> : null}
      {!isLoadingTypes && types.length > 0 ? (
        <SelectField
          selectorTitle={t('type')}
          items={types}
          defaultValueByIndex={types.indexOf(type ?? '')}
          handleSelect={(code) => updateFormState({ type: code as CustomerType })}
        />
      ) : null}
      {isEmployee ? (
        <SelectField
          selectorTitle={t('category')}
          items={categories}
          defaultValueByIndex={categories.indexOf(categoryOfColleague(customerCategory))}
          handleSelect={(code) => updateFormState({ customerCategory: code })}
        />
      ) : null}
      <FloatingLabelInput required placeholder={t('displayName')} {...field('customerDisplayName')} />
      {type === 'BUSINESS' ? (
        <FloatingLabelInput placeholder={t('organization')} {...field('companyName')} />
      ) : (
        <>
          <View style={{ flexDirection: 'row', gap: 8 }}>
            <SelectField
              selectorTitle={t('salutation')}
              items={salutations}
              defaultValueByIndex={salutations.indexOf(salutation ?? '')}
              handleSelect={(code) => updateFormState({ salutation: code })}
              onClear={() => updateFormState({ salutation: '' })}
              containerStyle={{ width: undefined, flex: 1 }}
            />
            <FloatingLabelInput widthPercentage={55} placeholder={t('firstName')} {...field('firstName')} />
          </View>
          <FloatingLabelInput placeholder={t('lastName')} {...field('lastName')} />
        </>
      )}
      <EmailField {...field('email')} />
      <FloatingLabelInput placeholder={t('phoneNumber')} keyboardType="phone-pad" {...field('phone')} />
      <FloatingLabelInput placeholder={t('mobileNumber')} keyboardType="phone-pad" {...field('mobile')} />
      {isEmployee ? (
        <FloatingLabelInput
          placeholder={t('address')}
          value={billingAddress?.street1}
          onChangeText={(text) =>
            updateFormState({ billingAddress: { ...emptyAddress, ...billingAddress, street1: text } })
          }
        />
      ) : (
        <GroupBox formState={formState} updateFormState={updateFormState} />
      )}
    </TitledCard>
  );
});
