import { useNavigation } from '@react-navigation/native';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { useBankOrder } from '@/features/banking/shared/orders/useBankOrder';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastIt } from '@/ui/toasts/toasts';

/** Has the registry change a cheque. Done, it says so and leads back to the bank's tab. */
export function useChequeOrder() {
  const navigation = useNavigation<AppNavigation>();
  const { isBusy, order } = useBankOrder();
  const send = (change: () => Promise<ApiEnvelope | undefined>, done: TextKey) =>
    order(change, (_reply, isHere) => {
      ToastIt(t(done));
      if (isHere()) navigation.navigate('Tabs', { screen: 'BankStack' });
    });
  return { isBusy, send };
}
