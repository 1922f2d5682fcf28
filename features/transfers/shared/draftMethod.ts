import { bankSession } from '@/session/bankSession';
import { carries, feeOf, transferMethods, type TransferMethod } from './transferMethods';

const isMethod = (method: string): method is TransferMethod => Object.hasOwn(transferMethods, method);

const draftAmount = () => {
  const { amount } = bankSession.state.externalTransferData;
  return amount ? Number(amount) : NaN;
};

/** Whether a method carries the amount of the transfer that is being written. */
export const isMethodActive = (method: string): boolean => isMethod(method) && carries(method, draftAmount());

/** What the bank takes for it, in rials. */
export const calculateTransactionFee = (method: string): number =>
  isMethodActive(method) ? feeOf(method as TransferMethod, draftAmount()) : 0;
