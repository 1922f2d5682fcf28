import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { settings } from '@/core/settings';

/** Lets the user choose a Google account and gives its ID token. Raises when the device has no Google services. */
export async function signInWithGoogle(): Promise<string | null | undefined> {
  GoogleSignin.configure({ webClientId: settings.googleClientId });
  await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
  // It remembers the last choice: whoever signs in after another user of the phone would come into that one's account.
  await GoogleSignin.signOut();
  return (await GoogleSignin.signIn()).data?.idToken;
}
