/*
 * Checks the toasts from posting to removal, with the real store and host and a fake clock. The
 * store outlives each test, so those that post to it wait or remove until it is empty. The waits
 * rest on the times in the code under test: a posted toast stays 5000 ms and then fades for 500,
 * an inline one stays 2500 and fades as long.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { userAccountStore } from '@/core/stores/userAccount';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { PortalHost } from '@/ui/look/Portal';
import { InlineToast } from './InlineToast';
import { ToastHost } from './ToastHost';
import { noteErrors, ToastIt, ToastItAlert, toastMutationCatchError, toastStore } from './toasts';

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const post = (message: string) => act(() => ToastIt(message));
const shown = () => screen.queryAllByRole('alert').map((card) => card.textContent);

beforeEach(() => {
  // The fake clock moves `Date.now` too, from which the host reckons the time left and
  // `noteErrors` the age of an error.
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

function renderApp() {
  const app = (isSheetOpen: boolean) => (
    <>
      <PortalHost>page</PortalHost>
      <ToastHost />
      {isSheetOpen && (
        <div data-testid="sheet">
          <PortalHost>sheet</PortalHost>
        </div>
      )}
    </>
  );
  const { rerender } = render(app(false));
  return { openSheet: () => rerender(app(true)) };
}

test('each toast goes after its own five seconds, and a tap ends it early', () => {
  renderApp();
  post('one');
  wait(1000);
  post('two');
  wait(1000);
  post('three');
  expect(shown()).toEqual(['one', 'two', 'three']);
  fireEvent.click(screen.getByText('two'));
  wait(600);
  expect(shown()).toEqual(['one', 'three']);
  wait(3000);
  // It is now 5600: 'one' began to leave at 5000 and was gone by 5500, while 'three', posted at
  // 2000, stays until 7000.
  expect(shown()).toEqual(['three']);
  wait(1900);
  expect(toastStore.messages).toEqual([]);
});

test('a failure told again stands there once, and stays as long as a new one', () => {
  renderApp();
  post('same');
  wait(2000);
  post('same');
  expect(shown()).toEqual(['same']);
  // That makes 6900 since the first post but 4900 since the second, which replaced the toast with
  // one of a new id.
  wait(4900);
  expect(shown()).toEqual(['same']);
  wait(700);
  expect(shown()).toEqual([]);
});

test('the next press takes away what was told before anything was sent, but not what happened by itself', () => {
  renderApp();
  render(<PrimaryButton title="save" onPress={() => ToastItAlert('enter a price')} />);
  act(() => {
    toastStore.updateMessages('removed from the team', 'alert');
    ToastItAlert('enter a name');
  });
  // `ToastItAlert` outside a try registers its toast for removal at the next press, while a direct
  // `updateMessages` doesn't.
  fireEvent.click(screen.getByRole('button'));
  expect(shown()).toEqual(['removed from the team', 'enter a price']);
  wait(5600);
});

test('whatever is pressed after a failed try takes its error away, once that could be read', () => {
  renderApp();
  render(<PrimaryButton title="send a code" onPress={() => undefined} />);
  const fail = (message: string) =>
    act(() => {
      // An alert told between these two calls belongs to the try, so `end` registers its removal
      // and `ToastItAlert` doesn't.
      const end = noteErrors();
      ToastItAlert(message);
      end();
    });
  fail('not saved');
  fireEvent.click(screen.getByRole('button'));
  fail('wrong password');
  wait(1000);
  fireEvent.click(screen.getByRole('button'));
  // The first press came 0 ms after its error, within the 700 ms in which it counts as unread, and
  // used up that removal. The second came after 1000 ms, so 'wrong password' went.
  expect(shown()).toEqual(['not saved']);
  wait(5600);
});

test('a window that opens takes the toasts over without starting them anew', () => {
  const { openSheet } = renderApp();
  post('saved');
  wait(3000);
  openSheet();
  expect(screen.getByTestId('sheet').textContent).toBe('sheetsaved');
  expect(shown()).toEqual(['saved']);
  // This makes 5600 in all: had the time begun anew at 3000, the toast would stand until 8000.
  wait(2600);
  expect(shown()).toEqual([]);
});

function Page() {
  const [message, setMessage] = useState('');
  return (
    <>
      <PrimaryButton title="try again" onPress={() => undefined} />
      <button onClick={() => setMessage('first')}>1</button>
      <button onClick={() => setMessage('second')}>2</button>
      <InlineToast message={message} type="alert" onHide={() => setMessage('')} />
    </>
  );
}

test('an inline toast shows again after it has gone', () => {
  render(<Page />);
  for (const [button, message] of [
    ['1', 'first'],
    ['2', 'second'],
  ]) {
    fireEvent.click(screen.getByText(button));
    wait(2400);
    expect(shown()).toEqual([message]);
    // By now `onHide` has cleared the message and unmounted the banner, so the second text gets a
    // new one with its own fade and timer.
    wait(700);
    expect(shown()).toEqual([]);
  }
});

test('an error in an inline toast goes with the next try', () => {
  render(<Page />);
  fireEvent.click(screen.getByText('1'));
  expect(shown()).toEqual(['first']);
  fireEvent.click(screen.getByText('try again'));
  expect(shown()).toEqual([]);
});

test.each([
  ['the text of the server', new Error('invoiceNotFound'), 'invoiceNotFound'],
  ['the fallback for a generic message', new Error('Failed to delete item'), 'deleteItemProblem'],
  ['the fallback for an empty message', new Error(''), 'deleteItemProblem'],
  ['the fallback for a thrown text', 'offline', 'deleteItemProblem'],
])('a failed change posts one toast with %s', (_, error, key) => {
  const posted = jest.fn();
  toastMutationCatchError(error, posted, (text) => `<${text}>`, 'deleteItemProblem');
  expect(posted.mock.calls).toEqual([[`<${key}>`]]);
});

test('an alert is posted as one', () => {
  ToastItAlert('no');
  expect(toastStore.messages.at(-1)).toMatchObject({ message: 'no', type: 'alert' });
  // No host is drawn here, so the toast stays until it is removed by hand; an unknown text changes
  // nothing.
  toastStore.removeMessage('unknown');
  toastStore.removeMessage('no');
  expect(toastStore.messages).toEqual([]);

  // The page about the ended session says enough.
  userAccountStore.updateHasSessionExpired(true);
  ToastItAlert('try again');
  // Set back before the check, so that a failing one can't leave the flag on for other tests.
  userAccountStore.updateHasSessionExpired(false);
  expect(toastStore.messages).toEqual([]);
});
