import { saveBillToCompany } from '@/api/bills';
import { businessStore } from '@/core/stores/business';
import type { CompanyBill } from '@/core/stores/types';
import { waitAtMost } from '@/core/waitAtMost';

/** What the bill owes is what the user has asked for: a slow answer holds it up no longer than that. */
const PATIENCE_MS = 5000;

/** Keeps a bill among those of the business. Nobody hears of it when that fails: it can be asked for again. */
export async function saveBill(bill: Omit<CompanyBill, '_id'>): Promise<void> {
  const saved = saveBillToCompany(businessStore.selectedBankDetailsObj.bankId, bill).then((reply) => {
    if (!reply || reply.success) businessStore.updateHasFetchedBillsBefore(false);
  });
  await waitAtMost(PATIENCE_MS, saved);
}
