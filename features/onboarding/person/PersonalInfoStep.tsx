/*
 * Asks for names, national code and mobile number, and has a first code sent to that number. The
 * form also remembers the last code request, so returning and pressing the button again reuses a
 * code that still counts. A re-edit skips the code altogether. The result reaches the parent
 * through onComplete, with the remaining time in seconds, although sendFirstCode answers in
 * minutes.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { MobileField } from '@/features/account/shared/MobileField';
import type { ApplicantName } from '@/features/onboarding/onboardingRoutes';
import { sendFirstCode } from '@/features/onboarding/phoneCode';
import type { FormMemory, StepProps } from '@/features/onboarding/stepProps';
import { StepPage } from '@/features/onboarding/StepPage';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { useBusy } from '@/ui/waiting/useBusy';
import { emptyPerson, isFilled, timeLeft, type PersonField, type PersonForm } from './personForm';

interface PersonalInfoResult {
  personalInfo: ApplicantName;
  /** "+98" and ten digits. */
  mobile: string;
  /** Seconds for which the code still counts. Without a code there is none. */
  otpDuration?: number;
  /**
   * Milliseconds since the epoch, unlike otpDuration, which is in seconds.
   */
  otpRequestedAt?: number;
}

interface PersonalInfoStepProps extends StepProps<PersonalInfoResult> {
  /** Corrects a rejected request, for which the number needs no code. */
  isReEditMode?: boolean;
  initialValues?: PersonForm;
  /**
   * Receives the whole form, including the last code request, so handing it back as initialValues
   * also restores the knowledge of a running code.
   */
  formRef?: FormMemory<PersonForm>;
}

/** Who asks to become a customer, and the number that a code then goes to. */
export function PersonalInfoStep({
  requestId,
  isReEditMode,
  initialValues,
  formRef,
  onComplete,
  onGoBack,
}: PersonalInfoStepProps) {
  const { t } = useTranslation();
  const [form, setForm] = useState(initialValues ?? emptyPerson);
  const [wrong, setWrong] = useState<Partial<Record<PersonField, boolean>>>({});
  const sending = useBusy();
  useEffect(() => {
    if (formRef) formRef.current = form;
  }, [form, formRef]);
  // Goes by the keys of isFilled and not by those of the form, so the stored code request plays no
  // part.
  const isComplete = (Object.keys(isFilled) as PersonField[]).every((field) => isFilled[field](form[field]));

  // Stores the text and judges it in the same step. A shorter text always clears the mark, so an
  // error set on leaving disappears as soon as the user goes on typing below ten characters.
  const change = (field: PersonField, text: string) => {
    setForm((now) => ({ ...now, [field]: text }));
    // Only checked once it is long enough.
    setWrong((now) => ({ ...now, [field]: text.length >= 10 && !isFilled[field](text) }));
  };
  const fieldProps = (field: PersonField) => ({
    value: form[field],
    hasError: wrong[field],
    // Judges at any length, so a field that is left too early is marked here.
    onBlur: () => setWrong((now) => ({ ...now, [field]: !isFilled[field](form[field]) })),
  });
  // Strips everything but digits, so "12-34" is kept as "1234". Input with more than ten digits is
  // ignored as a whole and not cut off, which leaves the former value in place.
  const changeNationalCode = (text: string) => {
    const digits = text.replace(/\D/g, '');
    if (digits.length <= 10) change('nationalCode', digits);
  };

  const handleContinue = () =>
    sending.run(async () => {
      const { firstName, lastName, nationalCode, lastOtpRequest } = form;
      const personalInfo = { nationalCode, firstName, lastName };
      const mobile = `+98${form.mobile}`;
      // Comes before any look at the codes, so the result has no otpDuration.
      if (isReEditMode) {
        onComplete({ personalInfo, mobile });
        return;
      }
      // The number is compared too, with its prefix, in the same form in which it was stored after
      // sending.
      const left = timeLeft(lastOtpRequest, mobile);
      if (lastOtpRequest && left > 0) {
        // The time of the original request is passed on, as no new code was sent.
        const { otpRequestedAt } = lastOtpRequest;
        // Milliseconds become whole seconds, rounded down so that no more time is promised than is
        // left: 95,700 gives 95.
        onComplete({ personalInfo, mobile, otpDuration: Math.floor(left / 1000), otpRequestedAt });
        return;
      }
      // Takes the digits without "+98". Undefined means that nothing was sent: the step stays open
      // and no request is remembered.
      const duration = await sendFirstCode(requestId, form.mobile);
      if (duration === undefined) return;
      const otpRequestedAt = Date.now();
      const sent = { ...form, lastOtpRequest: { mobile, otpRequestedAt, duration } };
      // Kept in the ref at once, as the step may close before the next drawing.
      if (formRef) formRef.current = sent;
      // Adds only the code request to the newest form, so text changed during the wait isn't
      // overwritten by the older copy.
      setForm((now) => ({ ...now, lastOtpRequest: sent.lastOtpRequest }));
      // Minutes become seconds: 2 gives 120.
      onComplete({ personalInfo, mobile, otpDuration: duration * 60, otpRequestedAt });
    });

  return (
    <StepPage
      title={t('PERSONAL_INFORMATION')}
      subtitle={t('ENTER_PERSONAL_INFORMATION')}
      onGoBack={onGoBack}
      isBusy={sending.isBusy}
      footer={
        <PrimaryButton
          title={t('NEXT')}
          deactive={!isComplete}
          isLoading={sending.isBusy}
          onPress={() => void handleContinue()}
        />
      }
    >
      <View>
        <FloatingLabelInput
          {...fieldProps('firstName')}
          placeholder={t('FIRST_NAME_FA')}
          required
          errorText={t('ENTER_FIRST_NAME')}
          onChangeText={(text) => change('firstName', text)}
        />
        <FloatingLabelInput
          {...fieldProps('lastName')}
          placeholder={t('LAST_NAME_FA')}
          required
          errorText={t('ENTER_LAST_NAME')}
          onChangeText={(text) => change('lastName', text)}
        />
        <FloatingLabelInput
          {...fieldProps('nationalCode')}
          placeholder={t('NATIONAL_CODE')}
          required
          keyboardType="numeric"
          errorText={t('ENTER_VALID_NATIONAL_CODE')}
          onChangeText={changeNationalCode}
        />
        <MobileField
          {...fieldProps('mobile')}
          label={t('mobile')}
          errorText={t('ENTER_VALID_MOBILE_NUMBER')}
          onChange={(digits) => change('mobile', digits)}
          containerStyle={{ marginTop: 16 }}
        />
      </View>
    </StepPage>
  );
}
