import { createAppStack } from '@/ui/pages/appStack';
import type { ForceMobileVerifyRoutes } from './forceMobileVerifyRoutes';
import { SendSmsOtpForceScreen } from './verifyMobile/SendSmsOtpForceScreen';
import { VerifyMobileForceScreen } from './verifyMobile/VerifyMobileForceScreen';

const Stack = createAppStack<ForceMobileVerifyRoutes>();

/** Stands in place of the app until the user has proved a mobile number. */
export default function ForceMobileVerifyStack() {
  return (
    <Stack.Navigator initialRouteName="SendSmsOtpForceScreen">
      <Stack.Screen name="SendSmsOtpForceScreen" component={SendSmsOtpForceScreen} />
      <Stack.Screen name="VerifyMobileForceScreen" component={VerifyMobileForceScreen} />
    </Stack.Navigator>
  );
}
