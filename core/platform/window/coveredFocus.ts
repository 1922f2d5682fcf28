/** Android itself remembers where a keyboard was on a screen. */
export const noteFocus = (): (() => void) => () => undefined;
