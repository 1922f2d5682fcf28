import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { KeyboardEvents } from '@/core/platform/window/keyboard';
import { animate } from '@/ui/look/animate';

/**
 * How a modal moves to stand upon the keyboard: its vertical shift as a moving value, and the height taken from its
 * room. The window of a modal itself is never resized for the keyboard. A browser makes room without being asked.
 */
export function useKeyboardLift(bottomInset: number) {
  const [shift] = useState(() => new Animated.Value(0));
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const rise = (to: number, duration: number) => {
      setHeight(to);
      animate(shift, -to, duration);
    };
    const listeners = [
      KeyboardEvents.addListener('keyboardWillShow', (event) =>
        rise(Math.max(event.height - bottomInset, 0), event.duration),
      ),
      KeyboardEvents.addListener('keyboardWillHide', (event) => rise(0, event.duration)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, [bottomInset, shift]);
  return { shift, height };
}
