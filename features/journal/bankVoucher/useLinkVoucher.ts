import { getVoucherByVoucherId, linkVoucherWithReference, type Voucher, type VoucherReference } from '@/api/vouchers';
import { expectSuccess } from '@/core/request/apiRequest';
import { sendOrLook } from '@/core/request/sendOrLook';
import { useListChange } from '@/core/request/useListChange';
import { voucherKeys } from '@/features/accounting/shared/vouchers/voucherQueries';

/** Whether a voucher belongs to a line of a bank statement. */
export const isLinkedTo = ({ references }: Pick<Voucher, 'references'>, link: VoucherReference): boolean =>
  references?.some(({ module, referenceId }) => module === link.module && referenceId === link.referenceId) ?? false;

/** Links a voucher to a line of a bank statement. Its other links and colleagues' changes stay. */
export const useLinkVoucher = (link: VoucherReference) =>
  useListChange(
    voucherKeys.all,
    async (listed: Voucher) => {
      const { _id, companyId, companyFinancialYearId } = listed;
      const load = () => getVoucherByVoucherId(companyId, companyFinancialYearId, _id);
      const { itemInfo: newest = listed } = await expectSuccess(load());
      const { references = listed.references ?? [] } = newest;
      if (isLinkedTo({ references }, link)) return { success: true };
      return sendOrLook(
        () => linkVoucherWithReference(companyId, companyFinancialYearId, _id, newest, [...references, link]),
        load,
        ({ itemInfo }) => itemInfo && isLinkedTo(itemInfo, link),
      );
    },
    'problem',
  );
