/*
 * Checks that pages a viewer may open do not show the buttons for actions a viewer may not take.
 * Each row fetches a real record from the local backend, builds the destination that shows it and
 * names the buttons in question. The test opens the page twice, first as the owner, who must see
 * every button, then as a member whose role has been lowered to viewer, who must see none of them.
 */
import { screen } from '@testing-library/react';
import { getCustomerList } from '@/api/customers';
import { getDeliveryNotesList } from '@/api/deliveryNotes';
import { getEstimateList } from '@/api/estimates';
import { filterSortInvoice } from '@/api/invoices';
import { filterSortItem } from '@/api/items';
import { filterSortPurchaseInvoice } from '@/api/purchaseInvoices';
import { getTaskList } from '@/api/tasks';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { memberOf, members } from '@/local-backend/server/businesses';
import { transaction } from '@/local-backend/server/records';
import { openArea } from '@/testing/openArea';
import { ownersBackend, signIn } from '@/testing/testSession';
import type { PageDestination } from '@/ui/pages/pageNavigation';

const shop = 'business-toranj';
// Set up at module level, so that the rows can fetch their records through the API before any page
// is open.
ownersBackend();

/** Pages that a viewer may open, and what they offer to others. */
const pages: [string, () => Promise<PageDestination>, TextKey[]][] = [
  [
    'a person',
    async () => {
      // The details page takes the whole record as its parameter, so the row fetches a list and
      // passes on its first entry. The seeded business therefore needs at least one person, and
      // likewise one record for each of the other rows.
      const [clientData] = (await getCustomerList(shop, 0, '', false))!.data!;
      return ['AddClientStack', { screen: 'ClientDetailsScreen', params: { clientData } }];
    },
    ['delete', 'edit', 'CUSTOMER_CLUB_INVITATION_TITLE'],
  ],
  [
    'an item',
    async () => {
      const [itemData] = (await filterSortItem(shop, 0, ''))!.data!;
      return ['AddItemStack', { screen: 'ItemDetailsScreen', params: { itemData } }];
    },
    ['ARCHIVE', 'delete', 'duplicate', 'edit'],
  ],
  [
    'an invoice',
    async () => {
      const [invoiceDetails] = (await filterSortInvoice(shop))!.data!;
      return ['AddInvoiceStack', { screen: 'InvoiceDetailsScreen', params: { invoiceDetails } }];
    },
    ['moreActions'],
  ],
  [
    'an estimate',
    async () => {
      const [estimateDetails] = (await getEstimateList(shop))!.data!;
      return ['AddInvoiceStack', { screen: 'EstimateDetailsScreen', params: { estimateDetails } }];
    },
    ['moreActions', 'CONVERT_TO_INVOICE'],
  ],
  [
    'a purchase',
    async () => {
      const [invoiceDetails] = (await filterSortPurchaseInvoice(shop, 0, ''))!.data!;
      return ['AddInvoiceStack', { screen: 'PurchaseInvoiceDetailsScreen', params: { invoiceDetails } }];
    },
    ['moreActions'],
  ],
  [
    'a delivery',
    async () => {
      const [noteData] = (await getDeliveryNotesList(shop))!.items!;
      return ['DeliveryNoteStack', { screen: 'DeliveryNoteDetailsScreen', params: { noteData } }];
    },
    ['delete'],
  ],
  [
    'a task',
    async () => ['TaskDetailsScreen', { taskData: (await getTaskList(shop))!.items![0] }],
    ['delete', 'edit', 'CREATE_SUBTASK'],
  ],
];

test.each(pages)('%s offers nothing to a viewer that would be refused', async (_, find, offered) => {
  // The record is looked up once, before the change of user, so both visits show the same one and
  // differ only in the role.
  const page = await find();
  openArea(...page);
  // Seeing each button as the owner first gives the later check its meaning: a misspelt or renamed
  // label would fail here instead of passing as absent.
  for (const name of offered) await screen.findByRole('button', { name: t(name) });

  // The role is changed in the backend before the sign-in, so the new session starts with the
  // viewer's rights.
  transaction(() => members.put(memberOf(shop, 'user-sara')!, { role: 'VIEWER' }));
  await signIn('sara@pelora.example', shop);
  openArea(...page);
  // Waits until the page is drawn for the viewer. On a screen that is still empty, the absence
  // checks below would pass without proving anything.
  await screen.findByRole('button', { name: t('BACK') });
  for (const name of offered) expect(screen.queryByRole('button', { name: t(name) })).toBeNull();
});
