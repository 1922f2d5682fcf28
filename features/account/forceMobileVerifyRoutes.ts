import type { SentCode } from './verifyMobile/useMobileForm';

/** The routes of the gate that asks for a proved mobile number. */
export type ForceMobileVerifyRoutes = {
  SendSmsOtpForceScreen: undefined;
  VerifyMobileForceScreen: SentCode;
};
