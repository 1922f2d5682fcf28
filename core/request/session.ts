let session = {};
const endings = new Set<() => void>();

/** Identifies the session of one user: another session has another object. */
export const currentSession = (): object => session;

/** Called when the user's session ends on this device, whoever ended it. */
export function endRequestSession(): void {
  session = {};
  endings.forEach((end) => end());
}

/** What waits for its turn outside of any screen must not be sent for the next user: `end` forgets it. */
export function whenSessionEnds(end: () => void): void {
  endings.add(end);
}

/**
 * Runs something whose answer nobody receives if the user signs out meanwhile. In that case `keep` saves what would be
 * lost, still in that user's name.
 */
export async function untilSignOut<T>(action: () => Promise<T>, keep: () => unknown): Promise<T> {
  const end = () => {
    endings.delete(end);
    keep();
  };
  endings.add(end);
  try {
    return await action();
  } finally {
    endings.delete(end);
  }
}
