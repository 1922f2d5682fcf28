import { createAppStack } from '@/ui/appStack';
import { lazyScreen } from '@/ui/lazyScreen';
import { LandingScreen } from '../screens/LandingScreen';
import type { LoginRoutes } from './loginRoutes';
import { LoginScreen } from './loginScreen';

const Stack = createAppStack<LoginRoutes>();

// Only the first screen comes with the stack.
const OTPScreen = lazyScreen(() => import('../screens/OTPScreen'));
const MobileOTPScreen = lazyScreen(() => import('../screens/MobileOTPScreen'));
const MobileReconcileScreen = lazyScreen(() => import('../screens/MobileReconcileScreen'));
const CompleteProfileScreen = lazyScreen(() => import('../screens/CompleteProfileScreen'));
const SmsOTPScreen = lazyScreen(() => import('../screens/SmsOTPScreen'));
const RulesScreen = lazyScreen(() => import('../screens/RulesScreen'));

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
