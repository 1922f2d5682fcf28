import { useState } from 'react';
import type { PaymentLink } from '@/api/gateway';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { PayerFormData } from '@/features/gateway/links/linkRoutes';
import { LinkStepFrame, type LinkStepFrameProps } from './LinkStepFrame';
import { payerFormRows } from './payerForm';
import { PayerFormRows } from './PayerFormRows';

interface PayerFormStepProps extends Omit<LinkStepFrameProps, 'onNext'> {
  linkData?: PaymentLink;
  onNext: (form: PayerFormData) => void;
}

/** The step that chooses what payers are asked. */
export function PayerFormStep({ linkData, onNext, ...frame }: PayerFormStepProps) {
  const { t } = useTranslation();
  const [requiredData, setRequiredData] = useState(() => payerFormRows(linkData?.requiredData));
  return (
    <LinkStepFrame
      {...frame}
      heading={t('PAYMENT_FORM_DATA')}
      description={t('CONFIGURE_REQUIRED_PAYMENT_FORM_FIELDS')}
      onNext={() => onNext({ requiredData })}
    >
      <PayerFormRows rows={requiredData} setRows={setRequiredData} />
    </LinkStepFrame>
  );
}
