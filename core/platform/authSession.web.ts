/** The path to which the sign-in page returns, in the window that was opened for it. */
const RETURN_PATH = '/banking';

const CLOSED_CHECK_MS = 500;

/** A browser lets a page open a window only soon after a press. */
export async function canHostAuthSession(): Promise<boolean> {
  return (navigator as Partial<Navigator>).userActivation?.isActive ?? true;
}

export function openAuthSession(address: string): Promise<string | undefined> {
  const popup = window.open(address, '_blank', 'popup,width=480,height=720');
  if (!popup) throw new Error('The browser opened no window');
  return new Promise((resolve) => {
    const end = (returned?: string) => {
      clearInterval(closedCheck);
      window.removeEventListener('message', take);
      resolve(returned);
    };
    const take = ({ source, origin, data }: MessageEvent<{ returnedTo?: unknown } | null>) => {
      if (source !== popup || origin !== window.location.origin || typeof data?.returnedTo !== 'string') return;
      popup.close();
      end(data.returnedTo);
    };
    const closedCheck = setInterval(() => popup.closed && end(), CLOSED_CHECK_MS);
    window.addEventListener('message', take);
  });
}

export function handOverReturn(): boolean {
  const { pathname, search, href, origin } = window.location;
  const opener = window.opener as Window | null;
  if (!opener || pathname !== RETURN_PATH || !search) return false;
  opener.postMessage({ returnedTo: href }, origin);
  // The app's window closes this one. If the user has left the app meanwhile, this one closes itself.
  setTimeout(() => window.close(), CLOSED_CHECK_MS);
  return true;
}
