import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, View } from 'react-native';
import { fade, ToastCard } from './ToastCard';
import type { ToastMessage } from './toasts';
import { useInsets } from './useInsets';

interface InlineToastProps extends Partial<ToastMessage> {
  /** Where the banner stands from the bottom; without it, it stands at the top. */
  bottom?: number;
  /** Called when the banner has gone: the caller clears its message here. */
  onHide: () => void;
}

/** A single banner that a screen or a sheet draws inside itself from its own state. */
export function InlineToast({ message, type = 'info', ...props }: InlineToastProps) {
  return message ? <Banner message={message} type={type} {...props} /> : null;
}

function Banner({ bottom, onHide, ...toast }: InlineToastProps & ToastMessage) {
  const insets = useInsets();
  const level = useState(() => new Animated.Value(0))[0];
  const onEnd = useEffectEvent(onHide);
  useEffect(() => {
    const show = Animated.sequence([fade(level, 1), Animated.delay(2000), fade(level, 0)]);
    show.start(({ finished }) => finished && onEnd());
    return () => show.stop();
  }, [level]);
  return (
    <View
      style={{
        position: 'absolute',
        start: 0,
        end: 0,
        ...(bottom ? { bottom } : { top: insets.top + 12 }),
        zIndex: 100000,
        alignItems: 'center',
        pointerEvents: 'none',
      }}
    >
      <View style={{ width: '70%' }}>
        <ToastCard {...toast} level={level} />
      </View>
    </View>
  );
}
