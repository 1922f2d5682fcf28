import { useState } from 'react';
import { AppState } from 'react-native';
import { updateUserNationalId } from '@/api/account';
import { getOauthUrl, oauthGetToken } from '@/api/bankSignIn';
import { openAuthSession } from '@/core/platform/authSession';
import { isWebAddress } from '@/core/platform/openAddress';
import { currentSession } from '@/core/request/session';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { NationalCodeOauthModal } from './NationalCodeOauthModal';
import { useInAppBrowserConfirm } from './useInAppBrowserConfirm';

/**
 * Whoever was at the bank's page for long comes back to an app that drops the bank session it held. That comes first, so
 * that it doesn't hit the one that begins now.
 */
const whenInFront = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState === 'active') resolve();
    else {
      const subscription = AppState.addEventListener('change', (state) => {
        if (state !== 'active') return;
        subscription.remove();
        resolve();
      });
    }
  });

/**
 * Keeps the code of a user who has just proved to the bank that it is theirs. The sign-in stands without it too. Where the
 * business is connected to another customer it may be somebody else's, and would be asked for no more.
 */
async function keepNationalCode(nationalCode: string, cif: string) {
  const connected = businessStore.selectedBankDetailsObj.cif;
  if (userAccountStore.nationalId || (connected && connected !== cif)) return;
  const reply = await updateUserNationalId(nationalCode);
  if (reply?.success) userAccountStore.updateNationalId(nationalCode);
}

const tell = (message: string | undefined) => ToastItAlert(t(message || 'problem'));

/**
 * Signs the user in on the bank's own page. `handleLoginWithOauth` asks for the national code unless it is known, and
 * `handleGetOauthUrl` takes it; the caller draws `signInDialogs`.
 *
 * `onSignedIn` gets the customer's number once the bank session is there, while the buttons still wait. `onLeft` is told
 * of users who come back from the bank's page without having signed in.
 */
export function useBankSignIn(onSignedIn?: (cif: string) => Promise<void> | void, onLeft?: () => void) {
  const [isAskingCode, setIsAskingCode] = useState(false);
  const { ensureInAppBrowser, inAppBrowserModal } = useInAppBrowserConfirm();
  const signingIn = useBusy({ isLeavable: true });

  const handleGetOauthUrl = (nationalCode: string) =>
    signingIn.run(async (isHere) => {
      const [user, businessId] = [currentSession(), businessStore.selectedBusinessId];
      const isSame = () => user === currentSession() && businessId === businessStore.selectedBusinessId;

      const login = await getOauthUrl(nationalCode);
      if (!isHere() || !isSame()) return;
      const address = login?.success ? login.itemInfo : undefined;
      if (!address || !isWebAddress(address)) {
        tell(login?.success ? undefined : login?.message);
        return;
      }
      if (!(await ensureInAppBrowser())) {
        setIsAskingCode(false);
        return;
      }

      const returnedTo = await openAuthSession(address);
      if (!returnedTo) {
        onLeft?.();
        tell(undefined);
        return;
      }
      const code = new URL(returnedTo).searchParams.get('code');
      await whenInFront();
      if (!code || !isSame()) return;

      const reply = await oauthGetToken(code, businessStore.selectedBankDetailsObj.bankId);
      if (!isSame()) return;
      const { cif, refreshToken } = reply?.itemInfo?.result ?? {};
      if (!reply?.success || !cif || !refreshToken) {
        tell(reply?.message);
        return;
      }
      await keepNationalCode(nationalCode, cif);
      if (!isSame()) return;
      await onSignedIn?.(cif);
      setIsAskingCode(false);
    });

  const handleLoginWithOauth = () => {
    if (userAccountStore.nationalId) return handleGetOauthUrl(userAccountStore.nationalId);
    setIsAskingCode(true);
    return Promise.resolve();
  };

  const signInDialogs = (
    <>
      <NationalCodeOauthModal
        isModalVisible={isAskingCode}
        setIsModalVisible={setIsAskingCode}
        handleGetOauthUrl={handleGetOauthUrl}
        isHandlingOauth={signingIn.isBusy}
      />
      {inAppBrowserModal}
    </>
  );
  return {
    handleLoginWithOauth,
    handleGetOauthUrl,
    isHandlingOauth: signingIn.isBusy,
    askNationalCode: () => setIsAskingCode(true),
    signInDialogs,
  };
}
