import {
  createVoucher,
  filterSortJournalLedger,
  updateVoucher,
  type Voucher,
  type VoucherBody,
  type VoucherReference,
} from '@/api/vouchers';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { isWritten, useCreateOnce } from '@/core/request/sendOrLook';
import { slugsOf } from '@/features/accounting/shared/coaTree';
import { fixRounding } from '@/ui/amounts/fixRounding';

/** Whether a voucher says what was sent. Files are sent by their ids and read as addresses. */
export function isSaved(sent: VoucherBody, stored: Voucher): boolean {
  const factsOf = ({ description, createDate, manualNumber, attachments, voucherItems, ...voucher }: VoucherBody) => ({
    ...{ description, createDate, reviewRequired: voucher.reviewRequired },
    manualNumber: Number(manualNumber) || 0,
    attachments: attachments?.length ?? 0,
    lines: voucherItems.map((line) => [
      ...[...slugsOf(line), String(line.accountSlug2 ?? ''), line.lineDescription],
      ...[fixRounding(line.debitAmount, 2), fixRounding(line.creditAmount, 2)],
      ...(line.analyticalTags ?? []).map(({ tagValueId }) => tagValueId),
    ]),
  });
  return isWritten(factsOf(sent), factsOf(stored));
}

type NewVoucher = VoucherBody & { references?: VoucherReference[] | null };

/**
 * Writes a new voucher into a year, once, however often it is sent: what was changed after an answer got lost is written
 * into the voucher that is there.
 */
export function useCreateVoucherOnce(companyId: string) {
  const createOnce = useCreateOnce<{ itemInfo: Pick<Voucher, '_id'> & Partial<Voucher> }>();
  return async (fyId: string, write: () => NewVoucher | Promise<NewVoucher>): Promise<ApiEnvelope | undefined> => {
    const load = () => filterSortJournalLedger(companyId, fyId, 0, '&sortBy=number&order=desc');
    const before = await load();
    if (!before?.success) return before;
    const known = new Set(before.itemInfo?.items.map(({ _id }) => _id));
    const voucher = await write();
    return createOnce(
      () => createVoucher(companyId, fyId, voucher),
      load,
      ({ itemInfo }) => {
        const made = itemInfo?.items.find((one) => !known.has(one._id) && isSaved(voucher, one));
        return made && { itemInfo: made };
      },
      async ({ itemInfo }) =>
        // A voucher can't change its year.
        itemInfo?.companyFinancialYearId === fyId
          ? updateVoucher(companyId, fyId, itemInfo._id, { ...voucher, type: 'MANUAL' })
          : undefined,
    );
  };
}
