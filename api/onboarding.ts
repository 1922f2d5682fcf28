import { apiRequest, path } from '@/core/request/apiRequest';

/** The steps of a request, each the last part of the path that submits it. */
export type OnboardingStep =
  | 'submit_personal_info'
  | 'send_phone_otp'
  | 'verify_phone_number'
  | 'submit_documents'
  | 'submit_signature'
  | 'generate_video_instruction'
  | 'verify_video_identity';

/** What the reviewer said about one step. */
interface StepVerdict {
  /** Shown as they are; none when the step isn't rejected. */
  rejectReasons?: string[];
}

/** Who asks to become a customer. Every field is there, empty when it isn't known. */
export interface OnboardingPersonalInfo {
  firstName: string;
  lastName: string;
  nationalCode: string;
  /** In the Jalali calendar: "1370-05-09". */
  birthDate: string;
  /** Of the landline, with the city's code. */
  phoneNumber: string;
  /** "+98" and ten digits. */
  mobileNumber: string;
  firstNameEn: string;
  lastNameEn: string;
  fatherNameEn: string;
  maritalStatus: 'SINGLE' | 'MARRIED' | '';
  email: string;
  /** By their names. */
  province: string;
  city: string;
  address: string;
  postalCode: string;
}

/** A request to become a customer of the partner bank. */
export interface OnboardingRequest {
  _id: string;
  status: 'PENDING' | 'IN_PROGRESS' | 'REJECTED' | 'COMPLETED';
  steps?: Partial<Record<string, StepVerdict>>;
  personalInfo?: Partial<OnboardingPersonalInfo>;
  /** The reviewer's remark, shown as it is. */
  adminReason?: string;
}

const TIMEOUT_MS = 20_000;

export const createOnboardinRequest = (type: string) =>
  apiRequest<{ data: { _id: string } }>('createOnboardinRequest', {
    method: 'POST',
    path: '/neobank/onboarding',
    body: { type },
    timeout: TIMEOUT_MS,
  });

/** The user's requests, the newest first. */
export const getAllOnboardingRequests = () =>
  apiRequest<{ data: OnboardingRequest[] }>('getAllOnboardingRequests', {
    path: '/neobank/onboarding/',
    timeout: TIMEOUT_MS,
    timeoutText: 'getAllOnboardingRequests fetch aborted',
  });

const submit = <P = unknown>(name: string, requestId: string, step: OnboardingStep, body?: object) =>
  apiRequest<P>(name, {
    method: 'POST',
    path: path`/neobank/onboarding/${requestId}/step/${step}`,
    body,
    timeout: TIMEOUT_MS,
  });

interface SentCode {
  verificationId?: string;
  validInMinute?: number;
}

/** The number begins with "0". */
export const sendOnboardingPhoneOtp = (requestId: string, phoneNumber: string) =>
  submit<{ data: SentCode & { phoneVerification?: SentCode } }>('sendOnboardingPhoneOtp', requestId, 'send_phone_otp', {
    phoneNumber,
  });

/** The number begins with "+98". */
export const verifyOnboardingPhoneOtp = (requestId: string, phoneNumber: string, otp: string) =>
  submit('verifyOnboardingPhoneOtp', requestId, 'verify_phone_number', { phoneNumber, otp });

export const submitPersonalInfo = (requestId: string, personalInfo: OnboardingPersonalInfo) =>
  submit('submitPersonalInfo', requestId, 'submit_personal_info', personalInfo);

export type DocumentType = 'NATIONAL_CARD' | 'BIRTH_CERTIFICATE';

/** Pictures are given by the ids of their files. Of each type of document only its own fields are sent. */
export function uploadOnboardingDocuments(
  requestId: string,
  type: DocumentType,
  nationalCardFrontImage = '',
  nationalCardBackImage = '',
  birthCertificateImage = '',
  nationalCardReceiptNumber = '',
  nationalCardSerialNumber = '',
) {
  const fields = {
    NATIONAL_CARD: { nationalCardFrontImage, nationalCardBackImage, nationalCardSerialNumber },
    BIRTH_CERTIFICATE: { birthCertificateImage, nationalCardReceiptNumber },
  }[type];
  const filled = Object.entries(fields).filter(([, value]) => value);
  return submit<{ data: object }>('uploadOnboardingDocuments', requestId, 'submit_documents', {
    type,
    ...Object.fromEntries(filled),
  });
}

export const uploadOnboardingSignature = (requestId: string, signatureId: string) =>
  submit('uploadOnboardingSignature', requestId, 'submit_signature', { signatureId });

/** Gives the code that is read aloud in the video, a new one each time. */
export const generateVideoInstruction = (requestId: string) =>
  submit<{ data: { videoVerification?: { verificationCode?: string } } }>(
    'generateVideoInstruction',
    requestId,
    'generate_video_instruction',
  );

export const uploadOnboardingVideo = (requestId: string, videoId: string) =>
  submit('uploadOnboardingVideo', requestId, 'verify_video_identity', { videoId });

export const baseUrlCall = () =>
  apiRequest('baseUrlCall', {
    path: '',
    isPublic: true,
    timeout: TIMEOUT_MS,
    timeoutText: 'baseUrlCall fetch aborted',
  });
