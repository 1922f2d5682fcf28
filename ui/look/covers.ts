import { useEffect } from 'react';
import { makeAutoObservable } from 'mobx';

/** What lies over the screens: every open window, and the drawer. Whatever the app shows by itself waits for it to go. */
export const covers = makeAutoObservable({
  count: 0,
  change(difference: number) {
    this.count += difference;
  },
  get isClear(): boolean {
    return this.count === 0;
  },
});

export function useCover(isOpen: boolean): void {
  useEffect(() => {
    if (!isOpen) return undefined;
    covers.change(1);
    return () => covers.change(-1);
  }, [isOpen]);
}
