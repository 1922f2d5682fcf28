import { sendOnboardingPhoneOtp, type OnboardingRequest } from '@/api/onboarding';
import type { t as translate } from '@/core/translations/LanguageProvider';
import { codeRequestFailureText } from '@/features/account/shared/oneTimeCode/codeRequest';
import { ToastItAlert } from '@/ui/toasts/toasts';

type CodeReply = Awaited<ReturnType<typeof sendOnboardingPhoneOtp>>;

/** Minutes for which a code counts when the server doesn't say. */
const USUAL_MINUTES = 2;

/** What the server says of the code that it has sent. */
export const sentCodeOf = (reply: CodeReply) => reply?.data?.phoneVerification ?? reply?.data;

/** Codes are asked for with a number that begins with "0", where all else has "+98". */
export const withZero = (mobile: string) => mobile.replace(/^\+98/, '0');

/**
 * Has the first code sent to a number, given as ten digits, and answers for how many minutes it counts. The user is told
 * when there is none.
 */
export async function sendFirstCode(requestId: string, digits: string): Promise<number | undefined> {
  const reply = await sendOnboardingPhoneOtp(requestId, `0${digits}`);
  if (reply?.success && reply.data?.phoneVerification?.verificationId) {
    return sentCodeOf(reply)?.validInMinute || USUAL_MINUTES;
  }
  const text = codeRequestFailureText(reply);
  if (text) ToastItAlert(text);
  return undefined;
}

/** Has a code sent to the number of a request in which that was rejected. The user is told when there is none. */
export async function sendCodeAgain({ _id, personalInfo }: OnboardingRequest, t: typeof translate) {
  const mobile = personalInfo?.mobileNumber ?? '';
  const reply = await sendOnboardingPhoneOtp(_id, withZero(mobile));
  if (reply?.success) return { mobile, minutes: sentCodeOf(reply)?.validInMinute || USUAL_MINUTES };
  const text = reply?.message ? codeRequestFailureText(reply) : t('ERROR_SENDING_OTP');
  if (text) ToastItAlert(text);
  return undefined;
}
