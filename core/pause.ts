/**
 * Long work calls it between its steps, so that the app answers meanwhile, and tells how much is done, from 0 to 1. What it
 * raises ends the work.
 */
export type Pause = (share: number) => Promise<void>;

export const pause: Pause = () => new Promise((resolve) => setTimeout(resolve));
