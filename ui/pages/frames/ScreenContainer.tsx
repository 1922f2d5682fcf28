import { useState, type ReactNode, type Ref } from 'react';
import { observer } from 'mobx-react-lite';
import {
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { KeyboardStickyView } from '@/core/platform/window/keyboard';
import { RefreshControl } from '@/ui/lists/RefreshControl';
import { useRefresh } from '@/ui/lists/useRefresh';
import { useInsets } from '@/ui/look/useInsets';
import { FormCover } from './FormCover';
import { HeaderNoTab, type HeaderProps } from './HeaderNoTab';
import { ScreenFrame } from './ScreenFrame';
import { ScrollingBody } from './ScrollingBody';
import { useKeyboardVisible } from '@/ui/pages/useKeyboardVisible';

interface ScreenContainerProps extends HeaderProps {
  children?: ReactNode;
  /** The look of the inset view that holds the children. */
  style?: StyleProp<ViewStyle>;
  /** The children scroll by themselves: they get the whole body, without scroll view and inset. */
  hasFlatlist?: boolean;
  /** The body does not scroll. */
  isScroll?: boolean;
  /** A form that closes once it is saved takes no input meanwhile, as that would get lost. */
  isHeld?: boolean;
  /** Pull to refresh. */
  hasPTR?: boolean;
  handleRefresh?: () => unknown;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  /** Floats over the body, and steps aside for the keyboard. */
  fabButton?: ReactNode;
  /** Stays below the body and steps aside for the keyboard. */
  footer?: ReactNode;
  showFooterWithKeyboard?: boolean;
  /** Reaches the scroll view of a body that scrolls. */
  ref?: Ref<ScrollView>;
}

/** The standard frame of a screen: header, a body that keeps the focused field in view, and a footer. */
export const ScreenContainer = observer(function ScreenContainer({
  children,
  style,
  hasFlatlist,
  isScroll,
  isHeld,
  hasPTR,
  handleRefresh,
  onScroll,
  fabButton,
  footer,
  showFooterWithKeyboard,
  ref,
  ...header
}: ScreenContainerProps) {
  const isKeyboardVisible = useKeyboardVisible();
  const { bottom } = useInsets();
  const refresh = useRefresh(handleRefresh);
  const [footerHeight, setFooterHeight] = useState(0);
  const inset = <View style={[{ flexGrow: 1, padding: 16 }, style]}>{children}</View>;

  let body = inset;
  if (hasFlatlist) body = <>{children}</>;
  else if (!isScroll)
    body = (
      <ScrollingBody
        ref={ref}
        bottomOffset={16 + (showFooterWithKeyboard ? footerHeight : 0)}
        onScroll={onScroll}
        refreshControl={hasPTR ? <RefreshControl {...refresh} /> : undefined}
      >
        {inset}
      </ScrollingBody>
    );

  return (
    <ScreenFrame>
      {header.navigation && header.title ? <HeaderNoTab {...header} /> : null}
      <View style={{ flex: 1 }}>
        {body}
        {isKeyboardVisible ? null : fabButton}
        {isHeld ? <FormCover /> : null}
      </View>
      {footer && showFooterWithKeyboard ? (
        <KeyboardStickyView
          // The keyboard's height includes the system's bar below the frame.
          offset={{ opened: bottom }}
          onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
        >
          {footer}
        </KeyboardStickyView>
      ) : null}
      {footer && !showFooterWithKeyboard && !isKeyboardVisible ? footer : null}
    </ScreenFrame>
  );
});
