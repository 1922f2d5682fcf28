import type { BatchBillPaymentResult } from '@/api/bills';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { ChangeFact, ChangeName } from '@/core/request/openChanges';
import { t } from '@/core/translations/LanguageProvider';

const plain = (id = '') => id.replace(/^0+/, '');

/** Ids of bills are the same with and without their leading zeros. */
export const isSameId = (first: string | undefined, second: string | undefined) => plain(first) === plain(second);

/** The bills of several that the bank says it has paid. */
export const paidBills = (result: BatchBillPaymentResult | undefined) =>
  (result?.responses ?? []).flatMap(({ response }) => response ?? []);

/** The order, in which those of several bills are marked that the bank hasn't paid. */
export function doneOf(change: ChangeName, reply: ApiEnvelope | undefined): ChangeName {
  const { data } = (reply ?? {}) as { data?: { result?: BatchBillPaymentResult } };
  if (!data?.result?.responses) return change;
  const paid = paidBills(data.result);
  const isUnpaid = ({ billId: id }: ChangeFact) => id !== undefined && !paid.some(({ billId }) => isSameId(billId, id));
  if (!change.rows?.some(isUnpaid)) return change;
  const mark = (row: ChangeFact) => ({ ...row, value: [row.value, t('BILLS_NOT_CONFIRMED')].join(' - ') });
  return { ...change, rows: change.rows.map((row) => (isUnpaid(row) ? mark(row) : row)) };
}
