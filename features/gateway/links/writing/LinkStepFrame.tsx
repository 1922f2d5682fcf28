import type { ComponentProps } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import { LeaveQuestion, leaveUnasked } from '@/ui/pages/LeaveQuestion';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

export interface LinkStepFrameProps extends Omit<ComponentProps<typeof StepFrame>, 'title' | 'onCancel'> {
  isEditing?: boolean;
  /** Something was put in that leaving would drop. Going back a step drops little, and isn't asked about. */
  hasInput?: boolean;
}

/** A step of writing a link, which can be left for the gateway at any time. */
export function LinkStepFrame({ isEditing, hasInput = false, children, ...frame }: LinkStepFrameProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const cancel = () => navigation.navigate('Tabs', { screen: 'PeloraPayDashboardScreen' });
  return (
    <StepFrame
      nextTitle={t('NEXT')}
      // The first step has "cancel" in place of "back".
      {...(frame.step === 1 && frame.steps === 3 && { onBack: () => leaveUnasked(cancel), backTitle: t('cancel') })}
      {...frame}
      title={t(isEditing ? 'EDIT_PAYMENT_LINK' : 'GENERATE_PAYMENT_LINK')}
      onCancel={cancel}
    >
      {children}
      <LeaveQuestion isAsked={hasInput} isHeld={frame.isBusy} />
    </StepFrame>
  );
}
