import type { DocumentType, OnboardingPersonalInfo, OnboardingRequest } from '@/api/onboarding';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';
import type { RejectedStepGroup } from './shared/rejectedGroups';

/** The first thing that an applicant tells. */
export type ApplicantName = Pick<OnboardingPersonalInfo, 'firstName' | 'lastName' | 'nationalCode'>;

/** What the applicant tells after it. */
export type AdditionalInfo = Omit<OnboardingPersonalInfo, keyof ApplicantName | 'mobileNumber'>;

/** The two choices of identity papers. */
export type AccountType = 'OPEN_ACCOUNT_WITH_SMART_IDENTITY_CARD' | 'OPEN_ACCOUNT_WITH_IDENTITY_CARD_RECEIPT';

/** Goes with every screen while the rejected groups of a request are done again. */
export interface ReEditParams {
  requestId: string;
  isReEdit: true;
  rejectedRequestData: OnboardingRequest;
  /** Marked with what has been sent again so far. */
  rejectedGroups: RejectedStepGroup[];
  currentGroupIndex: number;
}

/**
 * What the screens hand on, each with its own part added. When a rejected request is corrected, the earlier parts may
 * be missing.
 */
type FirstPass<Parts extends object> = { requestId: string; isReEdit?: undefined } & Parts;
type Passed<Parts extends object> = FirstPass<Parts> | (ReEditParams & Partial<Parts>);

interface Told {
  personalInfo: ApplicantName;
  /** "+98" and ten digits. */
  mobile: string;
}

type ToldAll = Told & { additionalInfo: AdditionalInfo; accountType: AccountType };

/** Becoming a customer by a request that is reviewed, in the stack of account opening: all in one screen, or one by one. */
export type OnboardingRoutes = {
  OpeningNewAccountStepsManual: undefined;
  AccountTypeSelectionScreen: Passed<Omit<ToldAll, 'accountType'>>;
  DocumentUploadScreen: Passed<ToldAll> & { accountType: AccountType; type: DocumentType };
  PersonalInfoScreen: Passed<object>;
  MobileNumberScreen: { requestId: string; accountType?: AccountType; personalInfo: ApplicantName };
  OTPVerificationScreen: Passed<Told> & {
    mobile: string;
    /** Minutes for which the code counts. */
    duration?: number;
    /** Seconds that are left of them. */
    durationRemaining?: number;
    /** When the code was asked for. */
    otpRequestedAt?: number;
  };
  SignatureScreen: Passed<ToldAll>;
  VideoInstructionScreen: Passed<ToldAll>;
  VideoRecordingScreen: Passed<ToldAll> & { verificationCode: string };
  VideoPreviewScreen: Passed<ToldAll> & { verificationCode: string; videoUri: string };
  /** Names and number are always there. */
  AdditionalInfoScreen: Passed<Told> & Told;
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
  OpeningNewAccountStepsManual: lazyScreen(() => import('./terms/OpeningNewAccountStepsManual')),
  AccountTypeSelectionScreen: lazyScreen(
    () => import('./documents/AccountTypeSelectionScreen'),
    'OPENING_ACCOUNT_DOCUMENT_TYPE',
  ),
  DocumentUploadScreen: lazyScreen(() => import('./documents/DocumentUploadScreen'), 'UPLOAD_DOCUMENTS'),
  PersonalInfoScreen: lazyScreen(() => import('./person/PersonalInfoScreen'), 'PERSONAL_INFORMATION'),
  MobileNumberScreen: lazyScreen(() => import('./person/MobileNumberScreen'), 'MOBILE_NUMBER'),
  OTPVerificationScreen: lazyScreen(() => import('./person/OTPVerificationScreen'), 'VERIFY_MOBILE_NUMBER'),
  SignatureScreen: lazyScreen(() => import('./signature/SignatureScreen'), 'CREATE_SIGNATURE'),
  VideoInstructionScreen: lazyScreen(() => import('./video/VideoInstructionScreen'), 'VIDEO_INSTRUCTIONS_TITLE'),
  VideoRecordingScreen: lazyScreen(() => import('./video/VideoRecordingScreen')),
  VideoPreviewScreen: lazyScreen(() => import('./video/VideoPreviewScreen'), 'VIDEO_PREVIEW'),
  AdditionalInfoScreen: lazyScreen(() => import('./person/AdditionalInfoScreen'), 'USER_ADDITIONAL_INFO'),
  ManualOpenAccountScreen: lazyScreen(() => import('./wizard/ManualOpenAccountScreen')),
};
