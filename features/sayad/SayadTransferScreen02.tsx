import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import type { SayadRoutes } from './sayadRoutes';
import { SayadChequeCard } from './shared/SayadChequeCard';
import { SayadHolderList } from './shared/SayadHolderList';
import { SayadStep } from './shared/SayadStep';

/** The cheque that is to be handed on, with those who hold it now. */
export default observer(function SayadTransferScreen02() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<SayadRoutes>>();
  const { params } = useRoute<RouteProp<SayadRoutes, 'SayadTransferScreen02'>>();
  return (
    <SayadStep
      title="TRANSFER_SAYAD"
      step={2}
      steps={4}
      nextTitle={t('VERIFY_INFO')}
      onNext={() => navigation.navigate('SayadTransferScreen03', params)}
    >
      <SayadChequeCard chequeInfo={params.chequeInfo} />
      <SayadHolderList holders={params.chequeInfo.holders} />
    </SayadStep>
  );
});
