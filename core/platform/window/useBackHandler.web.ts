/** A browser goes back through its own history. */
export function useBackHandler(): void {}
