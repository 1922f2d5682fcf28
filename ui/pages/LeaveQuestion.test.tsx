import { useState, type PropsWithChildren } from 'react';
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { userAccountStore } from '@/core/stores/userAccount';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { testLanguage } from '@/testing/testLanguage';
import { toastStore } from '@/ui/toasts/toasts';
import { LeaveQuestion, leaveUnasked, useWindowQuestion } from './LeaveQuestion';
import type { AppNavigation } from './pageNavigation';
import { stackOf } from './stackOf';

const kept = jest.fn(() => Promise.resolve(true));

function List() {
  const navigation = useNavigation<AppNavigation>();
  return <Text onPress={() => navigation.navigate('Form' as never)}>list</Text>;
}

function Form() {
  const navigation = useNavigation<AppNavigation>();
  const [text, setText] = useState('');
  const [isSaving, setIsSaving] = useState(false);
  const [isBroken, setIsBroken] = useState(false);
  if (isBroken) throw new Error('broken');
  return (
    <>
      <Text onPress={() => setIsBroken(true)}>break</Text>
      <Text onPress={() => setText('written')}>write</Text>
      <Text onPress={() => setIsSaving(!isSaving)}>save</Text>
      <Text onPress={() => navigation.goBack()}>back</Text>
      <Text onPress={() => leaveUnasked(() => navigation.goBack())}>cancel</Text>
      <Text>{`form ${text}`}</Text>
      <LeaveQuestion isAsked={text !== '' && !isSaving} isHeld={isSaving} onKeepDraft={kept} />
    </>
  );
}

const WithTexts = ({ children }: PropsWithChildren) => (
  <LanguageContext value={testLanguage}>{children}</LanguageContext>
);

const Stack = stackOf<{ List: undefined; Form: undefined }>({ List, Form });
const press = async (text: string) => {
  fireEvent.click(screen.getByText(text));
  await act(() => jest.advanceTimersByTimeAsync(1000));
};
const isFormOpen = () => screen.queryByText(/^form/) !== null;
/** Whether the browser would ask whoever closes the tab. */
const isTabHeld = () => !window.dispatchEvent(new Event('beforeunload', { cancelable: true }));

beforeEach(async () => {
  jest.useFakeTimers();
  kept.mockClear();
  render(
    <NavigationContainer>
      <Stack />
    </NavigationContainer>,
    { wrapper: WithTexts },
  );
  await act(() => jest.advanceTimersByTimeAsync(0));
  await press('list');
});
afterEach(() => jest.useRealTimers());

test('who goes back from what they wrote is asked, and can stay, leave, or keep a draft', async () => {
  await press('write');
  expect(isTabHeld()).toBe(true);
  await press('back');
  await press(t('KEEP_EDITING'));
  expect(screen.getByText('form written')).toBeTruthy();
  await press('back');
  await press(t('LEAVE'));
  expect([isFormOpen(), isTabHeld(), kept.mock.calls.length]).toEqual([false, false, 0]);
  await press('list');
  await press('write');
  await press('back');
  await press(t('KEEP_AS_DRAFT'));
  expect([isFormOpen(), kept.mock.calls.length]).toEqual([false, 1]);
});

test('nobody is asked about an empty form, or by a button that says that it leaves', async () => {
  await press('back');
  expect(isFormOpen()).toBe(false);
  await press('list');
  await press('write');
  await press('cancel');
  expect(isFormOpen()).toBe(false);
});

test('what is being saved can’t be left until it is, but leads on by itself', async () => {
  await press('write');
  await press('save');
  await press('back');
  expect([isFormOpen(), screen.queryByText(t('LEAVE'))]).toEqual([true, null]);
  // The save was refused: the form is still open, and asks again before it closes.
  await press('save');
  await press('back');
  await press(t('KEEP_EDITING'));
  await press('save');
  await press('cancel');
  expect(isFormOpen()).toBe(false);
});

test('a session that expires keeps a draft of what was written, or says that it is lost', async () => {
  const expire = async () => {
    await act(async () => userAccountStore.updateHasSessionExpired(true));
    userAccountStore.updateHasSessionExpired(false);
    return [kept.mock.calls.length, toastStore.messages.map(({ message }) => message)];
  };
  expect(await expire()).toEqual([0, []]);
  await press('write');
  expect(await expire()).toEqual([1, []]);
  kept.mockResolvedValueOnce(false);
  expect(await expire()).toEqual([2, [t('INPUT_NOT_KEPT')]]);
});

test('a page that fails keeps a draft of what was written in it, or says that it is lost', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  for (const isKept of [true, false]) {
    toastStore.removeMessage(t('INPUT_NOT_KEPT'));
    kept.mockClear().mockResolvedValueOnce(isKept);
    await press('write');
    await press('break');
    expect([isFormOpen(), kept.mock.calls.length]).toEqual([false, 1]);
    expect(toastStore.messages.map(({ message }) => message)).toEqual(isKept ? [] : [t('INPUT_NOT_KEPT')]);
    fireEvent.click(screen.getByRole('button', { name: t('BACK') }));
    await press('list');
  }
});

test('a window with input is left after a question, and not while the input is being saved', async () => {
  const close = jest.fn();
  function Window({ isSaving = false }) {
    const window = useWindowQuestion(true, close, isSaving);
    return (
      <>
        <Text onPress={window.close}>close</Text>
        {window.question}
      </>
    );
  }
  const { rerender } = render(<Window isSaving />, { wrapper: WithTexts });
  await press('close');
  expect(screen.queryByText(t('LEAVE_UNSAVED'))).toBeNull();
  rerender(<Window />);
  await press('close');
  expect(close).not.toHaveBeenCalled();
  await press(t('LEAVE'));
  expect(close).toHaveBeenCalledTimes(1);
});
