import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { DepositRoutes } from '@/features/deposits/depositRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { DepositStep } from './DepositStep';

/** The fourth step to a further deposit: where its interest goes. */
export default observer(function InterestDepositScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<DepositRoutes>>();
  const { params } = useRoute<RouteProp<DepositRoutes, 'InterestDepositScreen'>>();
  return (
    <DepositStep
      step={4}
      heading={t('SELECT_DEPOSIT_TO_PAY_INTEREST_TO')}
      description={t('SELECT_DEPOSIT_TO_PAY_INTEREST_TO_DESCRIPTION')}
      onNext={(depositToTransferInterestTo) =>
        navigation.navigate('InterestSettingsScreen', { ...params, depositToTransferInterestTo })
      }
    />
  );
});
