import { newAccountScreens, type NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { onboardingScreens, type OnboardingRoutes } from '@/features/onboarding/onboardingRoutes';
import { stackOf } from '@/ui/pages/stackOf';

export type OpenAccountStackRoutes = NewAccountRoutes & OnboardingRoutes;

/** Becoming a customer of the partner bank. */
export default stackOf<OpenAccountStackRoutes>({
  ...newAccountScreens,
  ...onboardingScreens,
});
