/*
 * Draws a white, round close button that is placed absolutely, so it sits relative to the parent
 * that holds it. The logical side is picked by direction: 'start' is the right edge in a
 * right-to-left layout, 'end' in a left-to-right one.
 */
import { Pressable } from 'react-native';
import { isRtl } from '@/app/platform/direction';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { SvgIcon } from '@/ui/SvgIcon';
import { useInsets } from '@/ui/useInsets';

/** Closes a video, from the top right corner in both directions. */
export function WindowCloseButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  // Keeps the button below the top inset: 47 would put it at 63.
  const { top } = useInsets();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('CLOSE')}
      onPress={onPress}
      style={({ pressed }) => ({
        position: 'absolute',
        top: top + 16,
        [isRtl() ? 'start' : 'end']: 16,
        width: 44,
        height: 44,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: 22,
        backgroundColor: 'white',
        opacity: pressed ? 0.7 : 1,
      })}
    >
      <SvgIcon name="close" size={20} color="black" />
    </Pressable>
  );
}
