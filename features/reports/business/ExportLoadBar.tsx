/*
 * Draws a progress bar that moves without measuring anything. One animated value runs from 0 to 1
 * and back for as long as the bar is mounted, and both the offset and the width of the segment are
 * derived from it, so they can't drift apart.
 */
import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Animated, Easing, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { Palette } from '@/ui/look/Palette';

const ONE_WAY_MS = 1200;

/** A bar for work of unknown length: its segment slides to the far end and back, longest on its way. */
export const ExportLoadBar = observer(function ExportLoadBar() {
  // The initializer runs once, so every render shares the same value and the movement doesn't
  // restart.
  const [place] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const slide = (toValue: number) =>
      Animated.timing(place, {
        toValue,
        duration: ONE_WAY_MS,
        easing: Easing.inOut(Easing.cubic),
        // The native driver can't move by percentages.
        useNativeDriver: false,
      });
    // The sequence ends at 0, where it began, so the loop repeats without a jump.
    const loop = Animated.loop(Animated.sequence([slide(1), slide(0)]));
    loop.start();
    return () => loop.stop();
  }, [place]);
  // Offset and width must not exceed 100% together: they make 20% at the start, 25% + 50% = 75%
  // halfway and 80% + 20% = 100% at the far end.
  const partOfTrack = (outputRange: string[]) => place.interpolate({ inputRange: [0, 0.5, 1], outputRange });
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={t('LOADING')}
      style={{
        width: '100%',
        height: 12,
        marginVertical: 18,
        borderRadius: 6,
        overflow: 'hidden',
        backgroundColor: preferencesStore.NEWCOLORS.border,
      }}
    >
      <Animated.View
        style={{
          height: '100%',
          marginStart: partOfTrack(['0%', '25%', '80%']),
          width: partOfTrack(['20%', '50%', '20%']),
          borderRadius: 6,
          backgroundColor: Palette.primary,
        }}
      />
    </View>
  );
});
