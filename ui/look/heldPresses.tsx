import { useEffect, useRef } from 'react';
import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { Platform, View, type GestureResponderEvent } from 'react-native';

/** Longer than the pause in a double press, and than a window takes to open or to close. */
const SETTLING_MS = 400;
/** For a finger that was on its way to a button when the page changed by itself. */
const REACTION_MS = 500;
/** How far from each other the halves of a double press may be. */
const FINGER = 48;

class HeldPresses {
  /** Where presses reach nothing: at the height of the last one, or anywhere. */
  area?: { top: number; height?: number; bottom?: number } = undefined;
  private pressedAt = -FINGER;
  private end: ReturnType<typeof setTimeout> | undefined;

  constructor() {
    makeAutoObservable(this);
  }
  /** Tells whether it reaches anything. */
  notePress(height: number) {
    const { area } = this;
    const reaches = !area || (area.bottom !== 0 && Math.abs(height - area.top - FINGER) > FINGER);
    if (reaches) this.pressedAt = height;
    return reaches;
  }
  hold(isAnywhere: boolean) {
    // Holding all presses takes longer than what comes in between.
    if (this.area?.bottom === 0 && !isAnywhere) return;
    this.area = isAnywhere ? { top: 0, bottom: 0 } : { top: this.pressedAt - FINGER, height: 2 * FINGER };
    clearTimeout(this.end);
    this.end = setTimeout(() => this.letGo(), isAnywhere ? REACTION_MS : SETTLING_MS);
  }
  letGo() {
    this.area = undefined;
  }
}

const held = new HeldPresses();

/**
 * Call it when another page or window has come under the finger: for a moment, a press where the last one was reaches
 * nothing, as it is the second half of a double press. The rest can be pressed and scrolled at once.
 */
export const holdSecondPress = (): void => held.hold(false);

/**
 * For an action that moves a similar button under the finger, at once or with the answer that it waits for: the second
 * half of a double press on "delete" must not delete the next row too.
 */
export function pressOnce(action: () => unknown): void {
  holdSecondPress();
  void Promise.resolve(action()).finally(holdSecondPress);
}

/** The same for all presses, when the page changes without one: the finger may be on its way to any button. */
export const holdAllPresses = (): void => held.hold(true);

/**
 * What the view around a whole window takes, to keep from its content what is held: the second press may have been sent
 * before the shield was drawn.
 */
export function useNotedPresses() {
  const ref = useRef<View>(null);
  const isTaken = useRef(false);
  useEffect(() => {
    if (Platform.OS !== 'web') return undefined;
    // In a browser a button goes by the click, also when its press was taken. Neither keys nor scripts hit it by mistake.
    const drop = (click: MouseEvent) => {
      if (isTaken.current && click.isTrusted && click.detail > 0) click.stopPropagation();
    };
    const node = ref.current as unknown as HTMLElement;
    node.addEventListener('click', drop, true);
    return () => node.removeEventListener('click', drop, true);
  }, []);
  const onStartShouldSetResponderCapture = ({ nativeEvent }: GestureResponderEvent) => {
    isTaken.current = !held.notePress(nativeEvent.pageY);
    return isTaken.current;
  };
  return { ref, onStartShouldSetResponderCapture };
}

/** Lies above all that a window shows. */
export const PressShield = observer(function PressShield() {
  return held.area ? <View aria-hidden style={{ position: 'absolute', start: 0, end: 0, ...held.area }} /> : null;
});
