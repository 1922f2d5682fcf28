import { useEffect, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { StatusBar, View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { ReloadScope } from '@/ui/buttons/reloads';
import { holdSecondPress } from '@/ui/look/heldPresses';
import { useInsets } from '@/ui/look/useInsets';

/** A full screen inside the safe area, under a status bar with dark signs on the brand's green. */
export const ScreenFrame = observer(function ScreenFrame({
  children,
  style,
}: {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}) {
  const { NEWCOLORS } = preferencesStore;
  const { top, bottom } = useInsets();
  // Not every page is a route of its own, and some are loaded late.
  useEffect(holdSecondPress, []);
  return (
    <View style={{ flex: 1, backgroundColor: NEWCOLORS.major }}>
      <StatusBar barStyle="dark-content" />
      {/* Android draws the app under a transparent status bar and takes no colour for it. */}
      <View style={{ height: top, backgroundColor: NEWCOLORS.landingGreen }} />
      <View style={[{ flex: 1, paddingBottom: bottom }, style]}>
        <ReloadScope>{children}</ReloadScope>
      </View>
    </View>
  );
});
