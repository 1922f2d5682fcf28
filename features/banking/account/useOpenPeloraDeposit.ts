import { useNavigation } from '@react-navigation/native';
import { selectedCurrency, selectedDepositToOpen } from '@/features/banking/shared/deposits/depositToOpen';
import { useBankFeature } from '@/features/banking/shared/connection/useBankFeature';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

/** Begins to open the deposit that comes with the app. */
export function useOpenPeloraDeposit() {
  const navigation = useNavigation<AppNavigation>();
  const ifOn = useBankFeature('disable-bank-open-deposit');
  return () =>
    ifOn(() =>
      navigation.navigate('BankingStack', {
        screen: 'BranchSelectScreen',
        params: { selectedCurrency, selectedDepositToOpen },
      }),
    );
}
