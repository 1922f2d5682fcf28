/*
 * Checks how the app's windows behave under presses, keys, timers and navigation, by rendering
 * them into a simulated page and reading the result from the DOM. Each test runs on fake timers,
 * so delays are stepped through exactly and nothing waits in real time. The camera is replaced by
 * a stub whose latest props the scanner test calls directly. Beside the windows, the script that
 * adapts web pages to the app and the scrolling of nested lists are covered.
 */
import type { ReactElement } from 'react';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { BarcodeCameraProps } from '@/core/platform/pictures/BarcodeCamera';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { List } from '@/ui/lists/List';
import { IN_APP_CLEANUP_SCRIPT } from '@/ui/pages/frames/InAppWebPage';
import { BarcodeScannerModal } from '@/ui/pictures/BarcodeScannerModal';
import { holdAllPresses, pressOnce } from '@/ui/look/heldPresses';
import { PortalHost } from '@/ui/look/Portal';
import { AppText } from '@/ui/text/AppText';
import { toastStore } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { BottomSheetModal } from './BottomSheetModal';
import { ConfirmModal } from './ConfirmModal';
import { ModalWindow } from './ModalWindow';

/**
 * Set anew on each render of the stub, so a test that reads it at the moment of a call gets the
 * callbacks of the latest render.
 */
let camera: BarcodeCameraProps;
jest.mock('@/core/platform/pictures/BarcodeCamera', () => ({
  BarcodeCamera: (props: BarcodeCameraProps) => {
    camera = props;
    return null;
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Wrapped in `act` so that state changes made by the timers are rendered before the next
 * expectation.
 */
const passTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const pressEscape = () => fireEvent.keyUp(document, { key: 'Escape' });
/**
 * Takes the first hidden element inside the dialog as the area beside the sheet. It fails if there
 * is no dialog or more than one.
 */
const pressBeside = () => fireEvent.click(screen.getByRole('dialog').querySelector('[aria-hidden]') as Element);

// The columns are the props, the number of buttons shown, and whether Escape or a press beside the
// sheet closes it. The last row shows that being busy wins over the close button: the button is
// still drawn, but nothing closes.
test.each([
  ['with a close button', { hasCloseBtn: true }, 1, true],
  ['that back may close', { enableBackBtn: true }, 0, true],
  ['that must be answered', {}, 0, false],
  ['that saves', { hasCloseBtn: true, isBusy: true }, 1, false],
])('a sheet %s', (_, props, buttons, closes) => {
  const onModalClose = jest.fn();
  render(<BottomSheetModal onModalClose={onModalClose} {...props} />);
  expect(screen.queryAllByRole('button')).toHaveLength(buttons);
  // The mock does not hide the sheet, so it is still open for the second way of closing; hence the
  // count is cleared at the start of each round.
  for (const press of [pressEscape, pressBeside]) {
    onModalClose.mockClear();
    press();
    // A second press within the delay must not lead to a second call.
    press();
    // The owner is told exactly 100 ms after the press: nothing at 99, one call a millisecond
    // later.
    passTime(99);
    expect(onModalClose).not.toHaveBeenCalled();
    passTime(1);
    expect(onModalClose).toHaveBeenCalledTimes(closes ? 1 : 0);
  }
});

test('a sheet that its owner hides asks for nothing', () => {
  const onModalClose = jest.fn();
  const { rerender } = render(<BottomSheetModal onModalClose={onModalClose} hasCloseBtn />);
  pressEscape();
  // Hidden before the 100 ms of the Escape press are over. The pending call has to be dropped,
  // since the owner has already closed the sheet and would otherwise be asked again.
  rerender(<BottomSheetModal isModalVisible={false} onModalClose={onModalClose} hasCloseBtn />);
  passTime(1000);
  expect(onModalClose).not.toHaveBeenCalled();
  expect(screen.queryByRole('dialog')).toBeNull();
});

/**
 * Starts its work through `useBusy` and passes nothing to the window around it, so the window has
 * to notice the saving without a prop.
 */
function Saving({ save }: { save: () => Promise<void> }) {
  const { run } = useBusy();
  return <PrimaryButton title="Save" onPress={() => void run(save)} />;
}

test('a window in which something is saved stays, and takes no input, whatever it is made of', async () => {
  const onClose = jest.fn();
  // Replaced by the promise's `resolve` once saving starts, which lets the test decide when the
  // save ends.
  let answer = (): void => undefined;
  render(
    <ModalWindow animationType="none" onClose={onClose}>
      <input />
      <Saving save={() => new Promise((resolve) => (answer = resolve))} />
    </ModalWindow>,
  );
  // `fireEvent` returns false when a handler has prevented the event's default, so true means that
  // the key would reach the input.
  const takesKeys = () => fireEvent.keyDown(screen.getByRole('textbox'), { key: 'a' });
  const covers = () => screen.getByRole('dialog').querySelectorAll('[aria-hidden]').length;
  // Lets timers from the opening run out, so that the window is settled when its covers are first
  // counted.
  passTime(1000);
  expect([takesKeys(), covers()]).toEqual([true, 0]);

  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  pressEscape();
  // While saving, keys are blocked, one cover lies over the content, and Escape has not called
  // `onClose`.
  expect([takesKeys(), covers(), onClose.mock.calls.length]).toEqual([false, 1, 0]);

  // The async `act` also waits for the promise's follow-up work; without it the window would still
  // count as busy in the next lines.
  await act(async () => answer());
  pressEscape();
  expect([takesKeys(), covers(), onClose.mock.calls.length]).toEqual([true, 0, 1]);
});

test('a question that is being carried out cannot be answered again', () => {
  const handleConfirm = jest.fn();
  const question = (isLoading: boolean) => (
    <ConfirmModal
      modalMessage="Delete?"
      actionButtonText="Yes"
      onModalClose={jest.fn()}
      {...{ handleConfirm, isLoading }}
    />
  );
  const { rerender } = render(question(false));
  const answer = () => fireEvent.click(screen.getByRole('button', { name: 'Yes' }));
  answer();
  // Plays the owner that has begun to carry out the answer. The second click must not reach
  // `handleConfirm`, and the question stays on screen meanwhile.
  rerender(question(true));
  answer();
  expect(handleConfirm).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('dialog', { name: 'Delete?' })).not.toBeNull();
});

test('the scanner hands over one read for each opening', () => {
  const [onBarCodeScanned, setBarcode, onModalClose] = [jest.fn(), jest.fn(), jest.fn()];
  const scanner = (isModalVisible: boolean) => (
    <BarcodeScannerModal {...{ isModalVisible, onBarCodeScanned, setBarcode, onModalClose }} />
  );
  // Looks up `camera` at each call, not once, because reopening the scanner renders the stub with
  // new props.
  const read = (type: string, data: string) => act(() => camera.onRead({ type, data }));
  const { rerender } = render(scanner(true));
  read('ean13', '');
  read('ean13', '1');
  read('ean13', '1');
  rerender(scanner(false));
  rerender(scanner(true));
  read('qr', '2');
  // Of the three reads in the first opening, only one with data '1' arrives: the empty one and the
  // repetition are dropped. Reopening makes the scanner ready for one more, here '2'.
  expect(onBarCodeScanned.mock.calls).toEqual([[{ type: 'ean13', data: '1' }], [{ type: 'qr', data: '2' }]]);
  // With both callbacks given, only `onBarCodeScanned` is used.
  expect(setBarcode).not.toHaveBeenCalled();
  expect(onModalClose).toHaveBeenCalledTimes(2);
  // The store is shared by all tests in this file, so a message left by an earlier one would be
  // counted here too.
  expect(toastStore.messages).toHaveLength(1);
});

test('a page of the website is fitted into the app', () => {
  const postMessage = jest.fn();
  Object.assign(window, { ReactNativeWebView: { postMessage } });
  const padding = 'style="padding-top: 40px"';
  document.body.innerHTML = `
    <nav class="should-hide-in-app e-con-inner" ${padding}></nav>
    <main class="e-con-inner" ${padding}><p><b class="should-show-in-app"></b></p></main>
    <footer class="e-con-inner" ${padding}></footer>`;
  // oxlint-disable-next-line no-eval -- as the web view does
  window.eval(IN_APP_CLEANUP_SCRIPT);
  // Three cases: the nav is marked as hidden in the app and disappears; the main part holds an
  // element marked for the app and loses its 40px of padding; the footer has the same class but no
  // such element, and keeps its padding.
  const look = (tag: string) => (document.querySelector(tag) as HTMLElement).style;
  expect(look('nav').display).toBe('none');
  expect(look('main').paddingTop).toBe('0px');
  expect(look('footer').paddingTop).toBe('40px');
  expect(postMessage).toHaveBeenCalledTimes(1);
});

test('a window gives way to a page that opens over its screen, and is there again afterwards', () => {
  const Stack = createNativeStackNavigator<{ Below: undefined; Above: undefined }>();
  const container = createNavigationContainerRef<{ Below: undefined; Above: undefined }>();
  const Below = () => (
    <ModalWindow animationType="none" label="question" onClose={() => undefined}>
      <AppText>question</AppText>
    </ModalWindow>
  );
  const Above = () => <AppText>page</AppText>;
  render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="Below" component={Below} />
        <Stack.Screen name="Above" component={Above} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(screen.queryByRole('dialog')).not.toBeNull();
  // The stack keeps the lower screen mounted under the new one, so the window does not vanish by
  // unmounting; it has to react to its screen losing focus.
  act(() => container.navigate('Above'));
  expect(screen.queryByRole('dialog')).toBeNull();
  act(() => container.goBack());
  expect(screen.queryByRole('dialog')).not.toBeNull();
});

test('what comes under the finger takes no second press where the first one was, and after a code none at all', async () => {
  const page = (isOpen: boolean) => (
    <PortalHost>
      <AppText>page</AppText>
      {isOpen ? (
        <ModalWindow animationType="none" onClose={jest.fn()}>
          <AppText>window</AppText>
        </ModalWindow>
      ) : null}
    </PortalHost>
  );
  /** Where the topmost window lets no press through. */
  const held = () => {
    // The blocking layer is expected right after the window's text. Without one, all three values
    // are undefined, which `toEqual({})` accepts as empty.
    const { top, height, bottom } = (screen.getByText('window').nextElementSibling as HTMLElement | null)?.style ?? {};
    return { top, height, bottom };
  };
  const { rerender } = render(page(false));
  const target = screen.getByText('page');
  const touches = [{ identifier: 0, pageX: 100, pageY: 500, target }];
  // The touch comes before the window opens, as its position decides where the window will block
  // presses.
  fireEvent.touchStart(target, { touches, changedTouches: touches });
  rerender(page(true));
  // The band reaches 48px to either side of the touch: 500 - 48 = 452 for the top, and 2 * 48 = 96
  // for the height. It is gone after 400 ms.
  expect(held()).toMatchObject({ top: '452px', height: '96px' });
  passTime(400);
  expect(held()).toEqual({});
  // A row may leave only with the server's answer.
  let answer = (): void => undefined;
  // The press blocks the band twice: at once, and again when its promise resolves, because the
  // content may shift only then. The earlier touch at 500 still sets the place.
  act(() => pressOnce(() => new Promise<void>((resolve) => (answer = resolve))));
  expect(held()).toMatchObject({ top: '452px' });
  passTime(400);
  expect(held()).toEqual({});
  await act(async () => answer());
  expect(held()).toMatchObject({ top: '452px' });
  passTime(400);
  // Blocks the whole height instead of a band, and is gone 500 ms later.
  act(holdAllPresses);
  expect(held()).toMatchObject({ top: '0px', bottom: '0px' });
  passTime(500);
  expect(held()).toEqual({});
});

test('a list scrolls in a window that a row of another list has opened', () => {
  const list = (name: string, row: ReactElement) => <List testID={name} data={[name]} renderItem={() => row} />;
  const window = (
    <ModalWindow animationType="none" onClose={jest.fn()}>
      {list('inner', <AppText>account</AppText>)}
    </ModalWindow>
  );
  // The window is a child of an outer row in React's tree, so whatever context the outer list
  // provides also reaches the inner one, wherever the window is drawn. The inner list must still
  // scroll by itself, just like the outer.
  render(list('outer', window));
  const [outer, inner] = ['outer', 'inner'].map((name) => getComputedStyle(screen.getByTestId(name)).overflowY);
  expect(inner).toBe('auto');
  expect(inner).toBe(outer);
});
