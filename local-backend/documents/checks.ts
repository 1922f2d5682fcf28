import type { Check, CheckStatus } from '@/api/checks';
import { holdsSubLedgers } from '@/local-backend/books/subLedgers';
import { namesCustomers } from '@/local-backend/customers/customers';
import { rowsOf } from '@/local-backend/server/businesses';
import { collection } from '@/local-backend/server/records';

/** What names and vouchers say of a cheque is looked up when it is read. */
export type KeptCheck = Omit<
  Check,
  'relatedVoucherCount' | 'room' | 'customerAccCode' | 'bankAccountDisplayName' | 'attachmentIds' | 'voucherId'
> & {
  companyId: string;
  status: CheckStatus;
  createDate?: number;
  lastChange?: StatusChange;
};

/** The voucher that gave a cheque its status, what it was before, and the ids of payments that are owed again since. */
interface StatusChange {
  voucherId: string;
  status: CheckStatus;
  bankAccountId?: string;
  owedAgain: readonly string[];
  /** The change before this one, which is the last again once this one is taken back. */
  before?: StatusChange;
}

export const checks = namesCustomers(collection<KeptCheck>('checks'));

holdsSubLedgers('CHECK', (companyId) =>
  rowsOf({ _id: companyId }, checks).map(({ accCode, number }) => ({ accCode, title: number })),
);

const checksByCode = checks.groupBy(({ companyId, accCode }) => `${companyId} ${accCode}`);

export const checkOf = (business: { _id: string }, code: string | number | null | undefined) =>
  checksByCode(`${business._id} ${code}`).at(0);
