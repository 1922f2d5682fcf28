import { Pressable, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { AppText } from '@/ui/text/AppText';
import { newTry } from '@/ui/toasts/toasts';

interface IconTileProps {
  icon: IconName;
  /** Already translated. */
  title: string;
  onPress: () => void;
  /** The ground of the icon. */
  fill: string;
  /** For a dark ground. */
  isWhite?: boolean;
  badgeSize?: number;
  iconSize?: number;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** Something to do: an icon in its round badge, and what it is below, in two lines at most. */
export function IconTile({
  icon,
  title,
  onPress,
  fill,
  isWhite = false,
  badgeSize = 48,
  iconSize = 24,
  style,
  titleStyle,
}: IconTileProps) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={newTry(onPress)}
      style={({ pressed }) => [{ alignItems: 'center', gap: 8, opacity: pressed ? 0.3 : 1 }, style]}
    >
      <Badge size={badgeSize} fill={fill}>
        <AppIcon name={icon} size={iconSize} isWhite={isWhite} isBlack={!isWhite} />
      </Badge>
      <AppText
        numberOfLines={2}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
        style={[{ fontSize: 12, textAlign: 'center' }, titleStyle]}
      >
        {title}
      </AppText>
    </Pressable>
  );
}
