import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';

interface ProfileMenuRowProps {
  /** 24 wide. */
  icon: ReactNode;
  title: string;
  /** Follows the title, in the colour of what wants attention. */
  note?: string;
  onPress: () => void;
  backgroundColor?: string;
  /** The ink on a ground of its own, the same in both themes. */
  color?: string;
}

/** One way on from the profile. */
export const ProfileMenuRow = observer(function ProfileMenuRow({
  icon,
  title,
  note,
  onPress,
  backgroundColor,
  color,
}: ProfileMenuRowProps) {
  const { NEWCOLORS } = preferencesStore;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => ({
        minHeight: 56,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        paddingHorizontal: 16,
        borderRadius: 16,
        backgroundColor: backgroundColor ?? NEWCOLORS.neutralBody,
        opacity: pressed ? 0.6 : 1,
      })}
    >
      {icon}
      <AppText style={{ flex: 1, fontSize: 14, fontWeight: '500', color: color ?? NEWCOLORS.minor }}>
        {title}
        {note ? <AppText style={{ fontSize: 14, color: NEWCOLORS.errorRed }}>{` ${note}`}</AppText> : null}
      </AppText>
      <AppIcon
        name={userAccountStore.selectedLangDir === 'rtl' ? 'chevron-left' : 'chevron-right'}
        size={20}
        color={color && 'black'}
      />
    </Pressable>
  );
});
