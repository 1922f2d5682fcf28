import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { HeaderNoTab, type HeaderProps } from './HeaderNoTab';
import { ScreenFrame } from './ScreenFrame';

interface SafeScreenProps extends HeaderProps {
  children?: ReactNode;
  /** The screen stands in another frame, which has the safe area and the status bar. */
  isInsideSafeArea?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A frame that leaves its body wholly to the children. */
export const SafeScreen = observer(function SafeScreen({
  children,
  isInsideSafeArea,
  style,
  ...header
}: SafeScreenProps) {
  const content = (
    <>
      {header.title && (header.navigation || header.noBack) ? <HeaderNoTab {...header} /> : null}
      <View style={[{ flex: 1 }, style]}>{children}</View>
    </>
  );
  if (!isInsideSafeArea) return <ScreenFrame>{content}</ScreenFrame>;
  return <View style={{ flex: 1, backgroundColor: preferencesStore.NEWCOLORS.major }}>{content}</View>;
});
