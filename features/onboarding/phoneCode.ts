import { sendOnboardingPhoneOtp, type OnboardingRequest } from '@/api/onboarding';
import type { t as translate } from '@/core/translations/LanguageProvider';
import { askForCode, codeRequestFailureText, type SendCode } from '@/features/account/shared/oneTimeCode/codeRequest';
import { ToastItAlert } from '@/ui/toasts/toasts';

/** Minutes for which a code counts when the server doesn't say. */
const USUAL_MINUTES = 2;

/** Codes are asked for with a number that begins with "0", where all else has "+98". */
export const withZero = (mobile: string) => mobile.replace(/^\+98/, '0');

/** Sends a code to the number of a request, which names the code too. */
export const sendPhoneCode = async (requestId: string, mobile: string): ReturnType<SendCode> => {
  const reply = await sendOnboardingPhoneOtp(requestId, withZero(mobile));
  const { validInMinute = USUAL_MINUTES } = reply?.data?.phoneVerification ?? reply?.data ?? {};
  return reply && { ...reply, data: { verificationId: requestId, validInMinute } };
};

/**
 * Has the first code sent to a number, given as ten digits, and answers for how many minutes it counts: none where nobody
 * knows whether it was sent. The user is told when it wasn't.
 */
export async function sendFirstCode(requestId: string, digits: string): Promise<number | undefined> {
  const reply = await askForCode(() => sendPhoneCode(requestId, `0${digits}`));
  if (reply?.success) return reply.data?.validInMinute;
  const text = codeRequestFailureText(reply);
  if (text) ToastItAlert(text);
  return undefined;
}

/** Has a code sent to the number of a request in which that was rejected. The user is told when there is none. */
export async function sendCodeAgain({ _id, personalInfo }: OnboardingRequest, t: typeof translate) {
  const mobile = personalInfo?.mobileNumber ?? '';
  const reply = await askForCode(() => sendPhoneCode(_id, mobile));
  if (reply?.success) return { mobile, minutes: reply.data?.validInMinute ?? USUAL_MINUTES };
  const text = reply?.message ? codeRequestFailureText(reply) : t('ERROR_SENDING_OTP');
  if (text) ToastItAlert(text);
  return undefined;
}
