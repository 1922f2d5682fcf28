import { getCustomTabsSupportingBrowsersAsync, openAuthSessionAsync } from 'expo-web-browser';

const RETURN_ADDRESS = 'ir.pelora.app://banking';

/** Whether a page can be opened over the app that leads back to it. If not, the user had better be told what follows. */
export async function canHostAuthSession(): Promise<boolean> {
  try {
    const { browserPackages, servicePackages } = await getCustomTabsSupportingBrowsersAsync();
    return browserPackages.length > 0 || servicePackages.length > 0;
  } catch {
    return true;
  }
}

/**
 * Opens somebody else's sign-in page, which keeps no cookies, and waits for the address with which it leads back to the
 * app. Nothing when the user has closed it before.
 */
export async function openAuthSession(address: string): Promise<string | undefined> {
  const result = await openAuthSessionAsync(address, RETURN_ADDRESS, {
    preferEphemeralSession: true,
    createTask: false,
  });
  return result.type === 'success' ? result.url : undefined;
}

/** In a browser the page leads back to a window of its own, which hands the address on and has nothing else to do. */
export const handOverReturn = (): boolean => false;
