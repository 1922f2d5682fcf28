import { buildRejectedGroups } from '@/features/onboarding/shared/rejectedGroups';
import { begin, changeIn, completeStep, openGroup, retryVideo, stepBack, type Wizard } from './machine';

const reasons = { rejectReasons: ['no'] };
const rejectedRequestData = {
  _id: 'request',
  status: 'REJECTED' as const,
  steps: { submit_personal_info: reasons, verify_phone_number: reasons, submit_documents: reasons },
  personalInfo: { mobileNumber: '+989120000000' },
};
const reEdit = () =>
  begin({
    requestId: 'request',
    isReEdit: true,
    rejectedGroups: buildRejectedGroups(rejectedRequestData.steps),
    rejectedRequestData,
  });
const next = (now: Wizard) => completeStep(now, now);
const doneGroups = ({ rejectedGroups }: Wizard) => rejectedGroups.flatMap(({ id, completed }) => (completed ? id : []));

/** Goes through the steps from first to last, with the step to which "back" leads from each. */
function walk(start: Wizard, last: string) {
  const steps: string[] = [];
  for (let now = start; ; now = next(now)) {
    steps.push(`${now.step} < ${stepBack(now)?.step ?? 'out'}`);
    if (now.step === last) return steps;
  }
}

test('a new request goes through all steps, and never back to the terms', () => {
  expect(walk(begin(undefined), 'success')).toEqual([
    'terms < out',
    'personal_info < out',
    'otp < personal_info',
    'additional_info < otp',
    'account_type < additional_info',
    'documents < account_type',
    'signature < documents',
    'video_instruction < signature',
    'video_recording < video_instruction',
    'video_preview < video_recording',
    'success < out',
  ]);
  expect(begin({ requestId: 'request' }).step).toBe('personal_info');
});

test.each([
  ['personal_info', ['personal_info < rejected_overview', 'additional_info < personal_info']],
  ['phone', ['otp < rejected_overview']],
  ['documents', ['account_type < rejected_overview', 'documents < account_type']],
  ['signature', ['signature < rejected_overview']],
  [
    'video',
    ['video_instruction < rejected_overview', 'video_recording < video_instruction', 'video_preview < video_recording'],
  ],
])('the rejected group %s alone is done again', (group, steps) => {
  expect(walk(openGroup(reEdit(), group), 'rejected_overview')).toEqual([...steps, 'rejected_overview < out']);
});

test('an answer that comes late closes the group that it belongs to, and leaves the user where they are', () => {
  const documents = next(openGroup(reEdit(), 'documents'));
  const phone = openGroup(stepBack(stepBack(documents)!)!, 'phone');
  const after = completeStep(phone, documents);
  expect([after.step, doneGroups(after)]).toEqual(['otp', ['documents']]);

  const account = next(next(next(next(begin(undefined)))));
  const again = stepBack(next(account))!;
  expect(completeStep(again, next(account)).step).toBe('account_type');
});

test('a first request is whole with its video, wherever the user is when the answer comes', () => {
  let preview = begin(undefined);
  while (preview.step !== 'video_preview') preview = next(preview);
  expect(completeStep(retryVideo(preview), preview).step).toBe('success');
});

test('a number that was told anew is the one that the next code goes to', () => {
  const told = completeStep(openGroup(reEdit(), 'personal_info'), openGroup(reEdit(), 'personal_info'), {
    mobile: '+989121111111',
  });
  expect(next(told).requestData?.personalInfo?.mobileNumber).toBe('+989121111111');
});

test('what the user does in a step keeps what an answer has just changed, and does nothing once that has led on', () => {
  const documents = next(openGroup(reEdit(), 'documents'));
  const phone = openGroup(documents, 'phone');
  const overview = changeIn(phone, stepBack)(completeStep(phone, documents));
  expect([overview.step, doneGroups(overview)]).toEqual(['rejected_overview', ['documents']]);

  const mended = next(phone);
  expect(changeIn(phone, stepBack)(mended)).toBe(mended);
});
