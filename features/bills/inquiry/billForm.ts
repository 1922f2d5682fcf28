import type { BillKind } from '@/core/stores/types';
import { billKind, hasTerms } from '@/features/bills/shared/billKinds';

/** What the user writes of a bill. Phone numbers come after "+98". */
export const emptyBillForm = { billId: '', payId: '', mobileNumber: '', fixedLineNumber: '', billTitle: '' };

export type BillForm = typeof emptyBillForm;

const PHONE_DIGITS = 10;

/** Whether the bill can be asked for. What its ids look like is the bank's business. */
export function isBillFormComplete(type: BillKind, form: BillForm): boolean {
  const { number, inquiry } = billKind(type);
  if (hasTerms(type)) return form[number].length === PHONE_DIGITS;
  return form.billId !== '' && (inquiry !== undefined || form.payId !== '');
}
