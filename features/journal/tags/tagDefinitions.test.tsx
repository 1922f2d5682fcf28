import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { toggleTagValueStatus } from '@/api/analyticalTags';
import { appQueryClient } from '@/core/queryClient';
import { logIn, testBackend } from '@/testing/testSession';
import { useCreateTagDefinition, useTagDefinitions, useToggleTagValueStatus } from './tagDefinitionQueries';

const backend = testBackend();
const shop = 'business-toranj';

beforeAll(() => logIn('maryam@pelora.example'));

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={appQueryClient}>{children}</QueryClientProvider>
);

test('a change whose answer was lost, or that a colleague has made, is not made a second time', async () => {
  const { result } = renderHook(
    () => ({
      ...useTagDefinitions(shop),
      create: useCreateTagDefinition(shop).mutateAsync,
      toggle: useToggleTagValueStatus(shop).mutateAsync,
    }),
    { wrapper },
  );
  await waitFor(() => expect(result.current.tagDefinitions).toHaveLength(2));
  const value = () => result.current.tagDefinitions[0].tagValues![0];
  const { _id } = value();

  backend.failNext({
    path: `/accounting/analytical-tags/values/company/${shop}/${_id}/toggle-active`,
    breaks: 'after',
  });
  await act(() => result.current.toggle(_id));
  await waitFor(() => expect(value().isActive).toBe(false));

  // A colleague has switched the value on again, and the user wants the same.
  await act(() => toggleTagValueStatus(shop, _id));
  await act(() => result.current.toggle(_id));
  await waitFor(() => expect(value().isActive).toBe(true));

  backend.failNext({ path: '/accounting/analytical-tags/definitions', breaks: 'after' });
  const reply = await act(() => result.current.create({ name: 'فصل' }));
  await waitFor(() => expect(result.current.tagDefinitions).toHaveLength(3));
  expect(reply.data?.tagDefinition._id).toBe(result.current.tagDefinitions[2]._id);
});
