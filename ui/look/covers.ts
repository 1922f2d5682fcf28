import { useEffect } from 'react';
import { makeAutoObservable } from 'mobx';

const SETTLING_MS = 300;

/** What lies over the screens: every open window, and the drawer. Whatever the app shows by itself waits for it to go. */
export const covers = makeAutoObservable({
  count: 0,
  /** A cover has just gone: the second half of the double press that closed it must not reach what lay below. */
  isSettling: false,
  settling: undefined as ReturnType<typeof setTimeout> | undefined,
  cover() {
    this.count += 1;
  },
  uncover() {
    this.count -= 1;
    this.isSettling = true;
    clearTimeout(this.settling);
    this.settling = setTimeout(() => this.settle(), SETTLING_MS);
  },
  settle() {
    this.isSettling = false;
  },
  get isClear(): boolean {
    return this.count === 0;
  },
});

export function useCover(isOpen: boolean): void {
  useEffect(() => {
    if (!isOpen) return undefined;
    covers.cover();
    return () => covers.uncover();
  }, [isOpen]);
}
