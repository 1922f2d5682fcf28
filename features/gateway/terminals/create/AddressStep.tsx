import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { LimitRows } from '@/features/gateway/terminals/LimitRows';
import { useLimitsOf } from '@/features/gateway/terminals/useTerminalLimits';
import { Heading } from '@/ui/text/Heading';
import { isValidSlug, useFreeAddress } from './payAddress';
import { PayAddressField } from './PayAddressField';
import { TerminalStepFrame, type TerminalStepProps } from './TerminalStepFrame';

/** Where customers will pay. Goes on once nobody else has the address. */
export function AddressStep({ isShared, onNext }: TerminalStepProps & { onNext: (identity: string) => void }) {
  const { t } = useTranslation();
  const [identity, setIdentity] = useState('');
  const limits = useLimitsOf(isShared ? 'payment-link' : undefined);
  const { isBusy, handleNext } = useFreeAddress(identity, () => onNext(identity));
  return (
    <TerminalStepFrame
      isShared={isShared}
      heading={t('ENTER_PELORA_PAY_URL')}
      description={t('ENTER_PELORA_PAY_URL_DESCRIPTION')}
      step={2}
      isNextOff={!isValidSlug(identity)}
      isBusy={isBusy}
      onNext={() => void handleNext()}
    >
      <PayAddressField identity={identity} onChange={setIdentity} />
      {limits ? (
        <View style={{ marginTop: 24, gap: 8 }}>
          <Heading>{t('IMPORTANT_DETAILS_ABOUT_PELORA_PAY')}</Heading>
          <LimitRows limits={limits} />
        </View>
      ) : null}
    </TerminalStepFrame>
  );
}
