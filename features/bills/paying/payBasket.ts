import { getBillInfo, payBatchBillDeposit } from '@/api/bills';
import { businessStore } from '@/core/stores/business';
import { waitAtMost } from '@/core/waitAtMost';
import { paidBills } from '@/features/banking/shared/orders/doneOf';
import { idsOf, unconfirmedBills } from '@/features/bills/shared/basket';
import type { BillToPay } from '@/session/bankSession';
import { selectedBankProperties } from '@/session/BankContext';

/** How long the user waits to learn which bills are paid. */
const PATIENCE_MS = 5000;

/** Marks those of the bills that the bank knows as paid. `asked` are those of which it isn't known yet. */
export async function markPaid(bills: readonly BillToPay[], asked = bills): Promise<BillToPay[]> {
  const paid = new Set<BillToPay>();
  const asking = asked.map(async (bill) => {
    const { billId, payId } = idsOf(bill);
    const reply = await getBillInfo(selectedBankProperties.id, billId, payId);
    if (reply?.data?.result?.paid) paid.add(bill);
  });
  await waitAtMost(PATIENCE_MS, Promise.all(asking));
  return bills.map((bill) => (paid.has(bill) ? { ...bill, wasPaid: true } : bill));
}

/**
 * Pays all of them, and gives the answer as a success whenever it names some that are paid. The bank says nothing of the
 * others: `bills` in the answer marks those that somebody else has paid meanwhile.
 */
export async function payBasket(bills: BillToPay[], depositNumber: string) {
  const reply = await payBatchBillDeposit(selectedBankProperties.id, bills.map(idsOf), depositNumber);
  const result = reply?.data?.result;
  const success = reply?.success || paidBills(result).length > 0;
  if (!reply || !success) return reply && { ...reply, bills };
  businessStore.updateHasFetchedBillsBefore(false);
  return { ...reply, success, bills: await markPaid(bills, unconfirmedBills(bills, result)) };
}
