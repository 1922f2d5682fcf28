import type * as api from '@/api/onboarding';
import { get, type Answers } from './server/router';

/** Nobody can ask to become a customer here yet. */
export const onboardingRoutes: Answers<Pick<typeof api, 'getAllOnboardingRequests'>> = {
  getAllOnboardingRequests: get('/neobank/onboarding/', () => ({ data: [] })),
};
