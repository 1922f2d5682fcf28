import { QueryObserver } from '@tanstack/react-query';
import { appQueryClient } from '@/core/queryClient';
import { expectSuccess, type ApiEnvelope } from './apiRequest';
import { unlessRefused } from './refusals';

test.each<[string, ApiEnvelope | undefined, boolean]>([
  ['a refusal', { success: false, message: 'SERVER_ROLE_MAY_NOT' }, false],
  ['a fault of the server', { success: false, status: 500 }, true],
  ['no answer', undefined, true],
])('what a query does after %s', async (_name, reply, asksAgain) => {
  const error = await expectSuccess(Promise.resolve(reply)).catch((raised: Error) => raised);
  expect(unlessRefused(1)(0, error as Error)).toBe(asksAgain);
  expect(unlessRefused(1)(1, error as Error)).toBe(false);
});

test('what may not be read any more isn’t shown any more', async () => {
  const replies: (ApiEnvelope | undefined)[] = [{ success: true }, undefined, { success: false, statusCode: 403 }];
  const list = new QueryObserver(appQueryClient, {
    queryKey: ['list'],
    queryFn: () => expectSuccess(Promise.resolve(replies.shift())),
    retry: false,
  });
  expect((await list.refetch()).data).toEqual({ success: true });
  expect((await list.refetch()).data).toEqual({ success: true });
  expect(await list.refetch()).toMatchObject({ data: undefined, isError: true });
});
