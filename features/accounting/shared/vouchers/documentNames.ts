import type { Voucher } from '@/api/vouchers';
import type { TextKey } from '@/core/texts/tables';

const names: Record<string, TextKey> = {
  INVOICE: 'INVOICE',
  INVOICE_PURCHASE: 'PURCHASE_INVOICE',
  RETURN_FROM_SALE: 'RETURN_FROM_SALE',
  PAYMENT: 'PAYMENT',
  CHECK: 'CHECK',
  EXPENSE: 'EXPENSE',
  INCOME: 'INCOME_DETAILS',
};

/** What to call the document that has made a voucher; nothing for those that were written by hand. */
export const documentNameOf = ({ autoOptions }: Pick<Voucher, 'autoOptions'>): TextKey | undefined =>
  names[autoOptions?.module ?? ''];
