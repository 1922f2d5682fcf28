import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { DepositRoutes } from '@/features/deposits/depositRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { DepositStep } from './DepositStep';

/** The third step to a further deposit: whoever signs for the chosen one will sign for it, too. */
export default observer(function SignatureDepositScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<DepositRoutes>>();
  const { params } = useRoute<RouteProp<DepositRoutes, 'SignatureDepositScreen'>>();
  return (
    <DepositStep
      step={3}
      heading={t('CHOOSE_DEPOSIT_SIGNATURE')}
      description={t('SELECTED_DEPOSIT_SIGNATURE_WILL_BE_USED_AS_NEW_DEPOSIT_SIGNATURE')}
      onNext={(signatureDeposit) => navigation.navigate('InterestDepositScreen', { ...params, signatureDeposit })}
    />
  );
});
