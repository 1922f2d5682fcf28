const NAME = 'pelora-window/business';

/*
 * The windows of a browser share what the stores keep, yet each may work in another business, and a phone loads a window
 * again that lay behind others for long. It must come back to its own business.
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
    // Where the user forbids it, the window opens with the business that was selected last.
  }
}
