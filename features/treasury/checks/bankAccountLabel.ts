import type { AccountingBankAccount } from '@/api/registers';

/** Tells apart the accounts that the business has at several banks. */
export const bankAccountLabel = ({ bankName, accountName }: AccountingBankAccount): string =>
  [bankName, accountName].filter(Boolean).join(' — ');
