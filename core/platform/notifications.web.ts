/** A browser gets no push messages from the app's service. */
export async function registerForPush(_storeToken: (token: string) => void): Promise<void> {}

export const removeShownMessages = (): void => undefined;

export function showForegroundMessages(): () => void {
  return () => undefined;
}
