import { randomInt } from 'node:crypto';
import type * as api from '@/api/onboarding';
import { buildRejectedGroups, STEP_GROUPS } from '@/features/onboarding/shared/rejectedGroups';
import { MINUTE, now } from './server/clock';
import { redeemCode, sendCode } from './server/codes';
import { storedFiles } from './server/files';
import { filled, mobile, oneOf, read, text } from './server/input';
import { collection, newId, type Kept } from './server/records';
import { refuse } from './server/refusal';
import { get, own, type Answers, type Call } from './server/router';
import { backendSettings } from './server/settings';
import type { User } from './server/users';

const { post } = own;

/** What the backend keeps of a request to become a customer of the bank. Only its owner ever reads it. */
interface KeptRequest extends api.OnboardingRequest {
  ownerId: string;
  /** The groups of steps that have been sent. */
  sentGroups: string[];
  /** The last code that was asked for, and what it proves. */
  phoneCode?: { mobile: string; verificationId: string };
  /** A proven number, with a "0". Its code works again for some time, as the user may go back or miss the answer. */
  proof?: { mobile: string; code: string; expires: number };
  provenMobiles: string[];
  documents?: object;
  signatureId?: string;
  /** What the video has to say. */
  videoCode?: string;
  videoId?: string;
}

export const onboardingRequests = collection<KeptRequest>('onboardingRequests');

const isOpen = ({ status }: Kept<KeptRequest>) => status !== 'REJECTED';

/** The newest first. */
const requestsOf = (user: Kept<User>) => onboardingRequests.filter(({ ownerId }) => ownerId === user._id).toReversed();

const toRead = ({ _id, status, steps, personalInfo, adminReason }: Kept<KeptRequest>) =>
  structuredClone({ _id, status, steps, personalInfo, adminReason }) as api.OnboardingRequest;

/** The owner's request, as long as it can be worked on: after a review, only where steps were rejected. */
function requestFor({ user, params }: Call<'id'> & { user: Kept<User> }): Kept<KeptRequest> {
  const request = onboardingRequests.get(params.id);
  if (request?.ownerId !== user._id) refuse('SERVER_RECORD_GONE', 404);
  if (!isOpen(request) && !buildRejectedGroups(toRead(request).steps).length) refuse('SERVER_REQUEST_CLOSED');
  return request;
}

/** Stores the data of a step. The last step of a group also removes the reviewer's reasons from the whole group. */
function accept(request: Kept<KeptRequest>, step: api.OnboardingStep, changes: Partial<KeptRequest>) {
  const group = STEP_GROUPS.find(({ stepKeys }) => stepKeys.at(-1) === step);
  const steps = Object.fromEntries(
    Object.entries(toRead(request).steps ?? {}).filter(([key]) => !group?.stepKeys.includes(key)),
  );
  const sentGroups = [...new Set([...request.sentGroups, ...(group ? [group.id] : [])])];
  const isWhole = sentGroups.length === STEP_GROUPS.length && !buildRejectedGroups(steps).length;
  const underWay = isOpen(request) ? 'IN_PROGRESS' : 'REJECTED';
  onboardingRequests.put(request, { ...changes, steps, sentGroups, status: isWhole ? 'COMPLETED' : underWay });
}

/** The files of these ids, if the caller has sent them for this. */
function ownFiles(user: Kept<User>, ids: string[]) {
  if (!ids.every((id) => storedFiles.get(id)?.ownerId === user._id)) refuse('SERVER_FILE_MISSING', 404);
}

const infoShape = {
  firstName: filled,
  lastName: filled,
  nationalCode: filled,
  birthDate: filled,
  phoneNumber: filled,
  mobileNumber: filled,
  firstNameEn: filled,
  lastNameEn: filled,
  fatherNameEn: filled,
  maritalStatus: oneOf('SINGLE', 'MARRIED'),
  email: filled,
  province: filled,
  city: filled,
  address: filled,
  postalCode: filled,
};

const withZero = (number: string) => number.replace(/^\+98/, '0');

/** For developers and tests: the bank's staff rejects the newest request, for reasons by step or with a remark alone. */
export function reviewOnboarding({
  reasons = {},
  adminReason,
}: {
  reasons?: Partial<Record<api.OnboardingStep, string[]>>;
  adminReason?: string;
}) {
  const request = onboardingRequests.at(-1);
  if (!request) return;
  const steps = Object.fromEntries(Object.entries(reasons).map(([step, rejectReasons]) => [step, { rejectReasons }]));
  onboardingRequests.put(request, { status: 'REJECTED', steps, adminReason });
}

export const onboardingRoutes: Answers<typeof api, 'baseUrlCall'> = {
  // Gives back an open request, as the answer to the first one may have been lost.
  createOnboardinRequest: post('/neobank/onboarding', ({ user, body }) => {
    read(body, { type: oneOf('PERSONAL_BANK_REGISTRATION') });
    const request =
      requestsOf(user).find(isOpen) ??
      onboardingRequests.put({
        _id: newId(),
        ownerId: user._id,
        status: 'PENDING',
        sentGroups: [],
        provenMobiles: [],
      });
    return { data: { _id: request._id } };
  }),
  getAllOnboardingRequests: get('/neobank/onboarding/', ({ user }) => ({ data: requestsOf(user).map(toRead) })),
  sendOnboardingPhoneOtp: post('/neobank/onboarding/:id/step/send_phone_otp', (call) => {
    const request = requestFor(call);
    const { phoneNumber } = read(call.body, { phoneNumber: mobile }, 'ENTER_VALID_MOBILE_NUMBER');
    const { data } = sendCode('onboarding', `${request._id}:${phoneNumber}`, request.ownerId, phoneNumber);
    accept(request, 'send_phone_otp', {
      phoneCode: { mobile: phoneNumber, verificationId: data.verificationId },
      proof: undefined,
    });
    return { data: { phoneVerification: data } };
  }),
  verifyOnboardingPhoneOtp: post('/neobank/onboarding/:id/step/verify_phone_number', (call) => {
    const request = requestFor(call);
    const { phoneNumber, otp } = read(call.body, { phoneNumber: filled, otp: filled });
    const number = withZero(phoneNumber);
    const { proof, phoneCode, provenMobiles } = request;
    const isRepeated = proof?.mobile === number && proof.code === otp && proof.expires > now();
    if (!isRepeated) {
      const verificationId = phoneCode?.mobile === number ? phoneCode.verificationId : '';
      redeemCode('onboarding', `${request._id}:${number}`, verificationId, otp);
    }
    accept(request, 'verify_phone_number', {
      proof: isRepeated
        ? { ...proof }
        : { mobile: number, code: otp, expires: now() + backendSettings().codeMinutes * MINUTE },
      provenMobiles: [...new Set([...provenMobiles, number])],
    });
  }),
  submitPersonalInfo: post('/neobank/onboarding/:id/step/submit_personal_info', (call) => {
    const request = requestFor(call);
    const personalInfo = read(call.body, infoShape, 'PLEASE_FILL_ALL_FIELDS_CORRECTLY');
    const { mobileNumber } = personalInfo;
    // A corrected request may have a new number without a code, as the reviewer checks it.
    const isMended = request.steps?.submit_personal_info || request.personalInfo?.mobileNumber === mobileNumber;
    if (!isMended && !request.provenMobiles.includes(withZero(mobileNumber))) refuse('SERVER_MOBILE_NOT_PROVEN');
    accept(request, 'submit_personal_info', { personalInfo });
  }),
  uploadOnboardingDocuments: post('/neobank/onboarding/:id/step/submit_documents', (call) => {
    const request = requestFor(call);
    const { type } = read(call.body, { type: oneOf('NATIONAL_CARD', 'BIRTH_CERTIFICATE') });
    const documents =
      type === 'NATIONAL_CARD'
        ? read(call.body, {
            nationalCardFrontImage: filled,
            nationalCardBackImage: filled,
            nationalCardSerialNumber: filled,
          })
        : read(call.body, { birthCertificateImage: filled, nationalCardReceiptNumber: filled });
    const images = Object.entries(documents).flatMap(([field, value]) => (field.endsWith('Image') ? value : []));
    ownFiles(call.user, images);
    accept(request, 'submit_documents', { documents: { type, ...documents } });
    return { data: {} };
  }),
  uploadOnboardingSignature: post('/neobank/onboarding/:id/step/submit_signature', (call) => {
    const request = requestFor(call);
    const { signatureId } = read(call.body, { signatureId: filled });
    ownFiles(call.user, [signatureId]);
    accept(request, 'submit_signature', { signatureId });
  }),
  generateVideoInstruction: post('/neobank/onboarding/:id/step/generate_video_instruction', (call) => {
    const videoCode = String(randomInt(10_000, 100_000));
    accept(requestFor(call), 'generate_video_instruction', { videoCode });
    return { data: { videoVerification: { verificationCode: videoCode } } };
  }),
  uploadOnboardingVideo: post('/neobank/onboarding/:id/step/verify_video_identity', (call) => {
    const request = requestFor(call);
    const { videoId } = read(call.body, { videoId: text });
    if (!request.videoCode) refuse('SERVER_VIDEO_CODE_MISSING');
    ownFiles(call.user, [videoId]);
    accept(request, 'verify_video_identity', { videoId });
  }),
};
