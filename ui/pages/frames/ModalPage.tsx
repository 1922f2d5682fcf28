import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KeyboardAwareScrollView } from '@/core/platform/window/keyboard';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { SafeScreen } from './SafeScreen';

interface ModalPageProps {
  /** The close button and the system's back action. */
  onClose: () => void;
  title: string;
  /** Stands in the place of the bar with the title and the close button. */
  header?: ReactNode;
  /** The children scroll by themselves and get the whole body. */
  hasFlatlist?: boolean;
  footer?: ReactNode;
  /** It fades in where it stands. */
  fades?: boolean;
  children: ReactNode;
}

/** A page that slides up over the screen, for a part of a form or for choosing from a long list. */
export function ModalPage({ onClose, title, header, hasFlatlist, footer, fades, children }: ModalPageProps) {
  return (
    <ModalWindow animationType={fades ? 'fade' : 'slide'} label={title} onClose={onClose}>
      <SafeScreen
        noBack
        title={header ? undefined : title}
        hasSecondBtn
        secondBtnIcon="close-circle"
        secondBtnPress={onClose}
      >
        {header}
        {hasFlatlist ? (
          <View style={{ flex: 1 }}>{children}</View>
        ) : (
          <KeyboardAwareScrollView
            keyboardShouldPersistTaps="handled"
            bottomOffset={16}
            contentContainerStyle={{ flexGrow: 1, padding: 16 }}
          >
            {children}
          </KeyboardAwareScrollView>
        )}
        {footer ? <View style={{ flexDirection: 'row', gap: 16, padding: 16 }}>{footer}</View> : null}
      </SafeScreen>
    </ModalWindow>
  );
}
