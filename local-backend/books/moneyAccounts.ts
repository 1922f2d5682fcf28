import type { AccountLevels, PostingRole } from '@/api/chartOfAccounts';
import type { FundSource } from '@/api/payments';
import type { AccountType } from '@/core/stores/types';
import { slugsOf } from '@/features/accounting/shared/coaTree';
import type { storedChart } from './charts';

/** Where money can be that changes hands in each of these ways. */
export const accountTypes: Record<FundSource, AccountType[]> = {
  CASH: ['CASH', 'PETTY_CASH'],
  BANK_TRANSFER: ['BANK'],
  CHECK: ['CHECK'],
};

const moneyRoles: PostingRole[] = [
  'PAYMENT_CASH_MAIN',
  'PAYMENT_PETTY_CASH',
  'PAYMENT_BANK',
  'PAYMENT_CHECK',
  'OPENING_CHECK_ISSUED',
];

/**
 * Whether a business keeps its money on this account, though it has no register. On any other one, such as of wages, an
 * invoice would be paid without money.
 */
export const isPlainMoney = ({ paths }: ReturnType<typeof storedChart>, account: AccountLevels) =>
  moneyRoles.some((role) => slugsOf(paths[role]).join('/') === slugsOf(account).join('/'));
