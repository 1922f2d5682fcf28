let session = {};
const endings = new Set<() => void>();

/** Stands for the time that one user is signed in: another object when that user is gone. */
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
