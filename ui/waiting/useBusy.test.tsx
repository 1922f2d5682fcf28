/*
 * Checks through rendered hooks which toasts a new run clears, and that a second press in the same
 * batch is dropped.
 */
import { act, renderHook } from '@testing-library/react';
import { t } from '@/core/translations/LanguageProvider';
import { ToastIt, ToastItAlert, toastStore } from '@/ui/toasts/toasts';
import { useBusy } from './useBusy';

const shown = () => toastStore.messages.map(({ message }) => message);

test('a new try takes the errors of the last one away, and those told before anything was sent', async () => {
  const [form, other] = [renderHook(useBusy).result, renderHook(useBusy).result];
  // The action runs a microtask later, so its toasts come from within the running attempt, not
  // from the press itself.
  const run = (busy: typeof form, action: () => void) =>
    act(() => busy.current.run(() => Promise.resolve().then(action)));
  await run(other, () => ToastItAlert('of another form'));
  act(() => ToastItAlert('enter a name'));
  await run(form, () => {
    ToastIt('half done');
    throw new Error('refused');
  });
  // `enter a name` went when the run began, while the other form's error stayed; the thrown
  // `refused` is told as the general problem text.
  expect(shown()).toEqual(['of another form', 'half done', t('problem')]);
  await run(form, () => ToastIt('done'));
  expect(shown()).toEqual(['of another form', 'half done', 'done']);
});

test('a second press that comes just before the end is drawn does nothing', async () => {
  const { result } = renderHook(useBusy);
  const save = jest.fn(async () => undefined);
  await act(async () => {
    // Both presses use the function of one render, as `act` holds back the drawing that would free
    // the hook for another run.
    const press = result.current.run;
    await press(save);
    await press(save);
  });
  expect(save).toHaveBeenCalledTimes(1);
  await act(() => result.current.run(save));
  expect(save).toHaveBeenCalledTimes(2);
});
