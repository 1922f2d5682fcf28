import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useInsets } from '@/ui/look/useInsets';
import { fade, ToastCard } from './ToastCard';
import { untilNextTry, type ToastMessage } from './toasts';

/** From the start of the fade-in to that of the fade-out. */
const SHOWN_MS = 2500;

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
  const onEnd = useLatestCallback(onHide);
  useEffect(() => {
    fade(level, 1).start();
    const leave = () => fade(level, 0).start(({ finished }) => finished && onEnd());
    const timer = setTimeout(leave, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [level, onEnd]);
  const isError = toast.type === 'alert';
  useEffect(() => (isError ? untilNextTry(onEnd) : undefined), [isError, onEnd]);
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
