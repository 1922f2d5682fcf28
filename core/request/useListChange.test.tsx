import type { ReactNode } from 'react';
import { act, renderHook } from '@testing-library/react';
import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { appQueryClient } from '@/core/queryClient';
import { useListChange } from './useListChange';

test('a list shows what was done while its answer is still missing', async () => {
  jest.useFakeTimers();
  const records: string[] = [];
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={appQueryClient}>{children}</QueryClientProvider>
  );
  const never = new Promise<undefined>(() => undefined);
  const { result } = renderHook(
    () => ({
      list: useQuery({ queryKey: ['notes', 'shop'], queryFn: async () => [...records] }),
      change: useListChange(['notes'], (note: string) => (records.push(note), never), 'problem'),
    }),
    { wrapper },
  );
  await act(() => jest.advanceTimersByTimeAsync(100));
  act(() => void result.current.change.mutateAsync('milk'));
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(result.current.list.data).toEqual([]);
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(result.current.list.data).toEqual(['milk']);
  jest.useRealTimers();
});
