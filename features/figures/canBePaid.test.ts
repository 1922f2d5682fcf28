/*
 * Checks that entering a payment is offered only to a role that may do so, and only while
 * something remains to be paid.
 */
import { businessStore } from '@/core/stores/business';
import { canBePaid } from './canBePaid';
import type { PaidDocument } from './invoiceState';

test.each<[role: string, invoice: PaidDocument, isOffered: boolean]>([
  ['SELLER', { totalInvoicePrice: 100, payments: 30 }, true],
  ['VIEWER', { totalInvoicePrice: 100, payments: 30 }, false],
  // The rest is too small to show in the business's currency.
  ['SELLER', { totalInvoicePrice: 100.4, payments: 100, state: 'PAID' }, false],
  ['SELLER', { totalInvoicePrice: 100, payments: 0, deleted: true }, false],
])('a %s is offered to enter a payment of %j: %s', (role, invoice, isOffered) => {
  // The role is read from the store, so it is set for the selected business before asking.
  businessStore.updateProfileBusinessList([{ companyId: businessStore.selectedBusinessId, role }]);
  expect(canBePaid(invoice)).toBe(isOffered);
});
