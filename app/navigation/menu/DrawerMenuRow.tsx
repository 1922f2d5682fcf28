import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import { userAccountStore } from '@/core/stores/userAccount';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface DrawerMenuRowProps {
  iconName: IconName;
  onPress: () => void;
  /** The label. */
  children: string;
  bgColod?: string;
}

export const DrawerMenuRow = observer(function DrawerMenuRow({
  iconName,
  onPress,
  children,
  bgColod,
}: DrawerMenuRowProps) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => ({
        height: 48,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 16,
        paddingHorizontal: 16,
        backgroundColor: bgColod,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <AppIcon name={iconName} size={24} isWhite />
      <AppText numberOfLines={2} style={{ flex: 1, fontSize: 14, color: Palette.neutralWhite }}>
        {children}
      </AppText>
      <AppIcon name={userAccountStore.selectedLangDir === 'rtl' ? 'chevron-left' : 'chevron-right'} size={16} isWhite />
    </Pressable>
  );
});
