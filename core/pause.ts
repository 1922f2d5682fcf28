/**
 * Long work calls this between its steps, so that the app can answer meanwhile, and tells from 0 to 1 how much is done.
 * An error that it throws ends the work.
 */
export type Pause = (share: number) => Promise<void>;

/** Each pause may redraw the whole page: after every step, they would take longer than the work itself. */
const SILENCE_MS = 100;

let answeredAt = 0;

export const pause: Pause = async () => {
  if (performance.now() - answeredAt < SILENCE_MS) return;
  await new Promise((resolve) => setTimeout(resolve));
  answeredAt = performance.now();
};
