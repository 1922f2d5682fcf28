import { stackOf } from '@/ui/pages/stackOf';
import { SendSmsOtpForceScreen } from './verifyMobile/SendSmsOtpForceScreen';
import type { SentCode } from './verifyMobile/useMobileForm';
import { VerifyMobileForceScreen } from './verifyMobile/VerifyMobileForceScreen';

export type ForceMobileVerifyRoutes = {
  SendSmsOtpForceScreen: undefined;
  VerifyMobileForceScreen: SentCode;
};

/** Stands in place of the app until the user has proved a mobile number. */
export default stackOf<ForceMobileVerifyRoutes>({ SendSmsOtpForceScreen, VerifyMobileForceScreen });
