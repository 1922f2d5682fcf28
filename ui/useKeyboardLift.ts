import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { KeyboardEvents } from '@/app/platform/keyboard';
import { animate } from './animate';

/**
 * How far a modal must rise to stand upon the keyboard: the moving value, and the height it is moving to. The
 * window of a modal itself is never resized for the keyboard. A browser never reports one: it makes room by itself.
 */
export function useKeyboardLift(isModalVisible: boolean, bottomInset: number) {
  const [lift] = useState(() => new Animated.Value(0));
  const [target, setTarget] = useState(0);
  useEffect(() => {
    const moveTo = (height: number, duration: number) => {
      setTarget(height);
      animate(lift, height, duration);
    };
    const listeners = [
      KeyboardEvents.addListener('keyboardWillShow', (event) =>
        moveTo(Math.max(event.height - bottomInset, 0), event.duration),
      ),
      KeyboardEvents.addListener('keyboardWillHide', (event) => moveTo(0, event.duration)),
    ];
    return () => {
      listeners.forEach((listener) => listener.remove());
      moveTo(0, 0);
    };
  }, [isModalVisible, bottomInset, lift]);
  return { lift, target };
}
