import { getBillInfo, payBatchBillDeposit } from '@/api/bills';
import { businessStore } from '@/core/stores/business';
import { waitAtMost } from '@/core/waitAtMost';
import { idsOf, paidBills, unconfirmedBills } from '@/features/bills/shared/basket';
import type { BillToPay } from '@/session/bankSession';
import { selectedBankProperties } from '@/session/BankContext';

/** How long the receipt waits to learn why some bills weren't paid. */
const PATIENCE_MS = 5000;

async function findPaid(bills: BillToPay[]): Promise<BillToPay[]> {
  const asked = bills.map(async (bill) => {
    const { billId, payId } = idsOf(bill);
    const reply = await getBillInfo(selectedBankProperties.id, billId, payId);
    return reply?.data?.result?.paid === true;
  });
  const arePaid = await Promise.all(asked);
  return bills.filter((_, place) => arePaid[place]);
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
  let paid: BillToPay[] = [];
  const looking = findPaid(unconfirmedBills(bills, result)).then((found) => (paid = found));
  await waitAtMost(PATIENCE_MS, looking);
  return { ...reply, success, bills: bills.map((bill) => (paid.includes(bill) ? { ...bill, wasPaid: true } : bill)) };
}
