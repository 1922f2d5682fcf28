import { useContext, useEffect, useRef } from 'react';
import { useNavigation } from '@react-navigation/native';
import { t } from '@/core/translations/LanguageProvider';
import { failureText } from '@/features/account/shared/oneTimeCode/codeRequest';
import { AuthContext } from '@/session/AuthContext';
import { clearLocalSession } from '@/session/clearLocalSession';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useIsHere } from '@/ui/waiting/useIsHere';
import { handleLoginSuccess, hasTokens, loadData, type SignInMethod, type SignInReply } from './handleLoginSuccess';

/** Leads from the reply to a sign-in request into the app, unless the user has left the screen. */
export function useSignIn() {
  const { setIsLoggedIn } = useContext(AuthContext);
  const navigation = useNavigation<AppNavigation>();
  const isHere = useIsHere();
  /** The session has begun, but the user's data are not there yet. */
  const isAccepted = useRef(false);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        if (isAccepted.current) clearLocalSession();
      }),
    [navigation],
  );

  const enter = async (load: () => Promise<boolean>): Promise<boolean> => {
    const hasLoaded = await load();
    if (!isHere()) return false;
    if (!hasLoaded) {
      ToastItAlert(t('SIGNED_IN_WITHOUT_DATA'));
      return false;
    }
    isAccepted.current = false;
    setIsLoggedIn(true);
    return true;
  };

  return {
    /** Takes the reply, and leads into the app or says why not. Answers whether it did. */
    signIn: async (reply: SignInReply | undefined, method: SignInMethod): Promise<boolean> => {
      if (!isHere()) return false;
      const key = method === 'googleAuth' ? 'info' : 'data';
      if (!reply?.success || !hasTokens(reply[key])) {
        ToastItAlert(reply?.success ? t('problem') : failureText(reply));
        return false;
      }
      isAccepted.current = true;
      return enter(() => handleLoginSuccess(reply, key, method));
    },
    /** The code or password is used up then. Call `goOn` instead of sending it again. */
    isAccepted: () => isAccepted.current,
    /** Loads again what could not be loaded, and leads into the app. */
    goOn: () => enter(loadData),
  };
}
