/*
 * Checks that a save begun for one business still goes to that business, with its own data, when
 * the user switches to another before it is finished. Each row prepares a page, slows down a
 * backend path, presses the button and returns the path on which the change is expected. The
 * shared test then switches the business at once, and compares the last request body and the
 * toasts with what the row expects.
 */
import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { filterSortItem } from '@/api/items';
import { businessStore } from '@/core/stores/business';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { loadTerminals } from '@/features/gateway/terminals/selectedTerminal';
import { businesses } from '@/local-backend/server/businesses';
import { press } from '@/testing/hand';
import { openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

const backend = ownersBackend();
const shop = 'business-toranj';

/** Each opens a page, presses "save" while the backend is slow, and returns the path to which the change must go. */
const changes: [string, () => Promise<string>, object, TextKey[]][] = [
  [
    'a terminal, also when the answer gets lost',
    async () => {
      await loadTerminals();
      openArea('PeloraPayStack', { screen: 'GatewaySettingsScreen' });
      const path = `/pay/terminals/${shop}/terminal-toranj`;
      // The fault is set after the page has been opened and just before the press, so it is aimed
      // at the save. The row still expects the success message although the answer breaks off.
      backend.failNext({ path, delayMs: 300, breaks: 'after' });
      await press(t('UPDATE'));
      return path;
    },
    { description: expect.any(String) as string },
    ['SUCCESSFUL'],
  ],
  [
    'the look of documents, with what its own record lacks',
    async () => {
      // The business record gets only the first colour, while the second is put into the store
      // alone. The request must carry both, together with the QR switch that is turned off below.
      businesses.put(businesses.get(shop)!, { templateSettings: { selectedColor: '#112233' } });
      businessStore.updateTemplateSettings({ ...businessStore.templateSettings, secondColor: '#445566' });
      openArea('PdfStack', { screen: 'InvoicePdf', params: { data: {}, type: 'INVOICE' } });
      await userEvent.click(await screen.findByRole('switch', { name: t('SHOW_QR_CODE') }));
      await press(t('SUBMIT'));
      const path = `/company/invoice-theme-settings/${shop}`;
      backend.failNext({ path, delayMs: 300 });
      await press(t('save'));
      return path;
    },
    { selectedColor: '#112233', secondColor: '#445566', showQrCode: false },
    ['SAVED'],
  ],
  [
    'an item that is read before it is written',
    async () => {
      const [item] = (await filterSortItem(shop, 0, ''))!.data!;
      openArea('AddItemStack', { screen: 'ItemDetailsScreen', params: { itemData: item } });
      // The first press only opens the confirmation dialog; the second one, inside it, starts the
      // change.
      await press(t('ARCHIVE'));
      await screen.findByRole('dialog');
      // The delay is on the detail path, not on the update path that is returned, so the business
      // changes while the item is still being read and before it is written.
      backend.failNext({ path: `/items/detail/${shop}/${item._id}`, delayMs: 300, times: 2 });
      await press(t('ARCHIVE'));
      return `/items/update/${shop}/${item._id}`;
    },
    { isArchived: true },
    [],
  ],
];

test.each(changes)('a change stays with its business when another one is selected meanwhile: %s', async (...change) => {
  const [, save, sent, told] = change;
  const path = await save();
  // The second colour is changed along with the business. A save that read the store too late
  // would send "#ff0000" instead of "#445566".
  act(() => {
    businessStore.updateSelectedBusinessId('business-export');
    businessStore.updateTemplateSettings({ ...businessStore.templateSettings, secondColor: '#ff0000' });
  });
  await waitFor(() => expect(backend.requests(path).at(-1)?.body).toMatchObject(sent));
  // The whole list of toasts is compared, so the item row, which expects none, also fails on an
  // unexpected message.
  await waitFor(() => expect(toastStore.messages.map(({ message }) => message)).toEqual(told.map((key) => t(key))));
});
