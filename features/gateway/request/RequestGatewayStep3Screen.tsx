import { useTranslation } from '@/core/translations/LanguageProvider';
import { SelectField } from '@/ui/choices/SelectField';
import { isTypedDate } from '@/ui/dates/DateInput';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { LabeledInput } from '@/ui/fields/LabeledInput';
import { RequestDate } from './fields/RequestDate';
import { RequestStepLayout } from './RequestStepLayout';
import { useRequestStep } from './draft/useRequestStep';

/** The shop's website, and the seal that it has to have. */
export function RequestGatewayStep3Screen() {
  const { t } = useTranslation();
  const { copy, change, field, isFilled, goOn, work } = useRequestStep('ipgInfo', (stored) => ({
    ...stored,
    // The field shows "https://" by itself, while the server stores it with the address.
    website: (stored.website ?? '').replace(/^https:\/\//i, ''),
  }));
  const isComplete =
    isFilled('businessPersianTitle', 'businessEnglishTitle', 'website', 'enamadId', 'enamadRateType') &&
    isTypedDate(copy.enamadIssueDate) &&
    isTypedDate(copy.enamadExpirationDate);
  return (
    <RequestStepLayout
      work={work}
      heading={t('ENTER_WEBSITE_INFO')}
      step={3}
      isNextOff={!isComplete}
      onNext={() => goOn('RequestGatewayStep4Screen')}
    >
      <FloatingLabelInput {...field('businessPersianTitle', 'BUSINESS_PERSIAN_TITLE')} />
      <FloatingLabelInput {...field('businessEnglishTitle', 'BUSINESS_ENGLISH_TITLE')} />
      <LabeledInput
        {...field('website', 'WEBSITE')}
        containerStyle={{ marginTop: 16 }}
        prefix="https://"
        shouldBeLTR
        keyboardType="url"
        autoCapitalize="none"
        autoCorrect={false}
      />
      <FloatingLabelInput {...field('enamadId', 'ENAMAD_ID')} enDigits />
      <SelectField
        selectorTitle={t('ENAMAD_RATE_TYPE')}
        required
        items={['1', '2']}
        defaultValue={String(copy.enamadRateType)}
        handleSelect={(enamadRateType) => change({ enamadRateType })}
      />
      <RequestDate
        title="ENAMAD_ISSUE_DATE"
        value={copy.enamadIssueDate}
        onChange={(enamadIssueDate) => change({ enamadIssueDate })}
      />
      <RequestDate
        title="ENAMAD_EXPIRATION_DATE"
        value={copy.enamadExpirationDate}
        onChange={(enamadExpirationDate) => change({ enamadExpirationDate })}
      />
    </RequestStepLayout>
  );
}
