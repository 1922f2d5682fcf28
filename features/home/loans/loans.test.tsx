import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { Text } from 'react-native';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import LoanStack from '@/features/home/LoanStack';
import { testLanguage } from '@/testing/testLanguage';
import { createAppStack } from '@/ui/pages/appStack';
import { loanPlansOf } from './loanPlans';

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
  const container = createNavigationContainerRef<ParamListBase>();
  const Stack = createAppStack();
  render(
    <LanguageContext.Provider value={testLanguage}>
      <NavigationContainer ref={container}>
        <Stack.Navigator>
          <Stack.Screen name="Tabs">{() => <Text>home</Text>}</Stack.Screen>
          <Stack.Screen name="LoanStack" component={LoanStack} />
        </Stack.Navigator>
      </NavigationContainer>
    </LanguageContext.Provider>,
  );
  const press = (name: string) => fireEvent.click(screen.getAllByText(name).at(-1)!);
  act(() => container.navigate('LoanStack'));
  press(t('LOAN_TYPE_2_TEXT'));
  press(t('LOAN_TYPE_1_TEXT'));

  await screen.findByText(t('SELECT_LOAN_AMOUNT'));
  const requests = screen.getAllByRole('button', { name: t('REQUEST') });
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
  expect(container.getCurrentRoute()?.name).toBe('RequestLoanStep3Screen');
  fireEvent.click(screen.getAllByRole('radio').at(-1)!);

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
  act(() => jest.advanceTimersByTime(7500));
  press(t('REQUEST_LOAN'));
  press(t('GOT_IT'));
  act(() => jest.runOnlyPendingTimers());
  jest.useRealTimers();
  expect(container.getCurrentRoute()?.name).toBe('LoanDashboardScreen');
  act(() => container.goBack());
  expect(container.getCurrentRoute()?.name).toBe('Tabs');
});
