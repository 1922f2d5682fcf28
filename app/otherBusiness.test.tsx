import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { loadTerminals } from '@/features/gateway/terminals/selectedTerminal';
import { businesses } from '@/local-backend/server/businesses';
import { press } from '@/testing/hand';
import { container, openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import type { Destination } from '@/ui/pages/pageNavigation';
import { toastStore } from '@/ui/toasts/toasts';

const backend = ownersBackend();
const shop = 'business-toranj';
const terminal = `/pay/terminals/${shop}/terminal-toranj`;
const look = `/company/invoice-theme-settings/${shop}`;

test.each<[string, Destination, () => Promise<unknown>, string, object]>([
  [
    'a terminal',
    ['PeloraPayStack', { screen: 'GatewaySettingsScreen' }],
    async () => {
      backend.failNext({ path: terminal, delayMs: 300, breaks: 'after' });
      await press(t('UPDATE'));
    },
    terminal,
    { description: expect.any(String) as string },
  ],
  [
    'the look of documents',
    ['PdfStack', { screen: 'InvoicePdf', params: { data: {}, type: 'INVOICE' } }],
    async () => {
      await userEvent.click(await screen.findByRole('switch', { name: t('SHOW_QR_CODE') }));
      await press(t('SUBMIT'));
      backend.failNext({ path: look, method: 'GET', delayMs: 300 });
      await press(t('save'));
    },
    look,
    { selectedColor: '#112233', secondColor: '#445566', showQrCode: false },
  ],
])(
  '%s is saved for its own business, also when another one is selected meanwhile',
  async (_, page, save, path, sent) => {
    businesses.put(businesses.get(shop)!, { templateSettings: { selectedColor: '#112233' } });
    businessStore.updateTemplateSettings({ ...businessStore.templateSettings, secondColor: '#445566' });
    await loadTerminals();
    openArea(...page);
    await save();
    act(() => container.goBack());
    act(() => {
      businessStore.updateSelectedBusinessId('business-export');
      businessStore.updateTemplateSettings({ ...businessStore.templateSettings, secondColor: '#ff0000' });
    });
    await waitFor(() => expect(toastStore.messages).toHaveLength(1), { timeout: 3000 });
    expect(toastStore.messages[0].message).not.toBe(t('problem'));
    expect(backend.requests(path).at(-1)!.body).toMatchObject(sent);
  },
);
