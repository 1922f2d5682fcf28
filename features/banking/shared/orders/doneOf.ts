import type { BatchBillPaymentResult } from '@/api/bills';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { ChangeName } from '@/core/request/openChanges';
import { t } from '@/core/translations/LanguageProvider';

const plain = (id = '') => id.replace(/^0+/, '');

/** Ids of bills are the same with and without their leading zeros. */
export const isSameId = (first: string | undefined, second: string | undefined) => plain(first) === plain(second);

/** The bills of several that the bank says it has paid. */
export const paidBills = (result: BatchBillPaymentResult | undefined) =>
  (result?.responses ?? []).flatMap(({ response }) => response ?? []);

/** An order with what the bank has done of it: it may have paid only some of several bills. */
export function doneOf(change: ChangeName, reply: ApiEnvelope | undefined): ChangeName {
  const { data } = (reply ?? {}) as { data?: { result?: BatchBillPaymentResult } };
  if (!data?.result?.responses) return change;
  const paid = paidBills(data.result);
  const rows = change.rows?.map((row) =>
    row.billId === undefined || paid.some(({ billId }) => isSameId(billId, row.billId))
      ? row
      : { ...row, value: [row.value, t('BILLS_NOT_CONFIRMED')].join(' - ') },
  );
  return { ...change, rows };
}
