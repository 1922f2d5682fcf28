const DOUBLE_PRESS_MS = 400;

let lastPress = 0;

/**
 * Leaves a screen by its way back. The screen below shows its own in the same place: the second half of a double press
 * must not leave that one too.
 */
export function pressBack(leave: () => void): void {
  const now = Date.now();
  if (now - lastPress < DOUBLE_PRESS_MS) return;
  lastPress = now;
  leave();
}
