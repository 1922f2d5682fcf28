import { useState } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { MerchantAccount } from '@/features/gateway/terminals/terminalRoutes';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { TerminalStepFrame } from './TerminalStepFrame';

/** How the payment service provider knows the business's terminal. Blanks are sent as they were typed. */
export function MerchantStep({ onNext }: { onNext: (account: MerchantAccount) => void }) {
  const { t } = useTranslation();
  const [merchantCode, setMerchantCode] = useState('');
  const [merchantSecret, setMerchantSecret] = useState('');
  const plain = { autoCapitalize: 'none', autoComplete: 'off', autoCorrect: false } as const;
  return (
    <TerminalStepFrame
      heading={t('ENTER_CORPORATION_PIN')}
      description={t('ENTER_CORPORATION_PIN_DESCRIPTION')}
      step={1}
      isNextOff={!merchantCode || !merchantSecret}
      onNext={() => onNext({ merchantCode, merchantSecret })}
    >
      <FloatingLabelInput
        {...plain}
        placeholder={t('TERMINAL_ID')}
        required
        enDigits
        value={merchantCode}
        onChangeText={setMerchantCode}
      />
      <FloatingLabelInput
        {...plain}
        placeholder={t('CORPORATION_PIN')}
        required
        secureTextEntry
        value={merchantSecret}
        onChangeText={setMerchantSecret}
      />
    </TerminalStepFrame>
  );
}
