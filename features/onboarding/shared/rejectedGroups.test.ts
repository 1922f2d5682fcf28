/*
 * Checks how reviewed steps are gathered into groups, and how those are then worked through one by
 * one. The ids of steps and groups are those of `STEP_GROUPS`.
 */
import { buildRejectedGroups, getNextGroupIndex, markGroupCompleted } from './rejectedGroups';

/**
 * Called without reasons it gives an empty list, which counts as not rejected.
 */
const verdict = (...rejectReasons: string[]) => ({ rejectReasons });

test.each<[string, Parameters<typeof buildRejectedGroups>[0], object]>([
  ['no steps', undefined, {}],
  ['steps without a reason', { submit_signature: verdict(), submit_documents: {} }, {}],
  [
    'one step stands for its group',
    { send_phone_otp: verdict('late'), verify_phone_number: verdict('another’s') },
    { phone: { verify_phone_number: ['another’s'] } },
  ],
  ['unless it has no reason itself', { send_phone_otp: verdict('late') }, { phone: { send_phone_otp: ['late'] } }],
  [
    'groups in their own order',
    { verify_video_identity: verdict('dark'), submit_personal_info: verdict('name', 'city') },
    { personal_info: { submit_personal_info: ['name', 'city'] }, video: { verify_video_identity: ['dark'] } },
  ],
])('%s', (_, steps, expected) => {
  const groups = buildRejectedGroups(steps);
  // Compared as a list of pairs, so the order of the groups matters too.
  expect(groups.map(({ id, rejectReasons }) => [id, rejectReasons])).toEqual(Object.entries(expected));
});

test('the groups are done one after the other', () => {
  const reasons = verdict('no');
  const groups = buildRejectedGroups({ submit_documents: reasons, submit_signature: reasons });
  // `start` itself is left out of the search: from 0 the next is 1, and from 1 there is none.
  expect([getNextGroupIndex(groups), getNextGroupIndex(groups, 0), getNextGroupIndex(groups, 1)]).toEqual([0, 1, -1]);
  const half = markGroupCompleted(groups, 'documents');
  // The first list must stay as it was: marking gives a new one.
  expect([getNextGroupIndex(half), groups[0].completed]).toEqual([1, false]);
  expect(getNextGroupIndex(markGroupCompleted(half, 'signature'))).toBe(-1);
});
