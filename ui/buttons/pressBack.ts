const DOUBLE_PRESS_MS = 400;

let lastPress = 0;

/**
 * Does what takes the pressed button away and puts another one like it in its place, such as deleting a row: the second
 * half of a double press must not press that one too.
 */
export function pressOnce(action: () => void): void {
  const now = Date.now();
  if (now - lastPress < DOUBLE_PRESS_MS) return;
  lastPress = now;
  action();
}

/** Leaves a screen by its way back. The screen below shows its own in the same place. */
export const pressBack = pressOnce;
