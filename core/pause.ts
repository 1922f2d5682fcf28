/**
 * Long work calls it between its steps, so that the app answers meanwhile, and tells how much is done, from 0 to 1. What it
 * raises ends the work.
 */
export type Pause = (share: number) => Promise<void>;

/** Each answer may draw the whole page anew, so that the work would take much longer if it waited after every step. */
const SILENCE_MS = 100;

let answeredAt = 0;

export const pause: Pause = async () => {
  if (performance.now() - answeredAt < SILENCE_MS) return;
  await new Promise((resolve) => setTimeout(resolve));
  answeredAt = performance.now();
};
