import type { Check, CheckStatus } from '@/api/checks';
import { customers, namesCustomers } from '@/local-backend/customers/customers';
import { bankAccounts } from '@/local-backend/books/registers';
import { holdsSubLedgers } from '@/local-backend/books/subLedgers';
import { vouchers } from '@/local-backend/books/vouchers';
import { rowsOf, type Business } from '@/local-backend/server/businesses';
import { filePath } from '@/local-backend/server/files';
import { collection, type Kept } from '@/local-backend/server/records';

/** What names and vouchers say of a cheque is looked up when it is read. */
export type KeptCheck = Omit<
  Check,
  'relatedVoucherCount' | 'customerAccCode' | 'bankAccountDisplayName' | 'attachmentIds' | 'voucherId'
> & { companyId: string; status: CheckStatus; createDate?: number };

export const checks = namesCustomers(collection<KeptCheck>('checks'));

holdsSubLedgers('CHECK', (companyId) =>
  rowsOf({ _id: companyId }, checks).map(({ accCode, number }) => ({ accCode, title: number })),
);

export const checkOf = (business: { _id: string }, code: string | number | null | undefined) =>
  rowsOf(business, checks).find(({ accCode }) => accCode !== undefined && String(accCode) === String(code));

/** The vouchers that name each code of a business, in the order in which they were posted. */
function vouchersByCode(companyId: string): Map<string, string[]> {
  const found = new Map<string, string[]>();
  for (const voucher of vouchers) {
    if (voucher.companyId !== companyId || voucher.deletedBy) continue;
    const codes = new Set(voucher.voucherItems.map(({ accountSlug2 }) => String(accountSlug2 ?? '')));
    for (const code of codes) {
      const ids = found.get(code);
      if (ids) ids.push(voucher._id);
      else found.set(code, [voucher._id]);
    }
  }
  return found;
}

/** A cheque pays once. */
export const isCheckUsed = ({ companyId, accCode }: Kept<KeptCheck>) => vouchersByCode(companyId).has(String(accCode));

/** Reads cheques of a business as the app gets them; for many, the books are gone through only once. */
export function checkReader(business: Kept<Business>, origin: string) {
  const naming = vouchersByCode(business._id);
  return (check: Kept<KeptCheck>) => {
    const related = naming.get(String(check.accCode)) ?? [];
    const customer = customers.get(check.customerId);
    return {
      ...(check as KeptCheck),
      customerDisplayName: customer?.customerDisplayName ?? check.customerDisplayName,
      customerAccCode: customer?.accCode,
      bankAccountDisplayName: bankAccounts.get(check.bankAccountId)?.accountName,
      attachments: check.attachments?.map((id) => origin + filePath(id)),
      attachmentIds: [...(check.attachments ?? [])],
      voucherId: related.at(0),
      relatedVoucherCount: related.length,
    };
  };
}
