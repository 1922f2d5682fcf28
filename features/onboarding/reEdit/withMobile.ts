import type { OnboardingRequest } from '@/api/onboarding';

/** The request, with another number in what its owner has told. */
export const withMobile = (request: OnboardingRequest, mobileNumber: string): OnboardingRequest => ({
  ...request,
  personalInfo: { ...request.personalInfo, mobileNumber },
});
