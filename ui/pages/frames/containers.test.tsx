/*
 * Renders the frames, and the tabs and screens that go with them, into a DOM and checks what a
 * user can find and press there. Handlers made by record write into one shared list, which is
 * emptied before each test, so a test can compare both the calls and their order. Stores are
 * changed inside act, so that the observers have redrawn before the next expectation.
 */
import type { ComponentType, ReactNode } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { TextInput } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { LanguageContext } from '@/core/translations/LanguageProvider';
import { testLanguage } from '@/testing/testLanguage';
import { CollapsibleFlatList } from '@/ui/tabs/CollapsibleFlatList';
import { CollapsibleTabView } from '@/ui/tabs/CollapsibleTabView';
import { AppText } from '@/ui/text/AppText';
import { FormModalPage } from './FormModalPage';
import { HeaderNoTab, type HeaderProps } from './HeaderNoTab';
import { MainPageLayout } from './MainPageLayout';
import { NotAuthorizedScreen } from '@/ui/pages/NotAuthorizedScreen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { SafeScreen } from './SafeScreen';
import { ScreenContainer } from './ScreenContainer';
import { StepFrame } from './StepFrame';

const calls: unknown[][] = [];
/**
 * record('goBack')() adds ['goBack'], and arguments would follow the name. The void keeps the new
 * length, which push returns, from becoming the handler's result.
 */
const record =
  (name: string) =>
  (...args: unknown[]) =>
    void calls.push([name, ...args]);
/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names begin with "mock", hence this name beside the plain one below.
 */
const mockNavigation = { goBack: record('goBack'), navigate: record('navigate') } as unknown as AppNavigation;
const navigation = mockNavigation;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  // Reads the constant only when a component calls the hook: it has no value yet while the imports
  // are being loaded.
  useNavigation: () => mockNavigation,
}));

beforeEach(() => {
  // Emptied in place, as the recorders keep pushing into this same array.
  calls.length = 0;
  // The tests look buttons up by their English names.
  userAccountStore.updateSelectedLang('en');
});

/**
 * Gives null instead of throwing, so that a missing button can be expected too.
 */
const back = () => screen.queryByRole('button', { name: 'Back' });

// The last two values of a row say whether the title and the back button are expected.
// ScreenContainer needs navigation for its header, while SafeScreen also shows one with noBack
// alone. Names repeat, so %# adds the row's index.
test.each<[string, ComponentType<HeaderProps>, HeaderProps, boolean, boolean]>([
  ['ScreenContainer', ScreenContainer, { title: 'Items' }, false, false],
  ['ScreenContainer', ScreenContainer, { title: 'Items', navigation }, true, true],
  ['ScreenContainer', ScreenContainer, { title: 'Items', navigation, noBack: true }, true, false],
  ['SafeScreen', SafeScreen, { title: 'Items' }, false, false],
  ['SafeScreen', SafeScreen, { title: 'Items', noBack: true }, true, false],
])('the header of a %s (%#)', (_, Container, props, hasTitle, hasBack) => {
  render(<Container {...props} />);
  expect(Boolean(screen.queryByText('Items'))).toBe(hasTitle);
  expect(Boolean(back())).toBe(hasBack);
});

test('the way back of a screen takes the place of the step back', () => {
  const { rerender } = render(<HeaderNoTab navigation={navigation} backBtnPress={record('press')} />);
  fireEvent.click(back() as Element);
  rerender(<HeaderNoTab navigation={navigation} backBtnPress={record('press')} backBtnNavigation={record('ownWay')} />);
  fireEvent.click(back() as Element);
  // backBtnPress runs first both times; backBtnNavigation then replaces goBack instead of being
  // added to it. The bare names also prove that no press event is passed on.
  expect(calls).toEqual([['press'], ['goBack'], ['press'], ['ownWay']]);
});

test('a reload that fails ends all the same', async () => {
  // Does nothing until handleRefresh runs and puts the reject of its pending promise here.
  let fail = () => {};
  const handleRefresh = jest.fn(() => new Promise((_, reject) => (fail = () => reject(new Error('offline')))));
  render(<ScreenContainer {...{ navigation, title: 'Items' }} hasPTR handleRefresh={handleRefresh} />);
  const press = () => fireEvent.click(screen.getByRole('button', { name: 'Refresh' }));
  press();
  // A press while the first reload is still pending must not start a second one.
  press();
  expect(handleRefresh).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('progressbar')).not.toBeNull();
  // Awaited, so that the rejection is handled and the screen redrawn before the progress bar is
  // looked for.
  await act(async () => fail());
  expect(screen.queryByRole('progressbar')).toBeNull();
});

// The page is held by isHeld itself. The step gets only isBusy, which StepFrame falls back on when
// isHeld is left out.
test.each<[string, (isSaving: boolean, field: ReactNode) => ReactNode]>([
  ['a page', (isSaving, field) => <ScreenContainer isHeld={isSaving}>{field}</ScreenContainer>],
  [
    'a step',
    (isSaving, field) => (
      <StepFrame title="New" isBusy={isSaving} onNext={record('next')}>
        {field}
      </StepFrame>
    ),
  ],
])('%s takes no input while it is being saved, as that would get lost', (_, pageWith) => {
  const show = (isSaving: boolean) => (
    <LanguageContext value={testLanguage}>{pageWith(isSaving, <TextInput aria-label="Name" />)}</LanguageContext>
  );
  const { rerender, container } = render(show(false));
  const field = screen.getByLabelText('Name');
  // Counts empty elements hidden from screen readers, which is what a cover looks like in the DOM.
  // Others may match as well, so the test compares with the count from before.
  const covers = () => container.querySelectorAll('[aria-hidden]:empty').length;
  const before = covers();
  // The field has the focus before saving starts, since a cover stops presses but not the typing
  // into a focused field. The expectation below therefore wants the focus gone too.
  act(() => field.focus());
  rerender(show(true));
  expect([covers(), document.activeElement === field]).toEqual([before + 1, false]);
  rerender(show(false));
  expect(covers()).toBe(before);
});

test('a form over the screen stays as long as it is being saved', () => {
  const page = { isVisible: true, title: 'New', onClose: record('close'), onSave: record('save') };
  const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
  const show = (isSaving: boolean) => (
    <LanguageContext value={testLanguage}>
      <FormModalPage {...page} isSaving={isSaving}>
        <AppText>form</AppText>
      </FormModalPage>
    </LanguageContext>
  );
  const { rerender } = render(show(true));
  press('Close');
  press('Cancel');
  // Neither button may close the form during saving; the same Cancel works once isSaving is false.
  expect(calls).toEqual([]);
  rerender(show(false));
  press('Cancel');
  expect(calls).toEqual([['close']]);
});

test('a closed page invites a user without a business to create one', () => {
  render(<NotAuthorizedScreen navigation={navigation} />);
  fireEvent.click(screen.getByRole('button', { name: 'Create a business' }));
  expect(calls).toEqual([['navigate', 'BusinessStack']]);
  // The screen is not rendered again by the test: it has to follow the store by itself.
  act(() => businessStore.updateBusinessData([{ _id: '1', name: 'Shop' }]));
  expect(screen.queryByText(/Your role/)).not.toBeNull();
});

test('tabs share one header, report their place, and keep what they hold', () => {
  const onTabChange = jest.fn();
  const tabs = ['One', 'Two'].map((name) => ({
    name,
    label: name,
    content: (
      <CollapsibleFlatList data={[name]} renderItem={({ item }) => <TextInput aria-label={`Field ${item}`} />} />
    ),
  }));
  render(
    <CollapsibleTabView header={<AppText>Balance</AppText>} headerHeight={90} onTabChange={onTabChange} tabs={tabs} />,
  );
  const choose = (name: string) => fireEvent.click(screen.getByRole('tab', { name }));
  // A tab's content is not mounted before the tab is first chosen.
  expect(screen.queryByLabelText('Field Two')).toBeNull();
  fireEvent.change(screen.getByLabelText('Field One'), { target: { value: 'typed' } });
  choose('Two');
  // Choosing the current tab again must not be reported: three presses in all give only two calls,
  // [1] and [0], with places counted from zero.
  choose('Two');
  expect(screen.getAllByText('Balance')).toHaveLength(1);
  choose('One');
  // The field holds its own text, so the text survives only if the first tab stays mounted while
  // the second one shows.
  expect(screen.getByLabelText<HTMLInputElement>('Field One').value).toBe('typed');
  expect(onTabChange.mock.calls).toEqual([[1], [0]]);
});

test('the menu button tells of invitations as they come and go', () => {
  const invitation = { _id: '1', companyName: '', role: 'MANAGER', inviteChannel: 'SMS', createDate: 0 } as const;
  // Both props are needed for the menu button, and the dot stands beside it. Rendered once, so the
  // dot can only come and go through the store.
  render(<MainPageLayout navigation={navigation} sideMenu />);
  const hasDot = () => Boolean(screen.queryByTestId('invitationDot'));
  expect(hasDot()).toBe(false);
  act(() => userAccountStore.updateBusinessInviteList([invitation]));
  expect(hasDot()).toBe(true);
  act(() => userAccountStore.updateBusinessInviteList([]));
  expect(hasDot()).toBe(false);
});
