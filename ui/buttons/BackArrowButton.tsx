/*
 * Draws an arrow, mirrored for right-to-left layouts, whose press runs the caller's own function,
 * if there is one, and then goes back through the given `navigation`.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { SvgIcon } from '@/ui/icons/SvgIcon';

interface BackArrowButtonProps {
  navigation: { goBack: () => void };
  /** Runs before the screen is left. */
  goBackFunction?: () => void;
}

/** A bare arrow that leaves the screen. */
export const BackArrowButton = observer(function BackArrowButton({ navigation, goBackFunction }: BackArrowButtonProps) {
  // Nothing is awaited: a promise from `goBackFunction` doesn't hold up the way back. If the
  // function throws, `goBack` isn't reached and the screen stays.
  const goBack = () => {
    goBackFunction?.();
    navigation.goBack();
  };
  return (
    <View style={{ flexDirection: 'row', marginBottom: 10 }}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('BACK')}
        onPress={goBack}
        // 44 to touch, 24 in the layout.
        style={({ pressed }) => [{ padding: 10, margin: -10 }, pressed && { opacity: 0.3 }]}
      >
        <SvgIcon name={isRtl() ? 'arrow-forward' : 'arrow-back'} size={24} color={preferencesStore.NEWCOLORS.minor} />
      </Pressable>
    </View>
  );
});
