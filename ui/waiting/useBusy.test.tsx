import { act, renderHook } from '@testing-library/react';
import { ToastIt, ToastItAlert, toastStore } from '@/ui/toasts/toasts';
import { useBusy } from './useBusy';

test('a new try takes the errors of the last one away, and no others', async () => {
  const { result } = renderHook(useBusy);
  const run = (action: () => void) => act(() => result.current.run(() => Promise.resolve().then(action)));
  act(() => ToastItAlert('of another form'));
  await run(() => {
    ToastIt('half done');
    throw new Error('refused');
  });
  expect(toastStore.messages.map(({ type }) => type)).toEqual(['alert', 'success', 'alert']);
  await run(() => ToastIt('done'));
  expect(toastStore.messages.map(({ message }) => message)).toEqual(['of another form', 'half done', 'done']);
});

test('a second press that comes just before the end is drawn does nothing', async () => {
  const { result } = renderHook(useBusy);
  const save = jest.fn(async () => undefined);
  await act(async () => {
    const press = result.current.run;
    await press(save);
    await press(save);
  });
  expect(save).toHaveBeenCalledTimes(1);
  await act(() => result.current.run(save));
  expect(save).toHaveBeenCalledTimes(2);
});
