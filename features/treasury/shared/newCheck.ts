import type { Check, CheckBody, CheckChanges, CheckStatus } from '@/api/checks';
import type { EveryField } from '@/core/everyField';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { moneyError } from '@/ui/amounts/moneyError';

/** A cheque while it is being written. Dates are epoch milliseconds. */
export interface CheckFormValue {
  companyId: string;
  customerId: string;
  customerDisplayName: string;
  customerAccCode?: string | number;
  type: Check['type'];
  status: CheckStatus;
  number: string;
  amount: string;
  /** The amount with which the form was opened: the stored one, or the payment's. */
  givenAmount?: number;
  description: string;
  issuerBank: string;
  issuerBranch: string;
  bankAccountId: string;
  dueDate: number | null;
  receivedDate: number | null;
  sendToBankDate: number | null;
  newAttachments: PickedFile[];
  /** The addresses of the stored files that stay. */
  currentAttachments: string[];
}

export const emptyCheck = (companyId: string, type: Check['type']): CheckFormValue => ({
  companyId,
  customerId: '',
  customerDisplayName: '',
  type,
  status: type,
  number: '',
  amount: '',
  description: '',
  issuerBank: '',
  issuerBranch: '',
  bankAccountId: '',
  dueDate: null,
  receivedDate: null,
  sendToBankDate: null,
  newAttachments: [],
  currentAttachments: [],
});

/** What is wrong with the amount that was typed. */
export const amountErrorOfCheck = ({ amount, givenAmount }: CheckFormValue) =>
  moneyError(amount, { before: givenAmount });

/** Whether all is there that can still be changed of a cheque once it is stored. */
export function isCheckComplete(check: CheckFormValue): boolean {
  const { type, number, amount, receivedDate, dueDate, bankAccountId, issuerBank } = check;
  const bank = type === 'ISSUED' ? bankAccountId : issuerBank;
  return Boolean(number && amount && !amountErrorOfCheck(check) && receivedDate && dueDate && bank);
}

/** Whether a new cheque can be saved. */
export const isCheckValid = (check: CheckFormValue): boolean =>
  Boolean(check.type && check.status && check.customerId && isCheckComplete(check));

/** What can be changed of a cheque, as it is sent; `attachments` are media ids. */
export function toCheckChanges(check: CheckFormValue, attachments: string[]): EveryField<CheckChanges> {
  const { type, number, description, issuerBank, issuerBranch, bankAccountId } = check;
  return {
    number,
    amount: Number(check.amount),
    ...{ description, issuerBank, issuerBranch },
    bankAccountId: bankAccountId || undefined,
    dueDate: check.dueDate!,
    receivedDate: check.receivedDate!,
    sendToBankDate: type === 'RECEIVED' ? check.sendToBankDate : undefined,
    attachments,
  };
}

/** A new cheque as it is sent. */
export function toCheckBody(check: CheckFormValue, companyId: string, attachments: string[]): EveryField<CheckBody> {
  const { type, status, customerId } = check;
  return { companyId, type, status, customerId, ...toCheckChanges(check, attachments) };
}
