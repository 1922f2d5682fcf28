import { getVoucherByVoucherId, type Voucher } from '@/api/vouchers';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { removeOrLook } from '@/core/request/sendOrLook';
import { useListChange } from '@/core/request/useListChange';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { voucherKeys } from '@/features/accounting/shared/vouchers/voucherQueries';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';

interface Change {
  send: () => Promise<ApiEnvelope | undefined>;
  /** Whether the stored voucher is as it was to become. */
  isDone: (voucher: Voucher) => boolean;
  /** Tells that it worked, where the server doesn't; nothing is told when left out. */
  done?: TextKey;
}

/**
 * Changes the state of a voucher and tells the user what came of it. Resolves with false when it was refused: then it can
 * be tried again. Where nobody knows, it can't, as what is sent may turn the state back.
 */
export function useVoucherChange({ _id, companyId, companyFinancialYearId }: Voucher) {
  const { mutateAsync } = useListChange(
    voucherKeys.all,
    ({ send, isDone }: Change) =>
      // Somebody else may have been quicker.
      removeOrLook(
        send,
        () => getVoucherByVoucherId(companyId, companyFinancialYearId, _id),
        ({ itemInfo }) => itemInfo && isDone(itemInfo),
      ),
    'problem',
  );
  return async (change: Change): Promise<boolean> => {
    try {
      const { message } = await mutateAsync(change);
      if (change.done) ToastIt(t(message || change.done));
      return true;
    } catch (error) {
      toastMutationCatchError(error, ToastItAlert, t, 'problem');
      return (error as Error).message === 'MAY_HAVE_BEEN_SAVED';
    }
  };
}
