/*
 * Checks the figures of the loan plans, then walks through a whole request on the rendered
 * screens, from the choice of a loan type back to the tabs. The first test calls loanPlansOf
 * directly. The second depends on the order of its presses, as each step opens the next one, and
 * it works on fake timers only while the five checks run.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { t } from '@/core/translations/LanguageProvider';
import { container, currentRoute, openArea } from '@/testing/openArea';
import { loanPlansOf } from './loanPlans';

// For 100,000,000 over 12 months the monthly rate is 23 / 100 / 12, and the factor 1 + rate * 13 /
// 2 is about 1.124583, which gives 112,458,333. The coins are 12 * 30 * 0.5 * 100 = 18,000.
test.each([
  [100_000_000, 1, 101_916_667, 1500],
  [100_000_000, 12, 112_458_333, 18_000],
  [100_000_000, 24, 123_958_333, 36_000],
  [300_000_000, 6, 320_125_000, 27_000],
  [500_000_000, 18, 591_041_667, 135_000],
  [1_000_000_000, 24, 1_239_583_333, 360_000],
])('%i in %i months costs %i and needs %i coins', (amount, months, totalRepayment, requiredCoins) => {
  expect(loanPlansOf(amount)).toContainEqual({ months, totalRepayment, requiredCoins });
});

test('a request goes through its steps for a plan within reach, and leaves no step behind', async () => {
  const press = (name: string) => fireEvent.click(screen.getAllByText(name).at(-1)!);
  openArea('LoanStack');
  await screen.findByText(t('LOAN_TYPE_2_TEXT'));
  press(t('LOAN_TYPE_2_TEXT'));
  press(t('LOAN_TYPE_1_TEXT'));

  await screen.findByText(t('SELECT_LOAN_AMOUNT'));
  const requests = screen.getAllByRole('button', { name: t('REQUEST') });
  // The plans for 100,000,000 need 1500, 9000, 18,000, 27,000 and 36,000 coins, so a balance of
  // 20,000 reaches the first three.
  expect(requests.map((button) => button.getAttribute('aria-disabled') !== 'true')).toEqual([
    true,
    true,
    true,
    false,
    false,
  ]);
  fireEvent.click(requests[1]);
  press(t('CONTINUE'));
  await screen.findByText(t('LOAN_VALIDATION_DESCRIPTION'));
  press(t('REQUEST_VALIDATION'));
  await screen.findByText(t('SELECT_DEPOSIT_TO_PAY_FROM'));
  press(t('NEXT'));
  expect(currentRoute()).toBe('RequestLoanStep3Screen');
  fireEvent.click(screen.getAllByRole('radio').at(-1)!);

  // Must come before the press that opens the step with the checks, so that the timers started
  // there run on the fake clock.
  jest.useFakeTimers();
  press(t('NEXT'));
  await waitFor(() => expect(screen.getAllByRole('progressbar')).toHaveLength(5));
  expect(container.getCurrentRoute()?.params).toMatchObject({
    selectedAmount: 100_000_000,
    selectedMonths: 6,
    availableCoins: 20_000,
    validationFee: 260_000,
  });
  press(t('REQUEST_LOAN'));
  expect(screen.queryByText(t('GOT_IT'))).toBeNull();
  // Five checks of 1500 ms each end at 7500 ms. The same press before this point must not bring up
  // the final message.
  act(() => jest.advanceTimersByTime(7500));
  press(t('REQUEST_LOAN'));
  press(t('GOT_IT'));
  act(() => jest.runOnlyPendingTimers());
  jest.useRealTimers();
  expect(currentRoute()).toBe('LoanDashboardScreen');
  // Going back from the dashboard has to reach the tabs at once, which shows that no step of the
  // request is left in the stack.
  act(() => container.goBack());
  expect(currentRoute()).toBe('Tabs');
});
