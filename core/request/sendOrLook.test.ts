import { renderHook } from '@testing-library/react';
import { onlineManager } from '@tanstack/react-query';
import type { ApiEnvelope } from './apiRequest';
import { endRequestSession } from './session';
import { ownFailureText, removeOrLook, sendOrLook, useSendOnce } from './sendOrLook';

const done = { success: true };
const refused = { success: false, message: 'no' };
const unknown = { success: false, message: 'MAY_HAVE_BEEN_SAVED' };

test.each<[string, ApiEnvelope | undefined, ApiEnvelope | undefined, boolean, ApiEnvelope | undefined]>([
  ['an answer that was lost', undefined, done, true, done],
  ['a change that was not made', undefined, done, false, undefined],
  ['a server that is out of reach', undefined, undefined, true, unknown],
  ['a list that is refused', undefined, refused, true, unknown],
  ['a refusal', refused, done, false, refused],
  ['a refusal where nothing can be seen', refused, undefined, true, refused],
  ['somebody else who was quicker', refused, done, true, done],
])('%s is told as what it is', async (_, reply, list, found, outcome) => {
  const steps = [async () => reply, async () => list, () => found] as const;
  const result = await removeOrLook<ApiEnvelope>(...steps);
  expect(result).toEqual(outcome);
  // A refusal counts as done for removals only, as somebody else may have removed the record.
  expect(await sendOrLook<ApiEnvelope>(...steps)).toEqual(reply ?? outcome);
  expect(ownFailureText(result, 'problem')).toBe(outcome === unknown ? 'MAY_HAVE_BEEN_SAVED' : 'problem');
});

test('a device that is offline has changed nothing', async () => {
  onlineManager.setOnline(false);
  const nothing = async () => undefined;
  expect(await sendOrLook(nothing, nothing, () => true)).toBeUndefined();
  onlineManager.setOnline(true);
});

test('a record whose answer was lost is never made twice, however late the server is', async () => {
  const records: string[] = [];
  let list: { success: boolean } | undefined = done;
  const { result } = renderHook(() => useSendOnce<{ _id: string }>());
  const press = async (input?: string) => {
    const create = jest.fn(async () => undefined);
    const before = records.length;
    const reply = await result.current(
      create,
      async () => list,
      () => records.length > before && { _id: records[before] },
      input,
    );
    return [reply, create.mock.calls.length];
  };

  expect(await press()).toEqual([undefined, 1]);
  list = undefined;
  expect(await press()).toEqual([unknown, 0]);
  list = done;
  records.push('late');
  expect(await press()).toEqual([{ success: true, _id: 'late' }, 0]);
  // The late record has answered the first press, so the next press is for a new record.
  expect(await press('one')).toEqual([undefined, 1]);
  records.push('one');
  // Other input means another record.
  expect(await press('two')).toEqual([undefined, 1]);
  records.push('two');
  expect(await press('two')).toEqual([{ success: true, _id: 'two' }, 0]);
});

test('what is done to a document is done once, whichever screen sends it', async () => {
  const records: string[] = [];
  let list: { success: boolean } | undefined;
  let answer = Promise.resolve<ApiEnvelope | undefined>(undefined);
  const press = async (input: string, invoice = 'A') => {
    // Each press comes from a screen of its own.
    const { result, unmount } = renderHook(() => useSendOnce(invoice));
    const send = () => {
      records.push(input);
      return answer;
    };
    const reply = result.current(
      send,
      async () => list,
      () => records.includes(input),
      input,
    );
    unmount();
    return reply;
  };

  expect(await press('two')).toEqual(unknown);
  expect(await press('two')).toEqual(unknown);
  list = done;
  expect(await press('two')).toEqual(done);
  expect(records).toEqual(['two']);

  // The earlier change turns up after all. The user is told, and the newer input is sent only at the next press.
  list = undefined;
  expect(await press('three')).toEqual(unknown);
  list = done;
  expect(await press('four')).toEqual(unknown);
  expect(records).toEqual(['two', 'three']);
  expect(await press('four')).toEqual(done);
  expect(await press('four', 'B')).toEqual(done);
  expect(records).toEqual(['two', 'three', 'four', 'four']);

  // The second press waits for the first one. That is refused, so the second one is sent.
  let refuse = (_reply: ApiEnvelope) => {};
  answer = new Promise((resolve) => (refuse = resolve));
  const waiting = [press('five'), press('six')];
  expect(records).toHaveLength(5);
  answer = Promise.resolve(done);
  refuse(refused);
  expect(await Promise.all(waiting)).toEqual([refused, done]);

  // Another user signs in, who has sent nothing yet.
  answer = Promise.resolve(undefined);
  list = undefined;
  expect(await press('seven')).toEqual(unknown);
  endRequestSession();
  expect(await press('eight')).toEqual(unknown);
  expect(records.slice(-2)).toEqual(['seven', 'eight']);
});
