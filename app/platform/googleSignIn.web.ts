/*
 * Signs a user in through Google's browser script and hands back the credential it delivers. The
 * script is added to the page on the first sign-in, and its promise is shared by later calls. Each
 * sign-in then registers its own callback before it shows the prompt.
 */
import { settings } from '@/app/settings';

interface GoogleIdentity {
  initialize: (options: { client_id: string; callback: (reply: { credential: string }) => void }) => void;
  prompt: (listener: (moment: { isSkippedMoment: () => boolean; isDismissedMoment: () => boolean }) => void) => void;
}

const SCRIPT = 'https://accounts.google.com/gsi/client';

let identity: Promise<GoogleIdentity> | undefined;

/** Google's own sign-in page script, loaded when it is first needed. */
function loadIdentity(): Promise<GoogleIdentity> {
  // Calls made while the script is still loading get the same promise, so only one script element
  // is added.
  identity ??= new Promise<GoogleIdentity>((resolve, reject) => {
    const script = document.createElement('script');
    script.src = SCRIPT;
    script.addEventListener('load', () =>
      resolve((window as unknown as { google: { accounts: { id: GoogleIdentity } } }).google.accounts.id),
    );
    script.addEventListener('error', () => {
      // Forgetting the failed promise lets the next sign-in try the script again instead of
      // getting the old rejection.
      identity = undefined;
      reject(new Error('Google sign-in could not be loaded'));
    });
    document.head.append(script);
  });
  return identity;
}

export async function signInWithGoogle(): Promise<string | null | undefined> {
  const google = await loadIdentity();
  return new Promise((resolve) => {
    google.initialize({ client_id: settings.googleClientId, callback: ({ credential }) => resolve(credential) });
    google.prompt((moment) => {
      // A skipped or dismissed prompt gives undefined, not an error. The promise settles once, so
      // whichever of this and the credential comes first decides.
      if (moment.isSkippedMoment() || moment.isDismissedMoment()) resolve(undefined);
    });
  });
}
