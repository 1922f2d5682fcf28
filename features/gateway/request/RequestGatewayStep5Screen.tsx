import { useTranslation } from '@/core/translations/LanguageProvider';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { LabeledInput } from '@/ui/fields/LabeledInput';
import { localMobile } from './fields/requestNumbers';
import { RequestStepLayout } from './RequestStepLayout';
import { useRequestStep } from './draft/useRequestStep';

/** Whom the bank can ask about the application. */
export function RequestGatewayStep5Screen() {
  const { t } = useTranslation();
  const { field, isFilled, goOn, work } = useRequestStep('contactPersonInfo', (stored) => ({
    ...stored,
    mobileNumber: localMobile(stored.mobileNumber),
  }));
  const isComplete = isFilled(
    'firstName',
    'lastName',
    'nationalId',
    'jobPosition',
    'mobileNumber',
    'phoneNumber',
    'email',
  );
  return (
    <RequestStepLayout
      work={work}
      heading={t('ENTER_CONTACT_PERSON_INFO')}
      step={5}
      isNextOff={!isComplete}
      onNext={() => goOn('RequestGatewayStep6Screen')}
    >
      <FloatingLabelInput {...field('firstName', 'FIRST_NAME')} />
      <FloatingLabelInput {...field('lastName', 'LAST_NAME')} />
      <FloatingLabelInput {...field('nationalId', 'NATIONAL_ID')} keyboardType="numeric" />
      <FloatingLabelInput {...field('jobPosition', 'JOB_POSITION')} />
      <LabeledInput
        {...field('mobileNumber', 'MOBILE_NUMBER')}
        prefix="+98"
        shouldBeLTR
        enDigits
        keyboardType="phone-pad"
        containerStyle={{ marginTop: 8 }}
      />
      <FloatingLabelInput {...field('phoneNumber', 'PHONE_NUMBER_NO_CODE')} keyboardType="phone-pad" />
      <FloatingLabelInput {...field('email', 'EMAIL')} keyboardType="email-address" autoCapitalize="none" />
    </RequestStepLayout>
  );
}
