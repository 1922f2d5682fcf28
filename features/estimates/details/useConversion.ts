import { useNavigation } from '@react-navigation/native';
import { getEstimateDetails, type Estimate } from '@/api/estimates';
import { appQueryClient, recordsChanged } from '@/core/queryClient';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { readCurrentBooks } from '@/features/accounting/shared/coaQueries';
import { estimateQuery, useConvertEstimate } from '@/features/estimates/shared/estimateQueries';
import { amountText, countsInRials } from '@/ui/amounts/businessCurrency';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { createEstimateVoucherInfo } from './estimateVoucher';

/** Makes an invoice of the estimate that the page shows, and leaves the page. For observers. */
export function useConversion({ _id: estimateId, totalEstimatePrice: shownTotal = 0 }: Estimate) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { selectedBusinessId } = businessStore;
  const isInRials = countsInRials();
  const { mutateAsync: convertEstimate } = useConvertEstimate(selectedBusinessId);
  const { isBusy, run } = useBusy();

  /**
   * The business's own accounts must be known, and a colleague may have changed the estimate: nobody shall make an invoice
   * of another total than the one on the page.
   */
  const createVoucher = async () => {
    const [{ info: newest }, { fyId, paths }] = await Promise.all([
      expectSuccess(getEstimateDetails(selectedBusinessId, estimateId)),
      readCurrentBooks(selectedBusinessId),
    ]);
    if (!newest) throw new Error('problem');
    const { totalEstimatePrice: total = 0 } = newest;
    if (total !== shownTotal) {
      appQueryClient.setQueryData(estimateQuery(selectedBusinessId, estimateId).queryKey, newest);
      throw new Error(`${t('ESTIMATE_TOTAL_CHANGED')} ${amountText(total)}`);
    }
    const books = { companyId: selectedBusinessId, companyFinancialYearId: fyId, isInRials };
    return createEstimateVoucherInfo(newest, t('GENERATED_BY_CONVERTING'), paths, books);
  };
  const handleConvertEstimate = () =>
    run(async (isHere) => {
      try {
        const { message } = await convertEstimate({ estimateId, voucherInfo: await createVoucher() });
        ToastIt(t(message || 'SUCCESS'));
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        // A colleague may have changed or deleted it.
        recordsChanged();
        return;
      }
      if (isHere()) navigation.goBack();
    });
  return { isConverting: isBusy, handleConvertEstimate };
}
