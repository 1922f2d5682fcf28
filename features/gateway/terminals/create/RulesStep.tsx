import { useState } from 'react';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CheckRow } from '@/ui/choices/CheckRow';
import { InAppWebPage } from '@/ui/pages/frames/InAppWebPage';
import { TerminalStepFrame } from './TerminalStepFrame';

/** What the business agrees to with a shared terminal. */
export function RulesStep({ onNext }: { onNext: () => void }) {
  const { t } = useTranslation();
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <TerminalStepFrame
      isShared
      step={1}
      hasFlatlist
      isNextOff={!hasAgreed}
      onNext={onNext}
      footer={
        <View style={{ paddingHorizontal: 16 }}>
          <CheckRow
            title={t('I_AGREE_WITH_THE_RULES')}
            isChecked={hasAgreed}
            onPress={() => setHasAgreed(!hasAgreed)}
          />
        </View>
      }
    >
      <InAppWebPage url={`${preferencesStore.websiteUrl}/pelora-pay-rules/`} label={t('PELORA_PAY_RULES')} />
    </TerminalStepFrame>
  );
}
