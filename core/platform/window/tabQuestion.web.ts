const ask = (event: Event) => event.preventDefault();
let askers = 0;

/** Has the browser ask whoever closes or reloads the tab, in its own words. Returns a function that takes the question back. */
export function askBeforeTabCloses(): () => void {
  askers += 1;
  addEventListener('beforeunload', ask);
  return () => {
    askers -= 1;
    if (askers === 0) letTabClose();
  };
}

/** For when the page must close without asking. */
export const letTabClose = (): void => removeEventListener('beforeunload', ask);
