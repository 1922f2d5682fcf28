import { getUserProfile, verifyMobileOtp, verifyProfileEmailChange } from '@/api/account';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { sendOrLook } from '@/core/request/sendOrLook';
import { isUsedUp } from '@/features/account/shared/oneTimeCode/codeRequest';
import { normalizeMobile } from './contact';

/** Refused as used already: the first answer was lost, but the code has worked. */
const unlessUsedUp = async (answer: Promise<ApiEnvelope | undefined>) => {
  const reply = await answer;
  return isUsedUp(reply) ? undefined : reply;
};

/** Makes a number the user's own, once its code is right. `mobile` is "0" and ten digits. */
export const proveMobile = (mobile: string, code: string, verificationId: string) =>
  sendOrLook(
    () => unlessUsedUp(verifyMobileOtp(mobile, code, verificationId)),
    getUserProfile,
    ({ info }) => Boolean(info?.mobileVerifiedAt) && normalizeMobile(info?.mobile) === normalizeMobile(mobile),
  );

/** The same for an e-mail address. */
export const proveEmail = (address: string, code: string, verificationId: string) =>
  sendOrLook(
    () => unlessUsedUp(verifyProfileEmailChange(address, verificationId, code)),
    getUserProfile,
    ({ info }) => info?.email?.toLowerCase() === address.toLowerCase(),
  );
