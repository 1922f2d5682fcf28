import type { ReactNode } from 'react';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { DestinationType } from '@/api/bankTransfers';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { signInAtBank } from '@/testing/passBankLogin';
import { signIn, testBackend } from '@/testing/testSession';
import { useOwner } from './useOwner';

const ali = 'IR470120000000004512879630';
const company = 'IR730170000000102345678009';
const backend = testBackend();

beforeAll(async () => {
  await signIn('maryam@pelora.example', 'business-toranj');
  await signInAtBank();
});
beforeEach(() => backend.clearRequests());

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={appQueryClient}>{children}</QueryClientProvider>
);
const ask = (type: DestinationType, number: string) =>
  renderHook(({ asked }) => useOwner(type, asked), { wrapper, initialProps: { asked: number } });

test('a name only ever stands beside the number that it was asked for', async () => {
  backend.failNext({ path: '/neobank/ibanInfo', delayMs: 300 });
  const { result, rerender } = ask('IBAN', ali);
  rerender({ asked: ali.slice(0, -1) });
  expect(result.current).toMatchObject({ owner: undefined, isLoading: false, failure: '' });
  rerender({ asked: company });
  await waitFor(() => expect(result.current.owner?.name).toBe('شرکت قهوه البرز'));
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(result.current.owner?.name).toBe('شرکت قهوه البرز');
  rerender({ asked: ali });
  expect(result.current.owner?.name).toBe('علی رضایی');
  expect(backend.requests('/neobank/ibanInfo')).toHaveLength(2);
});

test('a number whose owner wasn’t found is asked for again after another one or the clear button alone', async () => {
  const wrong = `${ali.slice(0, -1)}1`;
  const { result, rerender } = ask('IBAN', wrong);
  const askAgain = async (asked: string, count: number) => {
    rerender({ asked });
    await waitFor(() => expect(result.current.isLoading).toBe(false));
    expect(backend.requests('/neobank/ibanInfo')).toHaveLength(count);
  };
  await askAgain(wrong, 1);
  await askAgain(wrong.slice(0, -1), 1);
  await askAgain(wrong, 1);
  expect(result.current.failure).not.toBe('');
  await askAgain(ali, 2);
  await askAgain(wrong, 3);
  act(() => result.current.forget());
  await askAgain(wrong, 4);
});

test('nobody is found for a wrong number, nor without a card of one’s own', async () => {
  const iban = ask('IBAN', `${ali.slice(0, -1)}1`);
  await waitFor(() => expect(iban.result.current.failure).toBe('این شماره شبا معتبر نیست.'));
  businessStore.updateHasFetchedBankDataBefore(true);
  const card = ask('CARD', '6104-3374-5128-7633');
  await waitFor(() => expect(card.result.current.failure).toBe('کارت فعالی ندارید.'));
  const deposit = ask('DEPOSIT', '110-810-1045678-1');
  await waitFor(() => expect(deposit.result.current.owner?.name).toBe('رضا کریمی'));
});
