/*
 * Follows money on screen and in texts through a signed-in session with a test backend: a switch
 * to a business whose settings fail at first, and the sign of tiny amounts.
 */
import { act, render, screen } from '@testing-library/react';
import { focusManager, QueryClientProvider } from '@tanstack/react-query';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { signIn, testBackend } from '@/testing/testSession';
import { amountText } from './businessCurrency';
import { CurrencyText } from './CurrencyText';

const backend = testBackend();

test('money never stands beside a currency that is not its own, and is asked about again', async () => {
  await signIn('maryam@pelora.example', 'business-toranj');
  // Both the first request and its retry fail, so the amount stays "…" until regained focus asks a
  // third time.
  backend.failNext({ path: '/company/settings/:companyId', status: 500, times: 2 });
  act(() => businessStore.updateSelectedBusinessId('business-export'));
  render(
    <QueryClientProvider client={appQueryClient}>
      <CurrencyText>{94.3}</CurrencyText>
    </QueryClientProvider>,
  );
  await act(() => new Promise((resolve) => setTimeout(resolve, 1500)));
  expect(backend.requests('/company/settings/business-export')).toHaveLength(2);
  expect(document.body.textContent).toBe('…');
  act(() => focusManager.setFocused(true));
  expect(await screen.findByText('94,30 EUR')).toBeTruthy();
  // Hands the focus state back to the library, since the manager is shared.
  focusManager.setFocused(undefined);
});

test('what shows as 0 has no sign', async () => {
  await signIn('maryam@pelora.example', 'business-toranj');
  // With no decimals shown, -0.4 is cut to 0, while -1.4 keeps its minus.
  expect([-0.4, '-0.4', -1.4].map((amount) => amountText(amount, ''))).toEqual(['0', '0', '\u20671-\u2069']);
});
