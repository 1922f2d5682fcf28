import { getLoginOtp, publicMobileSignupOtp } from '@/api/account';
import { getDeviceId } from '@/core/stores/device';
import { codeLanguage } from '@/features/account/shared/oneTimeCode/codeRequest';

/** Sends a code that signs in. `mobile` is "0" and ten digits. */
export const sendMobileCode = async (mobile: string) =>
  publicMobileSignupOtp(mobile, await getDeviceId(), codeLanguage);

/** The same to an e-mail address, or to the mobile number of its user. */
export const sendEmailCode = async (email: string, bySms = false) =>
  getLoginOtp(email, await getDeviceId(), codeLanguage, bySms);
