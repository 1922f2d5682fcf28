import type { ReactNode } from 'react';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';

interface StepPageProps {
  title: string;
  /** What the step asks for. */
  subtitle?: string;
  onGoBack: () => void;
  /** What was put in is being sent. */
  isBusy?: boolean;
  /** Its buttons, side by side. */
  footer?: ReactNode;
  children: ReactNode;
}

/** The page of a step, in the wizard and on a screen of its own alike. */
export function StepPage({ title, subtitle, onGoBack, isBusy, footer, children }: StepPageProps) {
  const navigation = useNavigation<AppNavigation>();
  return (
    <ScreenContainer
      navigation={navigation}
      title={title}
      backBtnNavigation={onGoBack}
      isHeld={isBusy}
      footer={footer && <View style={{ flexDirection: 'row', gap: 16, padding: 16 }}>{footer}</View>}
      style={{ gap: 16 }}
    >
      {subtitle ? <AppText style={{ fontSize: 14, textAlign: 'center' }}>{subtitle}</AppText> : null}
      {children}
    </ScreenContainer>
  );
}
