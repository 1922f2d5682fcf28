import { getSmsOtp, verifyMobileOtp } from '@/api/account';
import { userAccountStore } from '@/core/stores/userAccount';
import { codeLanguage, failureText } from '@/features/account/oneTimeCode/codeRequest';
import { useCodeFlow } from '@/features/account/oneTimeCode/useCodeFlow';
import { ToastItAlert } from '@/ui/toasts/toasts';
import type { SentCode } from './useMobileForm';

interface MobileCodeOptions {
  onVerified: () => void;
  /** Takes the code out of the incoming message too. */
  readsSms?: boolean;
}

/** The code that proves the signed-in user's mobile number. */
export function useMobileCode({ mobile, ...sentCode }: SentCode, { onVerified, readsSms }: MobileCodeOptions) {
  const verify = async (code: string, verificationId: string) => {
    const reply = await verifyMobileOtp(mobile, code, verificationId);
    if (!reply?.success) {
      ToastItAlert(failureText(reply));
      return false;
    }
    userAccountStore.updateMobile(mobile);
    onVerified();
    return true;
  };
  const flow = useCodeFlow({ ...sentCode, verify, readsSms });
  return { flow, mobile, resend: () => void flow.request(() => getSmsOtp(mobile, codeLanguage)) };
}

export type MobileCode = ReturnType<typeof useMobileCode>;
