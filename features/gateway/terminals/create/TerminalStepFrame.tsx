import type { ComponentProps } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

export interface TerminalStepProps {
  /** For a terminal on the partner bank's gateway, not for one that the business has already. */
  isShared?: boolean;
}

type Frame = Omit<ComponentProps<typeof StepFrame>, 'title' | 'steps' | 'onBack' | 'onCancel'>;

/** One of the four steps to a terminal, which can be left for the gateway at any time. */
export function TerminalStepFrame({ isShared, ...frame }: TerminalStepProps & Frame) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  return (
    <StepFrame
      {...frame}
      title={t(isShared ? 'REQUEST_SHARED_GATEWAY' : 'CONNECT_NEW_GATEWAY')}
      steps={4}
      onBack={frame.step === 1 ? undefined : () => navigation.goBack()}
      onCancel={() => navigation.navigate('Tabs', { screen: 'PeloraPayDashboardScreen' })}
    />
  );
}
