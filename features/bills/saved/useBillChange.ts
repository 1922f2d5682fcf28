import { useNavigation } from '@react-navigation/native';
import { getCompanyBills } from '@/api/bills';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { removeOrLook, sendOrLook } from '@/core/request/sendOrLook';
import { businessStore } from '@/core/stores/business';
import type { CompanyBill } from '@/core/stores/types';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import type { BillRoutes } from '@/features/bills/billRoutes';
import { answerOf } from '@/features/banking/shared/orders/reportBankFailure';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

interface BillChange {
  send: () => Promise<ApiEnvelope | undefined>;
  /** Whether the saved bills show the change. Asked when there was no answer. */
  isMade: (bills: CompanyBill[]) => boolean;
  isRemoval?: boolean;
  success: TextKey;
}

/** Changes one of the saved bills, and goes back to where they are listed. */
export function useBillChange() {
  const navigation = useNavigation<StackNavigation<BillRoutes>>();
  const { isBusy, run } = useBusy();
  const change = ({ send, isMade, isRemoval, success }: BillChange) =>
    run(async (isHere) => {
      const { bankId } = businessStore.selectedBankDetailsObj;
      const reply = await (isRemoval ? removeOrLook : sendOrLook)(
        () => answerOf(send()),
        () => getCompanyBills(bankId),
        ({ data }) => data && isMade(data),
      );
      // Loads the bills again after a failure too, as the change may have been made.
      businessStore.updateHasFetchedBillsBefore(false);
      if (!reply?.success) {
        ToastItAlert(t(reply?.message || 'problem'));
        return;
      }
      ToastIt(t(success));
      if (isHere()) navigation.navigate('BillDashboardScreen');
    });
  return { isBusy, change };
}
