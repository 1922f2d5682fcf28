import { renderHook } from '@testing-library/react';
import type { ApiEnvelope } from './apiRequest';
import { failureText, sendOrLook, useSendOnce } from './sendOrLook';

const done = { success: true };
const refused = { success: false, message: 'no' };
const unknown = { success: false, message: 'MAY_HAVE_BEEN_SAVED' };

test.each<[string, ApiEnvelope | undefined, boolean | undefined, ApiEnvelope | undefined]>([
  ['an answer that was lost', undefined, true, done],
  ['a change that was not made', undefined, false, undefined],
  ['a server that is out of reach', undefined, undefined, unknown],
  ['a refusal', refused, false, refused],
  ['a refusal where nothing can be seen', refused, undefined, refused],
  ['somebody else who was quicker', refused, true, done],
])('%s is told as what it is', async (_, reply, found, outcome) => {
  expect(
    await sendOrLook(
      async () => reply,
      async () => found,
    ),
  ).toEqual(outcome);
  expect(failureText(outcome, 'problem')).toBe(outcome === unknown ? 'MAY_HAVE_BEEN_SAVED' : 'problem');
});

test('a record whose answer was lost is never made twice, however late the server is', async () => {
  const records: string[] = [];
  let isReachable = true;
  const { result } = renderHook(() => useSendOnce<{ _id: string }>());
  const press = () => {
    const before = records.length;
    const create = jest.fn(async () => undefined);
    const find = () => records.length > before && { _id: records[before] };
    return { create, reply: result.current(create, async () => (isReachable ? find() : undefined)) };
  };

  expect(await press().reply).toBeUndefined();
  isReachable = false;
  const second = press();
  expect(await second.reply).toEqual(unknown);
  expect(second.create).not.toHaveBeenCalled();
  isReachable = true;
  records.push('late');
  const third = press();
  expect(await third.reply).toEqual({ success: true, _id: 'late' });
  expect(third.create).not.toHaveBeenCalled();

  // That one is done with: the next press is for a new record.
  const fourth = press();
  await fourth.reply;
  expect(fourth.create).toHaveBeenCalled();
});
