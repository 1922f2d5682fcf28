/*
 * Shows a light or dark picture by the theme and reports a press; the sign-in itself is up to the
 * caller.
 */
import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Picture } from '@/ui/look/Picture';

/** Google's own button, as a picture. */
export const GoogleSignInButton = observer(function GoogleSignInButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  // The label sits on the button because the picture is hidden from screen readers. The height
  // follows the width: at the full 400 it is 400 × 48 / 328, about 59.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('SIGN_IN_WITH_GOOGLE')}
      onPress={onPress}
      style={({ pressed }) => ({ width: '100%', maxWidth: 400, opacity: pressed ? 0.6 : 1 })}
    >
      <Picture
        source={
          preferencesStore.isDarkmode
            ? require('@/assets/images/google-btn-dark.svg')
            : require('@/assets/images/google-btn.svg')
        }
        aria-hidden
        contentFit="contain"
        style={{ width: '100%', aspectRatio: 328 / 48 }}
      />
    </Pressable>
  );
});
