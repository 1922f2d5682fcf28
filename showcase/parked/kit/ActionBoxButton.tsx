/*
 * Draws a pressable tile with an icon or picture on a coloured square, a title of up to two lines
 * and, if asked for, a chevron. Colours come from the preferences store and the reading direction
 * from the account store, so the tile is redrawn when either changes.
 */
import type { ImageSource } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { TouchableOpacity, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';

interface ActionBoxButtonProps {
  title: string;
  /**
   * Wins over the image if both are given; with neither, the coloured square stays empty.
   */
  icon?: IconName;
  /** Drawn when there is no icon. */
  image?: ImageSource | number;
  /**
   * Is called for a dimmed tile too, so the caller has to check there whether the action is
   * allowed.
   */
  onPress?: () => void;
  /** The ground of the icon. */
  backgroundColor?: string;
  /** Dims the tile; a press still counts, so that the screen can say why not. */
  isDisabled?: boolean;
  /**
   * The chevron points to where reading goes on: left in a right-to-left language, otherwise
   * right.
   */
  hasChevron?: boolean;
}

/** A quick-action tile that shares its row with others. */
export const ActionBoxButton = observer(function ActionBoxButton({
  title,
  icon,
  image,
  onPress,
  backgroundColor = Palette.primaryLighter,
  isDisabled,
  hasChevron = false,
}: ActionBoxButtonProps) {
  // The tile grows by flex, so it needs a row as its parent to share the width evenly with its
  // neighbours. The square is hidden from screen readers, which get the title as the label.
  const { NEWCOLORS } = preferencesStore;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={title}
      onPress={onPress}
      style={{
        flex: 1,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 8,
        padding: 8,
        borderRadius: 20,
        borderWidth: 1,
        borderColor: NEWCOLORS.border,
        backgroundColor: NEWCOLORS.major,
        opacity: isDisabled ? 0.5 : 1,
      }}
    >
      <View
        aria-hidden
        style={{
          width: 48,
          height: 48,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 10,
          backgroundColor,
        }}
      >
        {icon ? (
          <AppIcon name={icon} size={24} color="black" />
        ) : image ? (
          <Picture source={image} contentFit="contain" style={{ width: 24, height: 24 }} />
        ) : null}
      </View>
      <AppText numberOfLines={2} style={{ flex: 1, fontSize: 14, fontWeight: '500' }}>
        {title}
      </AppText>
      {hasChevron ? (
        <AppIcon name={userAccountStore.selectedLangDir === 'rtl' ? 'chevron-left' : 'chevron-right'} size={24} />
      ) : null}
    </TouchableOpacity>
  );
});
