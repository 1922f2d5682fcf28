import type { ReconcileCandidate } from '@/api/account';
import { firstScreen } from '@/ui/pages/lazyScreen';
import { stackOf } from '@/ui/pages/stackOf';
import { LoginScreen } from './loginScreen';
import { LandingScreen } from './signIn/LandingScreen';
import type { SentCode } from './verifyMobile/useMobileForm';

export type LoginRoutes = {
  LandingScreen: undefined;
  LoginScreen: undefined;
  OTPScreen: { email: string; verificationId: string; duration: number };
  MobileOTPScreen: SentCode;
  MobileReconcileScreen: { reconcileSessionId: string; candidates?: ReconcileCandidate[]; normalizedMobile: string };
  CompleteProfileScreen: undefined;
  SmsOTPScreen: SentCode;
  RulesScreen: undefined;
};

/** What a signed-out user sees. Only the first screen comes with the stack. */
export const LoginStacks = stackOf<LoginRoutes>({
  LandingScreen,
  LoginScreen,
  OTPScreen: firstScreen(() => import('./signIn/OTPScreen')),
  MobileOTPScreen: firstScreen(() => import('./signIn/MobileOTPScreen')),
  MobileReconcileScreen: firstScreen(() => import('./signIn/MobileReconcileScreen')),
  CompleteProfileScreen: firstScreen(() => import('./verifyMobile/CompleteProfileScreen')),
  SmsOTPScreen: firstScreen(() => import('./verifyMobile/SmsOTPScreen')),
  RulesScreen: firstScreen(() => import('./signIn/RulesScreen')),
});
