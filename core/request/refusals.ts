const listeners = new Set<() => void>();

/** Calls back whenever the server refuses what only some users may do. Returns a function that stops it. */
export function whenRefused(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const tellRefusal = (): void => listeners.forEach((listener) => listener());

/**
 * How often a query retries by itself: never after a refusal, which would only come again. Queries with a number of
 * their own pass it here.
 */
export const unlessRefused = (times: number) => (failures: number, error: Error) => {
  const reply = error.cause as { status?: number } | undefined;
  return failures < times && (!reply || (reply.status ?? 0) >= 500);
};
