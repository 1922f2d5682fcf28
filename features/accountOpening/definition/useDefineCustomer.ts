import { useNavigation } from '@react-navigation/native';
import {
  getCustomerStatus,
  registerDefineCustomer,
  type AuthenticationInfo,
  type DefineCustomerRequest,
} from '@/api/accountOpening';
import { logEvent, sendAttributionEvent } from '@/core/telemetry';
import { t } from '@/core/translations/LanguageProvider';
import { waitAtMost } from '@/core/waitAtMost';
import { authenticationInfoOf, signUserId } from '@/features/accountOpening/identity';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { useBankOrder } from '@/features/banking/shared/orders/useBankOrder';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { choicesOf, type Gathered } from './definition';

/** After this time the user is told to come back later. */
const PATIENCE_MS = 10_000;

interface DefineCustomerOptions {
  gathered: Gathered;
  requestOf: (authenticationInfo: AuthenticationInfo) => DefineCustomerRequest;
  /** Empty where a card pays for it. */
  source?: '';
  /** Empties the card's PIN once nobody knows whether it was used. */
  forget?: () => void;
}

/** Has the bank make the user its customer, and leads on to the choice of a user name. */
export function useDefineCustomer({ gathered, requestOf, source, forget }: DefineCustomerOptions) {
  const navigation = useNavigation<StackNavigation<NewAccountRoutes>>();
  const { isBusy: isAsking, run } = useBusy();
  const { isBusy, order } = useBankOrder({
    subject: { title: t('OPEN_DEPOSIT'), rows: choicesOf(gathered) },
    source,
    advice: 'CHECK_BACK_AFTER_RECEIVING_SMS',
    forget,
    // The way back begins with the bank's word on how far the account is.
    onUnknown: (isHere) => {
      if (isHere()) navigation.navigate('Tabs', { screen: 'BankStack' });
    },
  });

  const define = async (authenticationInfo: AuthenticationInfo) => {
    const reply = await waitAtMost(PATIENCE_MS, registerDefineCustomer(1, requestOf(authenticationInfo)));
    if (!reply) logEvent('open_account_payment_timeout');
    if (!reply || reply.success) return reply;
    const message = reply.message || 'PROBLEM_DEFINING_CUSTOMER';
    logEvent('open_account_payment_error', { error: message });
    return { ...reply, message };
  };

  const handleDefineCustomer = () =>
    run(async (isHere) => {
      const signatureInfo = await signUserId();
      if (!signatureInfo) {
        ToastItAlert(t('NO_DIGITAL_SIGNATURE_FOUND'));
        return;
      }
      // Back must not lead to the button that orders.
      const openSignUp = () =>
        navigation.reset({ index: 0, routes: [{ name: 'NewAccountSignUpScreen', params: { signatureInfo } }] });
      const authenticationInfo = authenticationInfoOf(signatureInfo);
      const status = await getCustomerStatus(1, authenticationInfo);
      if (!isHere()) return;
      if (!status?.success) ToastItAlert(t(status?.message || 'problem'));
      else if (status.data?.state === 'SIGN_UP') {
        ToastIt(t('ACCOUNT_IS_OPEN_ALREADY'));
        openSignUp();
      } else {
        order(
          () => define(authenticationInfo),
          () => {
            logEvent('open_account_payment_success');
            sendAttributionEvent('f6qz2k');
            openSignUp();
          },
        );
      }
    });
  return { isBusy: isAsking || isBusy, handleDefineCustomer: () => void handleDefineCustomer() };
}
