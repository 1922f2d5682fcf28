/** Longer than from one frame to the next: whoever has so much time isn't scrolling. */
const REST_MS = 20;
/** On a page that never comes to rest the work is done all the same. */
const PATIENCE_MS = 60_000;

/** Does what nobody waits for once nothing is scrolled, moved or drawn. Safari can't tell, and does it at once. */
export function whenIdle(work: () => unknown): void {
  if (typeof requestIdleCallback !== 'function') {
    work();
    return;
  }
  const last = Date.now() + PATIENCE_MS;
  const look = (rest: IdleDeadline) => {
    if (rest.timeRemaining() >= REST_MS || Date.now() >= last) work();
    else wait();
  };
  const wait = () => requestIdleCallback(look, { timeout: PATIENCE_MS });
  wait();
}
