const listeners = new Set<() => void>();

/** Calls back whenever the server refuses what only some users may do. Returns what stops that. */
export function whenRefused(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const tellRefusal = (): void => listeners.forEach((listener) => listener());

/**
 * How often a query asks again by itself: not where the server has refused, since it would refuse again. Whatever query
 * names a number of its own takes it from here.
 */
export const unlessRefused = (times: number) => (failures: number, error: Error) => {
  const reply = error.cause as { status?: number } | undefined;
  return failures < times && (!reply || (reply.status ?? 0) >= 500);
};
