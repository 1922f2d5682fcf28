import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { KeyboardEvents } from '@/core/platform/window/keyboard';
import { animate } from '@/ui/look/animate';

const CLOSING_MS = 250;

/**
 * How a modal moves to stand upon the keyboard: its vertical shift as a moving value, and the height taken from its
 * room. The window of a modal itself is never resized for the keyboard. A browser makes room without being asked.
 */
export function useKeyboardLift(isVisible: boolean, bottomInset: number) {
  const [shift] = useState(() => new Animated.Value(0));
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!isVisible) return undefined;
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
    return () => {
      listeners.forEach((listener) => listener.remove());
      rise(0, CLOSING_MS);
    };
  }, [isVisible, bottomInset, shift]);
  return { shift, height };
}
