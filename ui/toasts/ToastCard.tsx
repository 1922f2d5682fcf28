/*
 * Draws a single toast and provides the animation that brings it in and takes it out. The caller
 * owns the animated value and hands the same one to `fade` and to the card, which derives its
 * opacity and its shift from it. The card keeps no timer, so how long a toast stays is up to the
 * caller.
 */
import { observer } from 'mobx-react-lite';
import { Animated, Platform, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { AppText } from '@/ui/text/AppText';
import type { ToastMessage } from './toasts';

/** Moves a toast between hidden (0) and shown (1). */
export function fade(level: Animated.Value, toValue: 0 | 1): Animated.CompositeAnimation {
  // The animation comes back unstarted: the caller starts it and learns from its callback whether
  // it finished. Browsers have no native driver.
  return Animated.timing(level, {
    toValue,
    duration: 500,
    isInteraction: false,
    useNativeDriver: Platform.OS !== 'web',
  });
}

const looks = {
  success: { icon: 'check-circle', colour: 'primary' },
  alert: { icon: 'alert-circle', colour: 'errorRed' },
  info: { icon: 'info', colour: 'darkOrange' },
} as const;

/** The look of every toast: its kind's icon and colour, and the message on as many lines as it needs. */
export const ToastCard = observer(function ToastCard({
  message,
  type,
  level,
}: ToastMessage & { level: Animated.Value }) {
  const { NEWCOLORS } = preferencesStore;
  const { icon, colour } = looks[type];
  // At level 0.5 the card is half transparent and 10 above its place.
  const translateY = level.interpolate({ inputRange: [0, 1], outputRange: [-20, 0] });
  return (
    <Animated.View
      accessibilityRole="alert"
      style={{
        opacity: level,
        transform: [{ translateY }],
        borderRadius: 4,
        borderBottomWidth: 3,
        borderBottomColor: NEWCOLORS[colour],
        backgroundColor: NEWCOLORS.major,
        boxShadow: `0 2px 8px ${NEWCOLORS.minor}40`,
      }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', padding: 12 }}>
        <SvgIcon name={icon} size={24} color={NEWCOLORS[colour]} />
        <AppText style={{ flex: 1, marginStart: 10, fontWeight: '500' }}>{message}</AppText>
      </View>
    </Animated.View>
  );
});
