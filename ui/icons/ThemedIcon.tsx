import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { IconPicture } from '@/assets/newIcons';
import { preferencesStore } from '@/core/stores/preferences';
import { Palette } from '@/ui/look/Palette';
import { IconDrawing } from './IconDrawing';
import { withoutBox } from './svg';

/** How a caller picks between the dark and the light ink of an icon. */
export interface IconChoice {
  size?: number;
  /** "white", "black" or the theme's `major` choose an ink; any other colour is ignored. */
  color?: string;
  /** Any colour, for a sign that warns or stands for the brand. */
  ink?: string;
  style?: StyleProp<ViewStyle>;
  /** What a screen reader says of an icon that tells something by itself. */
  label?: string;
  isWhite?: boolean;
  isBlack?: boolean;
  /** The ink of the other theme, for an icon on a contrasting ground. */
  isReverse?: boolean;
}

function isDrawnWhite({ color, isWhite, isBlack, isReverse }: IconChoice): boolean {
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  if (isWhite || color === 'white') return true;
  if (isBlack || color === 'black') return false;
  return isReverse || color === NEWCOLORS.major ? !isDarkmode : isDarkmode;
}

export const ThemedIcon = observer(function ThemedIcon({
  picture,
  size = 24,
  ink,
  style,
  label,
  ...choice
}: IconChoice & { picture: IconPicture | undefined }) {
  const colour = ink ?? picture?.ink ?? (isDrawnWhite(choice) ? Palette.neutralWhite : Palette.neutralDarkest);
  if (withoutBox && !style) return <IconDrawing picture={picture} size={size} colour={colour} label={label} />;
  return (
    <View
      {...(label ? { accessibilityRole: 'image', accessibilityLabel: label } : { 'aria-hidden': true })}
      style={[{ width: size, aspectRatio: 1 }, style]}
    >
      <IconDrawing picture={picture} size={size} colour={colour} />
    </View>
  );
});
