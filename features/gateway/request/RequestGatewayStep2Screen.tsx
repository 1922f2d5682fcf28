import { useTranslation } from '@/core/translations/LanguageProvider';
import { isTypedDate } from '@/ui/dates/DateInput';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { CityFields, GuildFields } from './fields/CodeFields';
import { isRental, PropertyFields } from './fields/PropertyFields';
import { RequestDate } from './fields/RequestDate';
import { readLandline } from './fields/requestNumbers';
import { RequestStepLayout } from './RequestStepLayout';
import { useRequestStep } from './draft/useRequestStep';

/** The shop that takes the money. */
export function RequestGatewayStep2Screen() {
  const { t } = useTranslation();
  const { copy, change, field, isFilled, goOn, work } = useRequestStep('storeInfo');
  const isComplete =
    isFilled(
      'title',
      'licenseNumber',
      'businessClass',
      'propertyType',
      'postalCode',
      'phoneNumber',
      'address',
      'email',
      'cityCode',
      'supplementaryCode',
      'workField',
      'products',
    ) &&
    isTypedDate(copy.licenseExpireDate) &&
    (!isRental(copy) || !copy.rentExpirationDate || isTypedDate(copy.rentExpirationDate));
  return (
    <RequestStepLayout
      work={work}
      heading={t('ENTER_STORE_INFO')}
      step={2}
      isNextOff={!isComplete}
      onNext={() => goOn('RequestGatewayStep3Screen')}
    >
      <FloatingLabelInput {...field('title', 'STORE_TITLE')} />
      <FloatingLabelInput {...field('licenseNumber', 'STORE_LICENSE_NUMBER')} enDigits />
      <RequestDate
        title="LICENSE_EXPIRATION_DATE"
        value={copy.licenseExpireDate}
        onChange={(licenseExpireDate) => change({ licenseExpireDate })}
      />
      <FloatingLabelInput {...field('businessClass', 'STORE_BUSINESS_CLASS')} />
      <GuildFields onChange={(supplementaryCode) => change({ supplementaryCode })} />
      <FloatingLabelInput {...field('workField', 'WORK_FIELD')} />
      <FloatingLabelInput {...field('products', 'ITEMS')} />
      <CityFields onChange={(cityCode) => change({ cityCode })} />
      <FloatingLabelInput {...field('cityZone', 'CITY_ZONE')} required={false} />
      <PropertyFields {...copy} onChange={change} />
      <FloatingLabelInput {...field('postalCode', 'STORE_POSTAL_CODE')} keyboardType="numeric" />
      <FloatingLabelInput
        {...field('phoneNumber', 'STORE_PHONE_NUMBER_NO_CODE', readLandline)}
        keyboardType="phone-pad"
      />
      <FloatingLabelInput {...field('address', 'STORE_ADDRESS')} />
      <FloatingLabelInput
        {...field('email', 'EMAIL_TO_SEND_GATEWAY_INFORMATION')}
        keyboardType="email-address"
        autoCapitalize="none"
      />
    </RequestStepLayout>
  );
}
