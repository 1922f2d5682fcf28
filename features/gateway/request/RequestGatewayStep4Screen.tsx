import { useTranslation } from '@/core/translations/LanguageProvider';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { RequestStepLayout } from './RequestStepLayout';
import { useRequestStep } from './draft/useRequestStep';

const TRACKING_ID_LENGTH = 10;

/** How the tax office knows the business. */
export function RequestGatewayStep4Screen() {
  const { t } = useTranslation();
  const { copy, field, isFilled, goOn, work } = useRequestStep('taxInfo');
  const isComplete = isFilled('taxEconomicId') && copy.taxTrackingId?.length === TRACKING_ID_LENGTH;
  return (
    <RequestStepLayout
      work={work}
      heading={t('ENTER_TAX_INFO')}
      step={4}
      isNextOff={!isComplete}
      onNext={() => goOn('RequestGatewayStep5Screen')}
    >
      <FloatingLabelInput {...field('taxTrackingId', 'TAX_TRACKING_ID')} enDigits />
      <FloatingLabelInput {...field('taxEconomicId', 'TAX_ECONOMIC_ID')} enDigits />
    </RequestStepLayout>
  );
}
