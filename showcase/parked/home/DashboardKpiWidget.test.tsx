/*
 * Guards the widget against a slow reply: the first business's figures are held back, the business
 * is switched, and the late reply must leave the text on screen untouched.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import { businessStore } from '@/core/stores/business';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { testLanguage } from '@/testing/testLanguage';
import { ownersBackend } from '@/testing/testSession';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { DashboardKpiWidget } from './DashboardKpiWidget';

const backend = ownersBackend();

test('figures that come after a switch of business are dropped', async () => {
  const path = '/reports/home-figures/:companyId';
  // The delay of 300 ms lets the second business's figures arrive first.
  backend.failNext({ path: '/reports/home-figures/business-toranj', delayMs: 300 });
  const navigation = { navigate: jest.fn() } as unknown as AppNavigation;
  render(
    <LanguageContext.Provider value={testLanguage}>
      <DashboardKpiWidget item={{ type: 'KPI', title: 'HOME_FIGURES', data: [path] }} navigation={navigation} />
    </LanguageContext.Provider>,
  );
  act(() => businessStore.updateSelectedBusinessId('business-export'));
  await screen.findAllByText(/EUR/);
  // The text is kept before the late reply is due, to compare against it afterwards.
  const shown = document.body.textContent;
  await waitFor(() => expect(backend.requests('/reports/home-figures/business-toranj')).toHaveLength(1));
  // Gives a reply that has just come in time to reach the store and the screen.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(document.body.textContent).toBe(shown);
  expect(shown).toContain(`${t('UNPAID_INVOICES')} (5)`);
});
