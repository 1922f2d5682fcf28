/*
 * Draws a wide button with a picture beside two centred lines: the caller's title and a fixed
 * translated name. It holds no state, and a press goes straight to onPress, so where it leads is
 * up to the caller.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';

interface OpenAccountBannerProps {
  /** What can be opened, already translated. */
  title: string;
  onPress: () => void;
}

/** Invites to open an account or a deposit at the partner bank. */
export const OpenAccountBanner = observer(function OpenAccountBanner({ title, onPress }: OpenAccountBannerProps) {
  // Used for the second line only. The title arrives translated and must not be looked up again as
  // a key.
  const { t } = useTranslation();
  // The height of 120 equals the picture's side, so change them together. Hidden overflow clips
  // the picture to the rounded corners.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => ({
        height: 120,
        flexDirection: 'row',
        alignItems: 'center',
        borderRadius: 20,
        overflow: 'hidden',
        backgroundColor: Palette.primary,
        opacity: pressed ? 0.7 : 1,
      })}
    >
      <Picture
        source={require('@/assets/images/open-bank-account.svg')}
        contentFit="contain"
        style={{ width: 120, height: 120 }}
      />
      <View style={{ flex: 1, padding: 8, gap: 4 }}>
        <AppText style={{ fontSize: 16, fontWeight: '900', textAlign: 'center', color: Palette.neutralDarkest }}>
          {title}
        </AppText>
        <AppText style={{ fontSize: 20, fontWeight: '900', textAlign: 'center', color: Palette.neutralDarkest }}>
          {t('PELORA')}
        </AppText>
      </View>
    </Pressable>
  );
});
