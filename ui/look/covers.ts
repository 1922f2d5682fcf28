import { useEffect } from 'react';
import { makeAutoObservable } from 'mobx';

/**
 * Counts what covers the screens: open windows and the drawer. Windows that the app opens by itself wait until there
 * are none.
 */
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
