/*
 * Draws a bordered row with a title, an optional icon before it and the current value below, which
 * acts as a button only where it is given something to do.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { newTry } from '@/ui/toasts/toasts';

export interface EntryRowProps {
  icon?: IconName;
  title: string;
  /** What is set there now. */
  value?: string;
  /** Without it, the row only tells its value. */
  onPress?: () => void;
  /**
   * Colours the title alone, in place of the theme's `minor`; the value below keeps its grey.
   */
  titleColour?: string;
}

/** A way to a further page or dialog. */
export const EntryRow = observer(function EntryRow({ icon, title, value, onPress, titleColour }: EntryRowProps) {
  const { border, minor, darkGray } = preferencesStore.NEWCOLORS;
  // `onPress` decides three things together: the button role, whether the row can be pressed, and
  // the chevron, which points left in right-to-left layouts. They have to agree, or a row that
  // only tells its value would look or sound pressable. An empty `value` draws no second line.
  return (
    <Pressable
      accessibilityRole={onPress ? 'button' : undefined}
      disabled={!onPress}
      onPress={newTry(onPress)}
      style={({ pressed }) => ({
        minHeight: 56,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 16,
        paddingHorizontal: 16,
        paddingVertical: 8,
        borderWidth: 1,
        borderRadius: 16,
        borderColor: border,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      {icon ? <AppIcon name={icon} size={24} /> : null}
      <View style={{ flex: 1 }}>
        <AppText style={{ fontSize: 14, color: titleColour ?? minor }}>{title}</AppText>
        {value ? (
          <AppText numberOfLines={1} style={{ fontSize: 12, color: darkGray }}>
            {value}
          </AppText>
        ) : null}
      </View>
      {onPress ? <AppIcon name={isRtl() ? 'chevron-left' : 'chevron-right'} size={16} /> : null}
    </Pressable>
  );
});
