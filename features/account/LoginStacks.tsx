import { createAppStack } from '@/ui/pages/appStack';
import { firstScreen } from '@/ui/pages/lazyScreen';
import type { LoginRoutes } from './loginRoutes';
import { LoginScreen } from './loginScreen';
import { LandingScreen } from './signIn/LandingScreen';

const Stack = createAppStack<LoginRoutes>();

// Only the first screen comes with the stack.
const OTPScreen = firstScreen(() => import('./signIn/OTPScreen'));
const MobileOTPScreen = firstScreen(() => import('./signIn/MobileOTPScreen'));
const MobileReconcileScreen = firstScreen(() => import('./signIn/MobileReconcileScreen'));
const CompleteProfileScreen = firstScreen(() => import('./verifyMobile/CompleteProfileScreen'));
const SmsOTPScreen = firstScreen(() => import('./verifyMobile/SmsOTPScreen'));
const RulesScreen = firstScreen(() => import('./signIn/RulesScreen'));

/** What a signed-out user sees. */
export default function LoginStacks() {
  return (
    <Stack.Navigator initialRouteName="LandingScreen">
      <Stack.Screen name="LandingScreen" component={LandingScreen} />
      <Stack.Screen name="LoginScreen" component={LoginScreen} />
      <Stack.Screen name="OTPScreen" component={OTPScreen} />
      <Stack.Screen name="MobileOTPScreen" component={MobileOTPScreen} />
      <Stack.Screen name="MobileReconcileScreen" component={MobileReconcileScreen} />
      <Stack.Screen name="CompleteProfileScreen" component={CompleteProfileScreen} />
      <Stack.Screen name="SmsOTPScreen" component={SmsOTPScreen} />
      <Stack.Screen name="RulesScreen" component={RulesScreen} />
    </Stack.Navigator>
  );
}
