let lifted: Promise<void> | undefined;
let lift: () => void = () => undefined;

addEventListener(
  'pointerdown',
  () => {
    lifted = new Promise((resolve) => (lift = resolve));
  },
  true,
);
for (const end of ['pointerup', 'pointercancel']) {
  addEventListener(
    end,
    () => {
      lifted = undefined;
      // The click comes in the same go.
      setTimeout(lift);
    },
    true,
  );
}

/**
 * Moves things on the screen once the mouse button that is down has been lifted. A browser clicks only what lies under
 * the mouse at both times, and a field already loses the focus at the first.
 */
export function afterPress(action: () => void): void {
  if (lifted) void lifted.then(action);
  else action();
}
