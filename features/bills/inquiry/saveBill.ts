import { getCompanyBills, saveBillToCompany, updateCompanyBill } from '@/api/bills';
import { businessStore } from '@/core/stores/business';
import type { CompanyBill } from '@/core/stores/types';
import { waitAtMost } from '@/core/waitAtMost';
import { isSameId } from '@/features/banking/shared/orders/doneOf';

/** How long the inquiry's result waits for the bill to be saved. */
const PATIENCE_MS = 5000;

type NewBill = Omit<CompanyBill, '_id'>;

/** Saving a bill again keeps its old name, so the new one is saved by itself. */
async function rename({ billType, billId, billName }: NewBill) {
  const { bankId } = businessStore.selectedBankDetailsObj;
  const saved = (await getCompanyBills(bankId))?.data?.find(
    (bill) => bill.billType === billType && isSameId(bill.billId, billId),
  );
  // oxlint-disable-next-line house/answers -- the bill is saved, and can be renamed later
  if (saved && saved.billName !== billName) await updateCompanyBill(bankId, saved._id, billName);
}

async function save(bill: NewBill, isNameTyped: boolean) {
  const reply = await saveBillToCompany(businessStore.selectedBankDetailsObj.bankId, bill);
  if (reply && !reply.success) return;
  if (isNameTyped) await rename(bill);
  businessStore.updateHasFetchedBillsBefore(false);
}

/**
 * Keeps a bill among those of the business. A name that the user has typed counts for one that was saved before, too.
 * Nobody hears of it when that fails: it can be asked for again.
 */
export const saveBill = (bill: NewBill, isNameTyped: boolean): Promise<void> =>
  waitAtMost(PATIENCE_MS, save(bill, isNameTyped));
