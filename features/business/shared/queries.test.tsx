import type { ReactNode } from 'react';
import { act, renderHook, waitFor } from '@testing-library/react';
import { QueryClientProvider } from '@tanstack/react-query';
import { appQueryClient } from '@/core/queryClient';
import { t } from '@/core/translations/LanguageProvider';
import { useRemainingStaff } from '@/showcase/parked/functions';
import { signIn, testBackend } from '@/testing/testSession';
import { toBusinessSteps, useCompanyStatisticsData } from './companyStatisticsQueries';
import { useCurrentUserStaffInfo, useStaffListWithStates } from './staffQueries';

const coffee = 'business-toranj';
const backend = testBackend();

beforeAll(async () => {
  await signIn('maryam@pelora.example', coffee);
  appQueryClient.setDefaultOptions({ queries: { retryDelay: 1 } });
});

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={appQueryClient}>{children}</QueryClientProvider>
);

test('steps count as taken only by what the server counts', () => {
  const none = {
    hasCreatedBusiness: true,
    hasCreatedContact: false,
    hasCreatedItem: false,
    hasCreatedInvoice: false,
    hasCreatedPaymentOptions: false,
    hasNeoBankAccounts: false,
    hasPeloraPay: false,
  };
  expect(toBusinessSteps(coffee, null)).toEqual(none);
  const odd = { neoBankACounts: 0, hasSharedPeloraPay: 'true' as unknown as boolean };
  expect(toBusinessSteps(coffee, odd)).toEqual(none);
  expect(toBusinessSteps(coffee, { itemsCount: 2, hasDedicatedPeloraPayPaymentGateway: true })).toEqual({
    ...none,
    hasCreatedItem: true,
    hasPeloraPay: true,
  });
});

test('the statistics of a business, and none without one', async () => {
  const { result, rerender } = renderHook((id: string) => useCompanyStatisticsData(id), { wrapper, initialProps: '' });
  expect(result.current).toMatchObject({ statistics: null, businessSteps: { hasCreatedBusiness: false } });
  rerender(coffee);
  await waitFor(() => expect(result.current.businessSteps.hasCreatedInvoice).toBe(true));
  expect(backend.requests().filter(({ path }) => path.startsWith('/company/statistics'))).toHaveLength(1);
});

test('a failed reload keeps the members that are held', async () => {
  backend.failNext({ path: '/company-user-request/list-current-user/:companyId', status: 400 });
  const { result } = renderHook(
    () => ({
      ...useStaffListWithStates(coffee),
      user: useCurrentUserStaffInfo(coffee),
      others: useRemainingStaff(coffee, ['user-maryam']),
    }),
    { wrapper },
  );
  // Who isn't in a team that couldn't be loaded is no stranger to it.
  expect(result.current.nameOf('user-ali')).toBe(t('loading'));
  await waitFor(() => expect(result.current.nameOf('user-ali')).toBe(t('A_STAFF_MEMBER')));
  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current.staffList).toHaveLength(5));
  expect(result.current.nameOf('user-ali')).toBe(t('unknownStaff'));
  expect(result.current.user?.role).toBe('MANAGER');
  expect(result.current.others.map(({ _id }) => _id)).toEqual(['user-reza', 'user-sara', 'user-kaveh', 'user-unnamed']);

  backend.failNext({ path: '/company-user-request/list-current-user/:companyId', status: 500, times: 9 });
  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current.error).toBeTruthy());
  expect(result.current).toMatchObject({ isEmpty: false, staffList: [{}, {}, {}, {}, {}] });
});
