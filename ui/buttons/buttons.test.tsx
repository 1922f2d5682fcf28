/*
 * Checks what a press on the buttons does and in which order, and what a button tells assistive
 * technology while it is off. Most tests render one button, press it through `press` and look at
 * what was recorded. Order is tested by letting each step push its name into one list.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Keyboard } from 'react-native';
import { userAccountStore } from '@/core/stores/userAccount';
import { ActionBoxButton } from '@/showcase/parked/kit/ActionBoxButton';
import { BackArrowButton } from './BackArrowButton';
import { PrimaryButton } from './PrimaryButton';
import { SecondaryButton } from './SecondaryButton';

/**
 * `getByRole` throws unless exactly one button is on the page, so a test renders a single one
 * before it calls this.
 */
const press = () => fireEvent.click(screen.getByRole('button'));

// The mock stands in for the real `dismiss` and records the call, so the list shows that the
// keyboard went first.
test('an accepted press closes the keyboard and then acts', () => {
  const order: string[] = [];
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => order.push('keyboard'));
  render(<PrimaryButton title="Save" onPress={() => order.push('press')} />);
  press();
  expect(order).toEqual(['keyboard', 'press']);
  dismiss.mockRestore();
});

// The name "Save" is found even while a spinner replaces the title, as it comes from the label.
// `aria-busy` is expected by the key in `state`: "false" for `{ deactive: true }`, "true" for the
// two loading rows.
test.each([
  ['switched off', PrimaryButton, { deactive: true }],
  ['loading', PrimaryButton, { isLoading: true }],
  ['loading, outlined', SecondaryButton, { isLoading: true }],
])('a button that is %s ignores presses and says so', (_, Button, state) => {
  const onPress = jest.fn();
  render(<Button title="Save" onPress={onPress} {...state} />);
  press();
  expect(onPress).not.toHaveBeenCalled();
  const button = screen.getByRole('button', { name: 'Save' });
  expect(button.getAttribute('aria-disabled')).toBe('true');
  expect(button.getAttribute('aria-busy')).toBe(String('isLoading' in state));
});

// The weight shows in the font family: the caller's 900 has to win over the 500 of `buttonText`,
// which gives `iranSans900`.
test('in Persian a title takes the weight that it is given', () => {
  userAccountStore.updateSelectedLang('fa');
  render(<PrimaryButton title="ذخیره" titleStyle={{ fontWeight: '900' }} />);
  expect(getComputedStyle(screen.getByText('ذخیره')).fontFamily).toBe('iranSans900');
});

// `isDisabled` must not block the press here, unlike `deactive` on the buttons above.
test('a dimmed tile still tells its owner about a press', () => {
  const onPress = jest.fn();
  render(<ActionBoxButton title="Cheques" icon="check-book" onPress={onPress} isDisabled />);
  press();
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('the back arrow runs its own function before it goes back', () => {
  const order: string[] = [];
  render(
    <BackArrowButton goBackFunction={() => order.push('own')} navigation={{ goBack: () => order.push('back') }} />,
  );
  press();
  expect(order).toEqual(['own', 'back']);
});
