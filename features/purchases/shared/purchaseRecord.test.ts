import { toDocumentForm } from '@/features/documents/editor/documentForm';
import { toOpenedPurchase, toPurchaseBody } from './purchaseRecord';

test('of two discounts on a purchase the amount is sent', () => {
  const form = toDocumentForm(toOpenedPurchase({ _id: '1', invoiceNumber: '7', discountFlat: 5, discountRate: 10 }));
  expect(toPurchaseBody(form)).toMatchObject({ invoiceId: '1', invoiceNumber: '7', discountFlat: 5, discountRate: 0 });
});
