import { inquirySayad, type SayadChequeInfo } from '@/api/sayad';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

/** Looks cheques up in the registry, one at a time. If the user has left, the answer is ignored. */
export function useChequeInquiry() {
  const { isBusy, run } = useBusy({ isLeavable: true });
  const inquire = (
    sayadId: string,
    source: 'issuer' | 'holder',
    onFound: (chequeInfo: SayadChequeInfo) => void,
    onFailure: (message: string) => void = ToastItAlert,
  ) =>
    void run(async (isHere) => {
      const reply = await inquirySayad(businessStore.selectedBankDetailsObj.bankId, sayadId, source);
      if (!isHere()) return;
      const chequeInfo = reply?.data?.result;
      // Whatever is done with the cheque next is told its ID.
      if (reply?.success && chequeInfo?.sayadId) onFound(chequeInfo);
      else onFailure(t((!reply?.success && reply?.message) || 'problem'));
    });
  return { isBusy, inquire };
}
