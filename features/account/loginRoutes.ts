import type { ReconcileCandidate } from '@/api/account';
import type { SentCode } from './verifyMobile/useMobileForm';

/** The routes of the sign-in stack, with what each is given. */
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
