/*
 * Runs the app's own API functions against a test backend, to check how a request to the bank
 * moves from PENDING to COMPLETED, and through a review and back. The helpers send single steps or
 * all of them, and read the newest request again, as the steps' answers don't carry its status.
 * Order matters within each test: a number has to be proven before the personal data is taken, and
 * a video code made before the video. The second test checks that requests and their files stay
 * with the user who sent them.
 */
import { updateCompanyLogo, uploadImage } from '@/api/media';
import {
  createOnboardinRequest,
  generateVideoInstruction,
  getAllOnboardingRequests,
  sendOnboardingPhoneOtp,
  submitPersonalInfo,
  uploadOnboardingDocuments,
  uploadOnboardingSignature,
  uploadOnboardingVideo,
  verifyOnboardingPhoneOtp,
} from '@/api/onboarding';
import { buildRejectedGroups } from '@/features/onboarding/shared/rejectedGroups';
import { logIn, ownersBackend } from '@/testing/testSession';

const backend = ownersBackend();
const mobile = '09120000077';

const info = (mobileNumber: string) => ({
  firstName: 'مریم',
  lastName: 'احمدی',
  nationalCode: '0012345679',
  birthDate: '1370-05-09',
  phoneNumber: '02188776655',
  mobileNumber,
  firstNameEn: 'Maryam',
  lastNameEn: 'Ahmadi',
  fatherNameEn: 'Mohammad',
  maritalStatus: 'SINGLE' as const,
  email: 'maryam@pelora.example',
  province: 'تهران',
  city: 'تهران',
  address: 'خیابان ولیعصر',
  postalCode: '1968734511',
});

const create = async () => (await createOnboardinRequest('PERSONAL_BANK_REGISTRATION'))!.data!._id;
const newest = async () => (await getAllOnboardingRequests())!.data![0];
/**
 * Uses the same function as the backend, so both agree on which groups still have to be mended.
 */
const groupsLeft = async () => buildRejectedGroups((await newest()).steps).map(({ id }) => id);

/**
 * Asks with "09120000077" but verifies with "+989120000077", as replace changes just the first
 * "0". The backend has to treat both as one number.
 */
async function provePhone(id: string, number = mobile) {
  await sendOnboardingPhoneOtp(id, number);
  return verifyOnboardingPhoneOtp(id, number.replace('0', '+98'), backend.lastCode(number)!);
}

const upload = async () => {
  const picture = `data:image/png;base64,${Buffer.from('a picture').toString('base64')}`;
  return (await uploadImage('neobank-onboarding', picture, 'card.png', 'image/png'))!;
};

/**
 * Only the last answer is returned, so a step that fails on the way shows up later, when the
 * status isn't COMPLETED.
 */
async function sendAll(id: string) {
  const { id: file } = await upload();
  await provePhone(id);
  await submitPersonalInfo(id, info('+989120000077'));
  await uploadOnboardingDocuments(id, 'NATIONAL_CARD', file, file, '', '', '9G12345678');
  await uploadOnboardingSignature(id, file!);
  await generateVideoInstruction(id);
  return uploadOnboardingVideo(id, file!);
}

test('a request is filled step by step, reviewed, and mended group by group', async () => {
  const id = await create();
  expect(await submitPersonalInfo(id, info('+989120000077'))).toMatchObject({ message: 'SERVER_MOBILE_NOT_PROVEN' });
  expect(await uploadOnboardingVideo(id, (await upload()).id!)).toMatchObject({ message: 'SERVER_VIDEO_CODE_MISSING' });
  // Neither refused step reached the point where data is stored, so the status hasn't moved.
  expect(await newest()).toMatchObject({ _id: id, status: 'PENDING' });
  expect(await provePhone(id)).toMatchObject({ success: true });
  // The same code works again, as the user may have gone back.
  const code = backend.lastCode(mobile)!;
  expect(await verifyOnboardingPhoneOtp(id, '+989120000077', code)).toMatchObject({ success: true });
  expect(await newest()).toMatchObject({ status: 'IN_PROGRESS' });
  // An open request is given back instead of a second one being made.
  expect(await create()).toBe(id);
  expect(await sendAll(id)).toMatchObject({ success: true });
  expect(await newest()).toMatchObject({ status: 'COMPLETED' });

  const rejectReasons = ['silent'];
  backend.reviewOnboarding({
    reasons: {
      submit_personal_info: rejectReasons,
      send_phone_otp: rejectReasons,
      verify_video_identity: rejectReasons,
    },
  });
  // A reason on send_phone_otp is enough to reject the whole phone group.
  expect(await groupsLeft()).toEqual(['personal_info', 'phone', 'video']);
  // Only asking for a code doesn't complete the group.
  await generateVideoInstruction(id);
  expect(await groupsLeft()).toHaveLength(3);
  // Another number, sent twice because the first answer was lost.
  for (const _try of [1, 2]) {
    // No code is needed for the new number: the first time because the step still has its reasons,
    // the second time because the number equals the one just stored.
    expect(await submitPersonalInfo(id, info('+989120000088'))).toMatchObject({ success: true });
  }
  await provePhone(id, '09120000088');
  expect(await groupsLeft()).toEqual(['video']);
  // While one group is left the status stays REJECTED, and doesn't fall back to IN_PROGRESS.
  expect(await newest()).toMatchObject({ _id: id, status: 'REJECTED' });
  // The code made above still counts, so the video alone ends the last group and completes the
  // request.
  await uploadOnboardingVideo(id, (await upload()).id!);
  expect(await newest()).toMatchObject({ status: 'COMPLETED', steps: {} });

  // A remark without steps leaves nothing to mend, which closes the request for good; a new one
  // can then be made.
  backend.reviewOnboarding({ adminReason: 'no' });
  expect(await newest()).toMatchObject({ status: 'REJECTED', adminReason: 'no' });
  expect(await provePhone(id)).toMatchObject({ message: 'SERVER_REQUEST_CLOSED' });
  expect(await create()).not.toBe(id);
});

test('nobody else sees a request or the papers in it', async () => {
  const id = await create();
  const { id: file, url } = await upload();
  expect(url).toBe('');
  // Tries the id with and without an extension, as neither may lead to the file.
  const addresses = [`${file}.png`, file].map((name) => fetch(`${backend.url}/files/${name}`));
  expect((await Promise.all(addresses)).map(({ status }) => status)).toEqual([404, 404]);
  // Nor can another record give them an address.
  expect(await updateCompanyLogo('business-toranj', file!)).toMatchObject({ success: false });

  await logIn('negar@pelora.example');
  expect((await getAllOnboardingRequests())!.data).toEqual([]);
  // Another user's request gives a 404, the same answer as one that doesn't exist.
  expect(await uploadOnboardingSignature(id, file!)).toMatchObject({ statusCode: 404 });
  // Here the request is the caller's own, so it is the file's owner that leads to the refusal.
  expect(await uploadOnboardingSignature(await create(), file!)).toMatchObject({ message: 'SERVER_FILE_MISSING' });
});
