const NAME = 'pelora-window/business';

/*
 * All windows of a browser share the stores, yet each may work in another business. A phone may reload a window that
 * was in the background for long: it must return to its own business.
 */

export function readOwnBusiness(): string | null {
  try {
    return window.sessionStorage.getItem(NAME);
  } catch {
    return null;
  }
}

export function keepOwnBusiness(id: string): void {
  try {
    window.sessionStorage.setItem(NAME, id);
  } catch {
    // Where the user forbids storage, the window opens with the business that was selected last.
  }
}
