import { settings } from '@/core/settings';

interface PromptMoment {
  isSkippedMoment: () => boolean;
  isDismissedMoment: () => boolean;
  getDismissedReason: () => string;
}

interface GoogleIdentity {
  initialize: (options: { client_id: string; callback: (reply: { credential: string }) => void }) => void;
  prompt: (listener: (moment: PromptMoment) => void) => void;
}

let identity: Promise<GoogleIdentity> | undefined;

/** Google's own sign-in page script, loaded when it is first needed. */
function loadIdentity(): Promise<GoogleIdentity> {
  identity ??= new Promise<GoogleIdentity>((resolve, reject) => {
    const script = document.createElement('script');
    script.src = settings.googleScriptUrl;
    script.addEventListener('load', () =>
      resolve((window as unknown as { google: { accounts: { id: GoogleIdentity } } }).google.accounts.id),
    );
    script.addEventListener('error', () => {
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
      // The dialog is "dismissed" after a successful sign-in too.
      const isLeft = moment.isDismissedMoment() && moment.getDismissedReason() !== 'credential_returned';
      if (isLeft || moment.isSkippedMoment()) resolve(undefined);
    });
  });
}
