/*
 * Walks one draft through several visits: saved, left by switching business, looked for by another
 * user, then opened again by the first. Each visit mounts the provider anew, so what the last one
 * finds can only have come through storage.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { RequestIPGContextProvider, useIpgRequest } from './RequestIPGContext';

/** Opens the application of a business as one of its managers. */
async function open(userId: string, businessId: string) {
  // Both ids go in before mounting, since the provider builds its storage key from them.
  businessStore.updateSelectedBusinessId(businessId);
  userAccountStore.updateId(userId);
  const { result, unmount } = renderHook(useIpgRequest, { wrapper: RequestIPGContextProvider });
  // Until the stored draft is read the provider renders only the waiting sign, so the hook hasn't
  // run and the result is null.
  await waitFor(() => expect(result.current).toBeTruthy());
  return { result, unmount };
}

test('what steps have saved is there again, for the same user and business alone', async () => {
  const { result, unmount } = await open('maryam', 'cafe');
  const { personalInfo, taxInfo } = result.current.request;
  await act(async () => {
    // Two changes before the next drawing.
    void result.current.updateRequest({ taxInfo: { ...taxInfo, taxEconomicId: '411' } });
    // Builds on the newest draft, not the last drawn one; otherwise it would undo the tax number.
    await result.current.updateRequest({ personalInfo: { ...personalInfo, homeAddress: 'Tehran' } });
  });
  const saved = { taxInfo: { taxEconomicId: '411' }, personalInfo: { homeAddress: 'Tehran' } };
  expect(result.current.request).toMatchObject(saved);
  // Another business is selected while the form is open.
  act(() => businessStore.updateSelectedBusinessId('atelier'));
  await waitFor(() => expect(result.current.request.taxInfo.taxEconomicId).toBe(''));
  unmount();

  const others = await open('reza', 'cafe');
  expect(others.result.current.request.taxInfo.taxEconomicId).toBe('');
  // The other user's draft doesn't replace this one either.
  await act(() => others.result.current.updateRequest({}));
  others.unmount();
  const again = await open('maryam', 'cafe');
  expect(again.result.current).toMatchObject({ request: saved, ownParts: ['taxInfo', 'personalInfo'] });
  // An explicit empty list clears the marks of ownership, while the empty parts leave the draft's
  // contents alone.
  await act(() => again.result.current.updateRequest({}, []));
  expect(again.result.current).toMatchObject({ request: saved, ownParts: [] });
});
