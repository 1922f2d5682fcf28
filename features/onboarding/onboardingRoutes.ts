import type { OnboardingRequest } from '@/api/onboarding';
import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';
import type { RejectedStepGroup } from './shared/rejectedGroups';

/** Proving who one is, in the stack of account opening. */
export type OnboardingRoutes = {
  OpeningNewAccountStepsManual: undefined;
  AccountTypeSelectionScreen: undefined;
  DocumentUploadScreen: undefined;
  PersonalInfoScreen: undefined;
  MobileNumberScreen: undefined;
  OTPVerificationScreen: object | undefined;
  SignatureScreen: undefined;
  VideoInstructionScreen: undefined;
  VideoRecordingScreen: undefined;
  VideoPreviewScreen: object | undefined;
  AdditionalInfoScreen: undefined;
  /** Without parameters it begins a new request. */
  ManualOpenAccountScreen:
    | {
        requestId: string;
        /** Only the rejected steps are done again. */
        isReEdit?: boolean;
        rejectedGroups?: RejectedStepGroup[];
        rejectedRequestData?: OnboardingRequest;
      }
    | undefined;
};

export const onboardingScreens: Screens<OnboardingRoutes> = {
  OpeningNewAccountStepsManual: comingSoon,
  AccountTypeSelectionScreen: comingSoon,
  DocumentUploadScreen: comingSoon,
  PersonalInfoScreen: comingSoon,
  MobileNumberScreen: comingSoon,
  OTPVerificationScreen: comingSoon,
  SignatureScreen: comingSoon,
  VideoInstructionScreen: comingSoon,
  VideoRecordingScreen: comingSoon,
  VideoPreviewScreen: comingSoon,
  AdditionalInfoScreen: comingSoon,
  ManualOpenAccountScreen: comingSoon,
};
