import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { isMobile } from '@/features/account/shared/contact';
import { MobileField } from '@/features/account/shared/MobileField';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { isTypedDate } from '@/ui/dates/DateInput';
import { ReadOnlyRow } from '@/ui/fields/ReadOnlyRow';
import { leftToRightText } from '@/ui/look/leftToRight';
import { isRental, PropertyFields } from './fields/PropertyFields';
import { RequestDate } from './fields/RequestDate';
import { useIpgRequest } from './draft/RequestIPGContext';
import { localMobile, readLandline } from './fields/requestNumbers';
import { RequestStepLayout } from './RequestStepLayout';
import { useRequestStep } from './draft/useRequestStep';

/** Who applies: the person whom the bank knows, or the company. */
export function RequestGatewayStep1Screen() {
  return useIpgRequest().isIndividualRequest ? <PersonStep /> : <CompanyStep />;
}

function PersonStep() {
  const { t } = useTranslation();
  const { copy, change, field, isFilled, goOn, work } = useRequestStep('personalInfo', (stored) => ({
    ...stored,
    mobileNumber: localMobile(stored.mobileNumber),
  }));
  const isComplete =
    isFilled(
      'firstName',
      'lastName',
      'fatherName',
      'nationalCode',
      'birthIssueCity',
      'identityNumber',
      'identitySerialNumber',
      'homeAddress',
      'phoneNumber',
      'postalCode',
    ) &&
    isTypedDate(copy.birthDate) &&
    isMobile(copy.mobileNumber);
  return (
    <RequestStepLayout
      work={work}
      heading={t('ENTER_ACTUAL_INFO')}
      step={1}
      isNextOff={!isComplete}
      onNext={() => goOn('RequestGatewayStep2Screen')}
    >
      <ReadOnlyRow title={t('firstName')} value={copy.firstName} />
      <ReadOnlyRow title={t('lastName')} value={copy.lastName} />
      <ReadOnlyRow title={t('FATHER_NAME')} value={copy.fatherName} />
      <ReadOnlyRow title={t('NATIONAL_CODE')} value={leftToRightText(copy.nationalCode)} />
      <ReadOnlyRow title={t('IDENTITY_NUMBER')} value={leftToRightText(copy.identityNumber)} />
      <RequestDate title="BIRTH_DATE" value={copy.birthDate} onChange={(birthDate) => change({ birthDate })} />
      <FloatingLabelInput {...field('birthIssueCity', 'BIRTH_ISSUE_CITY')} />
      <FloatingLabelInput {...field('identitySerialNumber', 'IDENTITY_SERIAL_NUMBER')} />
      <FloatingLabelInput {...field('homeAddress', 'HOME_ADDRESS')} />
      <FloatingLabelInput {...field('phoneNumber', 'PHONE_NUMBER_NO_CODE', readLandline)} keyboardType="phone-pad" />
      <MobileField
        containerStyle={{ marginTop: 16 }}
        label={t('MOBILE_NUMBER')}
        value={copy.mobileNumber}
        onChange={(mobileNumber) => change({ mobileNumber })}
      />
      <FloatingLabelInput {...field('postalCode', 'postalCode')} keyboardType="numeric" />
    </RequestStepLayout>
  );
}

function CompanyStep() {
  const { t } = useTranslation();
  const { copy, change, field, isFilled, goOn, work } = useRequestStep('businessInfo');
  const isComplete =
    isFilled(
      'title',
      'registrationNumber',
      'class',
      'propertyType',
      'tavelPostalCode',
      'phoneNumber',
      'address',
      'nationalId',
      'economicNumber',
    ) &&
    isTypedDate(copy.registrationDate) &&
    (!isRental(copy) || isTypedDate(copy.rentExpirationDate));
  return (
    <RequestStepLayout
      work={work}
      heading={t('ENTER_LEGAL_INFO')}
      step={1}
      isNextOff={!isComplete}
      onNext={() => goOn('RequestGatewayStep2Screen')}
    >
      <FloatingLabelInput {...field('title', 'TITLE')} />
      <FloatingLabelInput {...field('registrationNumber', 'REGISTRATION_NUMBER')} enDigits />
      <RequestDate
        title="REGISTRATION_DATE"
        value={copy.registrationDate}
        onChange={(registrationDate) => change({ registrationDate })}
      />
      <FloatingLabelInput {...field('class', 'CLASS')} required={false} />
      <PropertyFields {...copy} onChange={change} />
      <FloatingLabelInput {...field('tavelPostalCode', 'postalCode')} keyboardType="numeric" />
      <FloatingLabelInput {...field('phoneNumber', 'PHONE_NUMBER', readLandline)} keyboardType="phone-pad" />
      <FloatingLabelInput {...field('address', 'ADDRESS')} />
      <FloatingLabelInput {...field('nationalId', 'NATIONAL_ID')} enDigits />
      <FloatingLabelInput {...field('economicNumber', 'ECONOMIC_NUMBER')} enDigits />
    </RequestStepLayout>
  );
}
