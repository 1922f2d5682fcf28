import { createAppStack } from '@/ui/appStack';
import { SendSmsOtpForceScreen } from '../screens/SendSmsOtpForceScreen';
import { VerifyMobileForceScreen } from '../screens/VerifyMobileForceScreen';
import type { ForceMobileVerifyRoutes } from './forceMobileVerifyRoutes';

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
