const listeners = new Set<() => void>();

/** Calls back whenever the server refuses what only some users may do. Returns what stops that. */
export function whenRefused(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const tellRefusal = (): void => listeners.forEach((listener) => listener());
