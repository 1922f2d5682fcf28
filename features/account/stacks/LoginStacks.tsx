import { lazy } from 'react';
import { createAppStack } from '@/ui/appStack';
import { LandingScreen } from '../screens/LandingScreen';
import { loadLoginScreen } from './loadLoginScreen';
import type { LoginRoutes } from './loginRoutes';

const Stack = createAppStack<LoginRoutes>();

// Only the first screen comes with the stack.
const LoginScreen = lazy(loadLoginScreen);
const OTPScreen = lazy(() => import('../screens/OTPScreen'));
const MobileOTPScreen = lazy(() => import('../screens/MobileOTPScreen'));
const MobileReconcileScreen = lazy(() => import('../screens/MobileReconcileScreen'));
const CompleteProfileScreen = lazy(() => import('../screens/CompleteProfileScreen'));
const SmsOTPScreen = lazy(() => import('../screens/SmsOTPScreen'));
const RulesScreen = lazy(() => import('../screens/RulesScreen'));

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
