import { useNavigation } from '@react-navigation/native';
import { loginWithGoogle, loginWithPassword, type OtpChallenge } from '@/api/account';
import { signInWithGoogle } from '@/core/platform/googleSignIn';
import { getDeviceInfoWithId } from '@/core/stores/device';
import { logEvent } from '@/core/telemetry';
import { t } from '@/core/translations/LanguageProvider';
import { askForCode, codeRequestFailureText, isTooSoon } from '@/features/account/shared/oneTimeCode/codeRequest';
import type { LoginRoutes } from '@/features/account/LoginStacks';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { sendEmailCode, sendMobileCode } from './signInCodes';
import { sendSignInStep } from './signInEvents';
import { useSignIn } from './useSignIn';

const STANDARD_MINUTES = 5;

const sentCode = ({ verificationId, validInMinute }: OtpChallenge) => ({
  verificationId,
  duration: validInMinute || STANDARD_MINUTES,
});

/** Why no code was sent, as the field shows it, and whether that takes some minutes to change. */
export interface CodeRefusal {
  text: string;
  mustWait: boolean;
}

export const noRefusal: CodeRefusal = { text: '', mustWait: false };

/** The ways into the app. The code requests answer what to show under the field. */
export function useLogin() {
  const navigation = useNavigation<StackNavigation<LoginRoutes>>();
  const { signIn } = useSignIn();

  const requestMobileCode = async (digits: string): Promise<CodeRefusal> => {
    const mobile = `0${digits}`;
    const reply = await askForCode(() => sendMobileCode(mobile));
    if (reply?.success && reply.data) {
      logEvent('mobile_entered');
      sendSignInStep();
      navigation.navigate('MobileOTPScreen', { mobile, ...sentCode(reply.data) });
      return noRefusal;
    }
    const text = codeRequestFailureText(reply);
    if (isTooSoon(reply)) return { text, mustWait: true };
    ToastItAlert(text);
    return noRefusal;
  };

  const requestEmailCode = async (email: string): Promise<CodeRefusal> => {
    const reply = await askForCode(() => sendEmailCode(email));
    if (!reply?.success || !reply.data) {
      return { text: codeRequestFailureText(reply), mustWait: isTooSoon(reply) };
    }
    logEvent('email_entered');
    sendSignInStep();
    navigation.navigate('OTPScreen', { email, ...sentCode(reply.data) });
    return noRefusal;
  };

  const enterWithPassword = async (email: string, password: string): Promise<void> => {
    await signIn(await loginWithPassword(email, password, await getDeviceInfoWithId()), 'password');
  };

  const enterWithGoogle = async (isHere: () => boolean): Promise<void> => {
    const idToken = await signInWithGoogle();
    if (!isHere()) return;
    logEvent('email_entered');
    if (!idToken) {
      ToastItAlert(t('problem'));
      return;
    }
    const reply = await loginWithGoogle(idToken, await getDeviceInfoWithId());
    if (reply?.success) sendSignInStep();
    await signIn(reply, 'googleAuth');
  };

  return { requestMobileCode, requestEmailCode, enterWithPassword, enterWithGoogle };
}
