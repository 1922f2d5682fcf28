import { getCustomTabsSupportingBrowsersAsync, openAuthSessionAsync } from 'expo-web-browser';

const RETURN_ADDRESS = 'ir.pelora.app://banking';

/** Whether the sign-in page opens over the app and returns to it. If not, tell the user first what will happen. */
export async function canHostAuthSession(): Promise<boolean> {
  try {
    const { browserPackages, servicePackages } = await getCustomTabsSupportingBrowsersAsync();
    return browserPackages.length > 0 || servicePackages.length > 0;
  } catch {
    return true;
  }
}

/**
 * Opens another company's sign-in page, without keeping its cookies, and waits for the address by which it returns to
 * the app. Nothing when the user closes the page before.
 */
export async function openAuthSession(address: string): Promise<string | undefined> {
  const result = await openAuthSessionAsync(address, RETURN_ADDRESS, {
    preferEphemeralSession: true,
    createTask: false,
  });
  return result.type === 'success' ? result.url : undefined;
}

/** In a browser the page returns to a window of its own, which only passes the address on to the app. */
export const handOverReturn = (): boolean => false;
