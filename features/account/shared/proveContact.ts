import { getUserProfile, verifyMobileOtp, verifyProfileEmailChange } from '@/api/account';
import { sendOrLook } from '@/core/request/sendOrLook';
import { normalizeMobile } from './contact';

/** Makes a number the user's own, once its code is right. `mobile` is "0" and ten digits. */
export const proveMobile = (mobile: string, code: string, verificationId: string) =>
  sendOrLook(
    () => verifyMobileOtp(mobile, code, verificationId),
    getUserProfile,
    ({ info }) => Boolean(info?.mobileVerifiedAt) && normalizeMobile(info?.mobile) === normalizeMobile(mobile),
  );

/** The same for an e-mail address. */
export const proveEmail = (address: string, code: string, verificationId: string) =>
  sendOrLook(
    () => verifyProfileEmailChange(address, verificationId, code),
    getUserProfile,
    ({ info }) => info?.email?.toLowerCase() === address.toLowerCase(),
  );
