import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import {
  LayoutAnimation,
  Pressable,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ViewStyle,
} from 'react-native';
import { useLatestCallback } from '@/core/useLatestCallback';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { useInsets } from '@/ui/look/useInsets';
import { AppText } from '@/ui/text/AppText';

/** The room that a list keeps free at its end, so that the button covers none of its rows. */
export const ADD_BUTTON_ROOM = 190;

/** Whether the list under the button has been scrolled. `onScroll` goes into the list. */
export function useCollapse() {
  const [isCollapsed, setIsCollapsed] = useState(false);
  const onScroll = useLatestCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (isCollapsed || nativeEvent.contentOffset.y <= 0) return;
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setIsCollapsed(true);
  });
  return { isCollapsed, onScroll };
}

const round: ViewStyle = { width: 48, height: 48, justifyContent: 'center' };

/** Floats over a list and adds a record to it, or does what else its icon stands for. It shrinks to its icon once the user looks through the list. */
export const FloatingAddButton = observer(function FloatingAddButton({
  icon = 'plus-square',
  title,
  isCollapsed,
  onPress,
}: {
  icon?: IconName;
  /** Already translated. */
  title: string;
  isCollapsed: boolean;
  onPress: () => void;
}) {
  const { bottom } = useInsets();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      onPress={onPress}
      style={({ pressed }) => [
        {
          position: 'absolute',
          bottom: bottom + 24,
          end: 16,
          minHeight: 48,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 8,
          paddingHorizontal: 16,
          borderRadius: 24,
          backgroundColor: Palette.primary,
          boxShadow: '0 2px 8px rgba(0, 0, 0, 0.3)',
          opacity: pressed ? 0.7 : 1,
        },
        isCollapsed && { ...round, paddingHorizontal: 0 },
      ]}
    >
      <AppIcon name={icon} isBlack />
      {isCollapsed ? null : (
        <AppText style={{ fontSize: 14, fontWeight: '700', color: Palette.neutralDarkest }}>{title}</AppText>
      )}
    </Pressable>
  );
});
