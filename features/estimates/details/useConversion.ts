import { useNavigation } from '@react-navigation/native';
import { getEstimateDetails } from '@/api/estimates';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { readCurrentBooks } from '@/features/accounting/shared/coaQueries';
import { useConvertEstimate } from '@/features/estimates/shared/estimateQueries';
import { countsInRials } from '@/ui/amounts/businessCurrency';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { createEstimateVoucherInfo } from './estimateVoucher';

/** Makes an invoice of an estimate, and leaves its page. For observers. */
export function useConversion(estimateId: string) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { selectedBusinessId } = businessStore;
  const isInRials = countsInRials();
  const { mutateAsync: convertEstimate } = useConvertEstimate(selectedBusinessId);
  const { isBusy, run } = useBusy();

  /** A colleague may have changed the estimate, and the business's own accounts must be known. */
  const createVoucher = async () => {
    const [reply, { fyId, paths }] = await Promise.all([
      getEstimateDetails(selectedBusinessId, estimateId),
      readCurrentBooks(selectedBusinessId),
    ]);
    if (!reply?.success || !reply.info) throw new Error('problem');
    const books = { companyId: selectedBusinessId, companyFinancialYearId: fyId, isInRials };
    return createEstimateVoucherInfo(reply.info, t('GENERATED_BY_CONVERTING'), paths, books);
  };
  const handleConvertEstimate = () =>
    run(async (isHere) => {
      try {
        const { message } = await convertEstimate({ estimateId, voucherInfo: await createVoucher() });
        ToastIt(t(message || 'SUCCESS'));
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        return;
      }
      if (isHere()) navigation.goBack();
    });
  return { isConverting: isBusy, handleConvertEstimate };
}
