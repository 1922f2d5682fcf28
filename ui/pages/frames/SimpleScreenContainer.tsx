/*
 * Scrolls the header and the children together in one keyboard-aware view inside a ScreenFrame.
 */
import type { ReactNode } from 'react';
import { Dimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { KeyboardAwareScrollView } from '@/core/platform/window/keyboard';
import { HeaderNoTab, type HeaderProps } from './HeaderNoTab';
import { ScreenFrame } from './ScreenFrame';

/**
 * noBack alone brings no header: that takes both navigation and a title.
 */
interface SimpleScreenContainerProps extends Pick<HeaderProps, 'navigation' | 'title' | 'noBack'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * Measured once, when the module loads, so a later change of the window doesn't reach it. A window
 * 800 high gives 700.
 */
const LEAST_HEIGHT = Dimensions.get('window').height - 100;

/** A frame whose header scrolls away with the content. */
export function SimpleScreenContainer({ children, style, ...header }: SimpleScreenContainerProps) {
  return (
    <ScreenFrame>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        bottomOffset={16}
        contentContainerStyle={{ minHeight: LEAST_HEIGHT }}
      >
        {header.navigation && header.title ? <HeaderNoTab {...header} /> : null}
        <View style={[{ flexGrow: 1 }, style]}>{children}</View>
      </KeyboardAwareScrollView>
    </ScreenFrame>
  );
}
