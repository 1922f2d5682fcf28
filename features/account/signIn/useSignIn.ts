import { useContext } from 'react';
import { t } from '@/core/translations/LanguageProvider';
import { failureText } from '@/features/account/oneTimeCode/codeRequest';
import { AuthContext } from '@/session/AuthContext';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { handleLoginSuccess, type SignInMethod, type SignInReply } from './handleLoginSuccess';

/** Takes the reply of a sign-in request, and leads into the app or says why not. Answers whether it did. */
export function useSignIn() {
  const { setIsLoggedIn } = useContext(AuthContext);
  return async (reply: SignInReply | undefined, method: SignInMethod): Promise<boolean> => {
    if (!reply?.success) {
      ToastItAlert(failureText(reply));
      return false;
    }
    const isSignedIn = await handleLoginSuccess(reply, method === 'googleAuth' ? 'info' : 'data', method);
    if (isSignedIn) setIsLoggedIn(true);
    else ToastItAlert(t('problem'));
    return isSignedIn;
  };
}
