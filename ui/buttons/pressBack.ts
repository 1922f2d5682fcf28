const DOUBLE_PRESS_MS = 400;

let lastPress = 0;

/**
 * For actions that remove the pressed button and move a similar one into its place, such as deleting a row: the second
 * half of a double press must not press that one too.
 */
export function pressOnce(action: () => void): void {
  const now = Date.now();
  if (now - lastPress < DOUBLE_PRESS_MS) return;
  lastPress = now;
  action();
}

/** Goes back one screen. The screen below has its own back button in the same place. */
export const pressBack = pressOnce;
