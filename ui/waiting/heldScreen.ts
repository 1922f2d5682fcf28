import { useEffect } from 'react';
import { usePreventRemove } from '@react-navigation/native';
import { makeAutoObservable } from 'mobx';
import { holdWindow } from '@/ui/look/Portal';

/** Tells whether the screen in front can't be left for now: its ways out show that they are off. */
export const heldScreen = makeAutoObservable({
  holders: 0,
  get isHeld() {
    return this.holders > 0;
  },
  add(holders: number) {
    this.holders += holders;
  },
});

/** Switches the ways out of this screen off, and keeps the window open that lies over it. */
export function useWaysOff(isHeld: boolean): void {
  useEffect(() => {
    if (!isHeld) return undefined;
    heldScreen.add(1);
    const release = holdWindow();
    return () => {
      release();
      heldScreen.add(-1);
    };
  }, [isHeld]);
}

/** Keeps the user on this screen, whichever way they want to leave it. */
export function useHeldScreen(isHeld: boolean): void {
  usePreventRemove(isHeld, () => undefined);
  useWaysOff(isHeld);
}
