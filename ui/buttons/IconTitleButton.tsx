import { observer } from 'mobx-react-lite';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { newTry } from '@/ui/toasts/toasts';

interface IconTitleButtonProps {
  icon: IconName;
  /** Already translated. */
  title: string;
  onPress: () => void;
  /** The ground; outlined without one. */
  fill?: string;
  /** The colour of the icon and the title; the theme's own without one. */
  ink?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A button that fills its row, with an icon before its title. */
export const IconTitleButton = observer(function IconTitleButton({
  icon,
  title,
  onPress,
  fill,
  ink = preferencesStore.NEWCOLORS.minor,
  disabled,
  style,
}: IconTitleButtonProps) {
  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled}
      onPress={newTry(onPress)}
      style={({ pressed }) => [
        {
          width: '100%',
          minHeight: 48,
          paddingHorizontal: 16,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'center',
          gap: 8,
          borderWidth: fill ? 0 : 1,
          borderRadius: 10,
          borderColor: ink,
          backgroundColor: fill,
          opacity: pressed || disabled ? 0.3 : 1,
        },
        style,
      ]}
    >
      <AppIcon name={icon} size={20} ink={ink} />
      <AppText style={{ flexShrink: 1, fontSize: 14, fontWeight: '500', color: ink }}>{title}</AppText>
    </Pressable>
  );
});
