import type { ComponentProps } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import { LeaveQuestion } from '@/ui/pages/LeaveQuestion';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

interface StepLayoutProps extends Omit<ComponentProps<typeof StepFrame>, 'title' | 'steps' | 'onCancel'> {
  /** Tells what leaving would lose. */
  work?: ComponentProps<typeof LeaveQuestion>;
}

/** One of the eight steps to a gateway of one's own. "Later" leaves what earlier steps saved where it is. */
export function RequestStepLayout({ work, children, ...frame }: StepLayoutProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  return (
    <StepFrame
      cancelTitle={t('LATER')}
      onBack={frame.step === 1 ? undefined : () => navigation.goBack()}
      {...frame}
      title={t('REQUEST_GATEWAY')}
      steps={8}
      onCancel={() => navigation.navigate('Tabs', { screen: 'PeloraPayDashboardScreen' })}
    >
      {children}
      {work ? <LeaveQuestion {...work} /> : null}
    </StepFrame>
  );
}
