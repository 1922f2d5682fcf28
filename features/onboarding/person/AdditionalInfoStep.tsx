/*
 * Collects the remaining personal details in one form, shows the names and number already known as
 * plain rows, and sends everything in one request. Typed text goes through the rules of
 * additionalForm: read cleans it, isWrong decides on the error mark, and isComplete opens the
 * button. The form and the error marks are separate states, so a field can be unfinished, and hold
 * the button back, without being marked. onComplete gets the details only after the server has
 * accepted them.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { submitPersonalInfo } from '@/api/onboarding';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { AdditionalInfo, ApplicantName } from '@/features/onboarding/onboardingRoutes';
import { PlaceFields } from '@/features/onboarding/shared/PlaceFields';
import type { FormMemory, StepProps } from '@/features/onboarding/stepProps';
import { StepPage } from '@/features/onboarding/StepPage';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { GreyRow } from '@/ui/cards/GreyRow';
import { CheckRow } from '@/ui/choices/CheckRow';
import { SelectField } from '@/ui/choices/SelectField';
import { DateInput } from '@/ui/dates/DateInput';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { leftToRightText } from '@/ui/look/leftToRight';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import {
  emptyForm,
  isComplete,
  isWrong,
  rules,
  validateAge,
  type AdditionalForm,
  type TextField,
} from './additionalForm';

/**
 * The order matters, as SelectField reports an index that is looked up here: index 1 stores
 * MARRIED. With nothing chosen yet, findIndex gives -1.
 */
const maritalStates = ['SINGLE', 'MARRIED'] as const;

/**
 * Without personalInfo the names and the national code fall back to empty strings, which are then
 * both shown and sent.
 */
interface AdditionalInfoStepProps extends StepProps<AdditionalInfo> {
  personalInfo?: ApplicantName;
  /** "+98" and ten digits. */
  mobile: string;
  /**
   * Read on the first drawing only; later changes of this prop don't reach the form.
   */
  initialValues?: AdditionalForm;
  formRef?: FormMemory<AdditionalForm>;
}

/** All else that the bank wants to know of a person. With it the names and the number are sent. */
export function AdditionalInfoStep({
  requestId,
  personalInfo = { firstName: '', lastName: '', nationalCode: '' },
  mobile,
  initialValues,
  formRef,
  onComplete,
  onGoBack,
}: AdditionalInfoStepProps) {
  const { t } = useTranslation();
  const [form, setForm] = useState(initialValues ?? emptyForm);
  const [wrong, setWrong] = useState<Partial<Record<TextField, boolean>>>({});
  const sending = useBusy();
  // Copies the form out after each change, so that whoever owns the ref still has the latest
  // values once this step is gone.
  useEffect(() => {
    if (formRef) formRef.current = form;
  }, [form, formRef]);
  const { info, hasAcceptedVerification } = form;
  const { firstName, lastName, nationalCode } = personalInfo;

  // Merges into the newest state and not into the form of this drawing, so two changes in one
  // event don't undo each other.
  const change = (changes: Partial<AdditionalInfo>) =>
    setForm((now) => ({ ...now, info: { ...now.info, ...changes } }));
  const judge = (field: TextField, text: string, isBeingTyped?: boolean) =>
    setWrong((now) => ({ ...now, [field]: isWrong(field, text, isBeingTyped) }));
  // Joins a text field to its value, error mark and rule. Birth date, marital status, province and
  // city aren't a TextField and call change themselves.
  const fieldProps = (field: TextField, label: TextKey) => ({
    placeholder: t(label),
    required: true,
    value: info[field],
    hasError: wrong[field],
    errorText: t(rules[field].error),
    // The phone rule turns "021-8877 6655" into "02188776655". Email and address have no read and
    // keep the text as typed.
    onChangeText: (typed: string) => {
      const { read } = rules[field];
      const text = read ? read(typed) : typed;
      // Undefined means that the typing is refused, such as a twelfth digit in the phone number,
      // and the former value stays. An empty string must get through, or the field couldn't be
      // cleared.
      if (text === undefined) return;
      change({ [field]: text });
      // Judges the new text directly, because info still holds the old one until the next drawing.
      judge(field, text, true);
    },
    // Leaving the field ends the patience for short numbers: "021" is no error while being typed
    // but becomes one here. An empty field isn't marked, though it keeps the button inactive.
    onBlur: () => judge(field, info[field]),
  });

  const handleNext = () =>
    sending.run(async () => {
      const reply = await submitPersonalInfo(requestId, {
        firstName,
        lastName,
        nationalCode,
        birthDate: info.birthDate,
        phoneNumber: info.phoneNumber,
        mobileNumber: mobile,
        firstNameEn: info.firstNameEn,
        lastNameEn: info.lastNameEn,
        fatherNameEn: info.fatherNameEn,
        maritalStatus: info.maritalStatus,
        email: info.email,
        province: info.province,
        city: info.city,
        address: info.address,
        postalCode: info.postalCode,
      });
      // Passes on the info of the drawing in which the button was pressed, the same values that
      // were sent. A missing reply, or one without a message, falls back to the general text
      // 'problem'.
      if (reply?.success) onComplete(info);
      else ToastItAlert(t(reply?.message || 'problem'));
    });

  return (
    <StepPage
      title={t('USER_ADDITIONAL_INFO')}
      onGoBack={onGoBack}
      isBusy={sending.isBusy}
      footer={
        <PrimaryButton
          title={t('NEXT')}
          deactive={!isComplete(form)}
          isLoading={sending.isBusy}
          onPress={() => void handleNext()}
        />
      }
    >
      <View style={{ gap: 8 }}>
        <GreyRow title={t('FIRST_NAME')} value={firstName} />
        <GreyRow title={t('LAST_NAME')} value={lastName} />
        <GreyRow title={t('NATIONAL_CODE')} value={leftToRightText(nationalCode)} />
        <GreyRow title={t('MOBILE_NUMBER')} value={leftToRightText(mobile)} />
      </View>
      <View>
        <FloatingLabelInput {...fieldProps('firstNameEn', 'FIRST_NAME_EN')} />
        <FloatingLabelInput {...fieldProps('lastNameEn', 'LAST_NAME_EN')} />
        <FloatingLabelInput {...fieldProps('fatherNameEn', 'FATHER_NAME_EN')} />
        <DateInput
          title={t('BIRTH_DATE')}
          containerStyle={{ marginTop: 16 }}
          value={info.birthDate}
          onDateChange={(birthDate) => change({ birthDate })}
          customValidator={(date) => ({ error: t(validateAge(date).error) })}
        />
        <FloatingLabelInput
          {...fieldProps('phoneNumber', 'FIXED_LINE_NUMBER_WITH_CITY_CODE')}
          helperText={t('FIXED_LINE_NUMBER_WITH_CITY_CODE_HELPER_TEXT')}
          keyboardType="numeric"
        />
        <SelectField
          selectorTitle={t('MARITAL_STATUS')}
          items={maritalStates.map((state) => `STATUS_${state}`)}
          defaultValueByIndex={maritalStates.findIndex((state) => state === info.maritalStatus)}
          handleSelect={(_, index) => change({ maritalStatus: maritalStates[index] })}
        />
        <FloatingLabelInput {...fieldProps('email', 'EMAIL')} keyboardType="email-address" autoCapitalize="none" />
        <PlaceFields province={info.province} city={info.city} onChange={change} />
        <FloatingLabelInput {...fieldProps('address', 'ADDRESS')} />
        <FloatingLabelInput {...fieldProps('postalCode', 'POSTAL_CODE')} keyboardType="numeric" />
      </View>
      <CheckRow
        title={t('OPEN_BANK_ACCOUNT_VERIFICATION_ACCEPT')}
        isChecked={hasAcceptedVerification}
        onPress={() => setForm((now) => ({ ...now, hasAcceptedVerification: !now.hasAcceptedVerification }))}
      />
    </StepPage>
  );
}
