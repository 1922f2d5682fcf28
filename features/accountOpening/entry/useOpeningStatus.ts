/*
 * Finds out how the user stands with the bank and opens the screen or dialog that fits. A check
 * proves the identity, signs the user's id, sends that to the bank and branches on the state in
 * the reply. The hook keeps the state for the list of steps, the name of the open dialog, and what
 * the password reset will need. Checking and opening the first step go through the same `run`, so
 * they share one busy flag. The plain entry takes the same path, but its status stays empty.
 */
import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { getCustomerStatus } from '@/api/accountOpening';
import { checkIfUserCanSubmitReferral, getReferralInfo } from '@/api/referral';
import { useFeatureFlag } from '@/core/flags';
import { LumekoModule, type IdentityUser } from '@/core/platform/identityModule';
import { errorName, logEvent, sendAttributionEvent } from '@/core/telemetry';
import { t } from '@/core/translations/LanguageProvider';
import { authenticationInfoOf, checkIsEnroll, enrollUser, signUserId } from '@/features/accountOpening/identity';
import { newAccountDeposit } from '@/features/accountOpening/newAccountDeposit';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { selectedCurrency } from '@/features/banking/shared/deposits/depositToOpen';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { logUniqueEvent } from './logUniqueEvent';
import type { OpeningStatus } from './StatusSteps';

/** Users have to prove their identity before anything is signed: the module may still know the device's last user. */
async function prove(): Promise<boolean> {
  // No answer from the module (`undefined`) counts as not enrolled, so enrolling is tried then
  // too. An error while enrolling becomes `false`, and the caller has only yes or no to deal with.
  const isEnrolled = (await checkIsEnroll()) === true || (await enrollUser().catch(() => false));
  if (isEnrolled) {
    // Users who enrolled on an earlier visit come through here as well, so the event goes out
    // through `logUniqueEvent`, which drops the repeats.
    logUniqueEvent('lumeko_enrollment_complete', { status: 'success' });
    sendAttributionEvent('g9hd3s');
  }
  return isEnrolled;
}

/**
 * Only two clear answers make a yes. A failed or empty reply counts as no, and the user then goes
 * straight to the first step without the referral dialog.
 */
async function canNameInviter(): Promise<boolean> {
  const info = await getReferralInfo();
  const check = await checkIfUserCanSubmitReferral();
  return Boolean(
    info?.success &&
    info.data &&
    !info.data.isReferralSubmitted &&
    check?.success &&
    check.data?.canSubmitReferral === true,
  );
}

/**
 * `existing` leads to the password reset, `unavailable` tells that the bank's state can't be
 * carried on here, and `referral` comes before the first step.
 */
type OpeningDialogName = 'existing' | 'unavailable' | 'referral';

/**
 * Asks the bank how the user stands with it, and leads on from there. One press lasts until the next screen or dialog.
 * `isPlain` is the entry that tells no progress: there the bank's own words stand for what it can't go on with.
 */
export function useOpeningStatus(isPlain: boolean) {
  const navigation = useNavigation<StackNavigation<NewAccountRoutes>>();
  // The flag's hook has to stand left of the `&&`: on the right it would be skipped for the plain
  // entry, and hooks must run on each render.
  const canInaugurate = useFeatureFlag('allow-inaugurate-deposit') && !isPlain;
  const { isBusy, run } = useBusy();
  const [status, setStatus] = useState<OpeningStatus>('');
  // Kept from the last reply that asked for a new password, and handed whole to the reset screen
  // as its parameters.
  const [known, setKnown] = useState({ username: '', signatureInfo: '' });
  // One name for all dialogs, so no two can be open together; `undefined` means none.
  const [dialog, setDialog] = useState<OpeningDialogName>();
  const showStatus = (reached: OpeningStatus) => {
    if (!isPlain) setStatus(reached);
  };

  // Reads the person from the identity module and hands them to the branch screen, which begins
  // the chain of parameters. `isHere` is asked after the wait, so that a late answer doesn't
  // navigate for a user who has moved on.
  const openFirstStep = async (isHere: () => boolean) => {
    const fail = (details: Record<string, unknown>) => {
      if (!isPlain) logEvent('lumeko_account_flow_error', { timestamp: new Date().toISOString(), ...details });
      ToastItAlert(t('problem'));
    };
    try {
      // The module answers with JSON text that may hold `null`, hence the `?.` below. Text that
      // can't be parsed ends in the `catch`, just as a failing module does.
      const userInfo = JSON.parse(await LumekoModule.getUser()) as IdentityUser | null;
      if (!userInfo?.nationalCode) {
        fail({ error_type: 'missing_national_code' });
        return;
      }
      if (!isPlain) logUniqueEvent('lumeko_account_flow_continue', { has_national_code: true });
      if (!isHere()) return;
      navigation.navigate('NewAccountBranchSelectScreen', {
        selectedCurrency,
        selectedDepositToOpen: newAccountDeposit,
        userInfo,
      });
    } catch (error) {
      fail({ error_message: errorName(error) });
    }
  };

  const checkStatus = async (isHere: () => boolean) => {
    // Signing is tried only after the proof. Without a signature the entry with steps stops here,
    // while the plain one still asks the bank and passes on an empty `signatureInfo`.
    const signature = (await prove()) ? await signUserId() : undefined;
    if (!signature && !isPlain) {
      ToastItAlert(t('CANT_DETECT_E_SIGNATURE'));
      return;
    }
    const signatureInfo = signature ?? '';
    const reply = await getCustomerStatus(1, authenticationInfoOf(signature));
    if (!isHere()) return;
    const { state, username } = reply?.data ?? {};
    // The order of the branches matters for `INAUGURATE_DEPOSIT`: with `canInaugurate` it goes on
    // like a new customer, otherwise it falls through to the `unavailable` dialog. `IN_PROGRESS`
    // is looked for inside the state, so longer names that contain it count too. An empty message
    // falls back to `problem`, because of the `||`.
    if (!reply?.success || !state) ToastItAlert(t(reply?.message || 'problem'));
    else if (state === 'CREATE_CUSTOMER' || (state === 'INAUGURATE_DEPOSIT' && canInaugurate)) {
      showStatus(state);
      // While the referral dialog is open the first step waits; `handleSwitchScreens` can open it
      // later.
      if (await canNameInviter()) setDialog('referral');
      else await openFirstStep(isHere);
    } else if (state === 'RESET_PASSWORD') {
      showStatus(state);
      // A reply without a user name keeps the one told before, but the signature is replaced by
      // the new one each time.
      setKnown((before) => ({ username: username || before.username, signatureInfo }));
      setDialog('existing');
    } else if (state === 'SIGN_UP') {
      showStatus(state);
      navigation.navigate('NewAccountSignUpScreen', { signatureInfo });
    } else if (state === 'INAUGURATE_DEPOSIT' || (state === 'UNKNOWN_STATE' && !isPlain)) setDialog('unavailable');
    else if (state.includes('IN_PROGRESS') && !isPlain) setStatus('IN_PROGRESS');
    else if (reply.message) ToastItAlert(t(reply.message));
  };

  const closeDialog = () => setDialog(undefined);
  return {
    status,
    isCheckingState: isBusy,
    // The promise is dropped here, while `handleSwitchScreens` returns it for a caller that wants
    // to wait.
    handleCheckStatus: () => void run(checkStatus),
    handleSwitchScreens: () => run(openFirstStep),
    bankingUsername: known.username,
    // The user name may still be empty here, which the route allows.
    handleNavigateToResetPassword: () => {
      navigation.navigate('ResetInternetBankPasswordScreen', known);
      closeDialog();
    },
    /** The props of the dialog with that name. */
    dialogProps: (name: OpeningDialogName) => ({ isModalVisible: dialog === name, setIsModalVisible: closeDialog }),
  };
}
