import type { AnyRoute } from './router';

/** What a test makes of the next answers of a path. With a delay alone, the real answer comes late. */
export interface Fault {
  /** As requested ("/company/list"), or as a route names it ("/company/settings/:companyId"). */
  path: string;
  method?: string;
  /** How many answers; 1 when left out. */
  times?: number;
  /** The bank works so long on an order, and a change for the business arrives so late. */
  delayMs?: number;
  status?: number;
  body?: object;
  /** A body that is no JSON. */
  text?: string;
  /** The connection breaks before the request is handled, or after it, when only the answer is lost. */
  breaks?: 'before' | 'after';
}

let faults: Fault[] = [];

export function failNext(fault: Fault) {
  faults.push({ ...fault, times: fault.times ?? 1 });
}

export function clearFaults() {
  faults = [];
}

/** The fault that a request meets, which is then used up by one. */
export function takeFault(method: string, path: string, route?: AnyRoute): Fault | undefined {
  const fault = faults.find(
    (one) => (one.path === path || one.path === route?.path) && (!one.method || one.method === method),
  );
  if (fault) fault.times = (fault.times ?? 1) - 1;
  faults = faults.filter(({ times }) => times);
  return fault;
}

/**
 * Waits in short steps, each of which lasts longer on a busy machine. What a test does during the delay, in the same
 * process, thus comes before its end there too.
 */
export const delay = (ms: number) =>
  new Promise<void>((resolve) => {
    const wait = (left: number) => {
      if (left > 0) setTimeout(wait, Math.min(left, 10), left - 10);
      else resolve();
    };
    wait(ms);
  });
