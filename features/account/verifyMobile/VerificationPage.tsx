import type { ReactNode } from 'react';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';

interface VerificationPageProps {
  /** Already translated. */
  title: string;
  children: ReactNode;
  footer: ReactNode;
}

/** A step of the mobile verification inside the app: no way back in its header, and its buttons always at hand. */
export function VerificationPage({ title, children, footer }: VerificationPageProps) {
  return (
    <ScreenContainer
      navigation={useNavigation<AppNavigation>()}
      title={title}
      noBack
      showFooterWithKeyboard
      style={{ gap: 16 }}
      footer={<View style={{ paddingHorizontal: 16, paddingVertical: 12 }}>{footer}</View>}
    >
      {children}
    </ScreenContainer>
  );
}
