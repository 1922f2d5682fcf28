import type { PostingRole, ResolvedPostingPaths } from '@/api/chartOfAccounts';
import type { VoucherBody, VoucherItem } from '@/api/vouchers';
import type { AccountSide } from '@/core/stores/types';
import { voucherPathBase } from '@/features/accounting/shared/postingPaths';
import { moneyError } from '@/ui/amounts/moneyError';

/** The types of accounts between which money is moved. */
export const transferTypes = ['CASH', 'BANK', 'PETTY_CASH'] as const;
export type TransferType = (typeof transferTypes)[number];

/** The default accounts of these types. */
const rolesOfTypes: Record<TransferType, PostingRole> = {
  CASH: 'PAYMENT_CASH_MAIN',
  BANK: 'PAYMENT_BANK',
  PETTY_CASH: 'PAYMENT_PETTY_CASH',
};

/** The account that the money leaves, or comes into, while it is being chosen. */
export interface TransferLine {
  type?: TransferType;
  generalType: string;
  subsidiaryType: string;
  detailedType: string;
  accountSlug: string;
  /** Of the very cash box, bank account or petty cash; empty until one is chosen. */
  accountSlug2: string;
  defaultDebitCredit?: AccountSide;
  /** The account's name, or its type's as long as there is none. */
  selectedAccountTitle: string;
}

export const emptyTransferLine: TransferLine = {
  generalType: '',
  subsidiaryType: '',
  detailedType: '',
  accountSlug: '',
  accountSlug2: '',
  selectedAccountTitle: '',
};

export interface BalanceTransferForm {
  /** As typed. */
  amount: string;
  description: string;
  date: number;
  from: TransferLine;
  to: TransferLine;
}

export const isTransferComplete = ({ amount, description, from, to }: BalanceTransferForm): boolean =>
  amount !== '' && !moneyError(amount) && description !== '' && from.accountSlug2 !== '' && to.accountSlug2 !== '';

/**
 * The money leaves the first account, which is credited, and comes into the second. It moves where the business's payments
 * go, so that one bank account doesn't stand on two accounts of the chart.
 */
export function transferVoucher(
  { amount, description, date, from, to }: BalanceTransferForm,
  paths: ResolvedPostingPaths | null,
): VoucherBody {
  const line = (
    { selectedAccountTitle: _title, type, ...account }: TransferLine,
    amounts: Pick<VoucherItem, 'creditAmount' | 'debitAmount'>,
  ) => ({ ...account, ...(type && voucherPathBase(paths, rolesOfTypes[type], account)), ...amounts });
  const moved = Number(amount);
  return {
    description,
    createDate: date,
    voucherKind: 'REGULAR',
    reviewRequired: false,
    voucherItems: [
      line(from, { creditAmount: moved, debitAmount: 0 }),
      line(to, { creditAmount: 0, debitAmount: moved }),
    ],
  };
}
