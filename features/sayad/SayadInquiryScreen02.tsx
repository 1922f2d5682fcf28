import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import type { SayadRoutes } from './sayadRoutes';
import { SayadChequeCard } from './shared/SayadChequeCard';
import { SayadHolderList } from './shared/SayadHolderList';

/** What the registry knows of the cheque that was looked up. */
export default observer(function SayadInquiryScreen02() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<SayadRoutes>>();
  const { chequeInfo } = useRoute<RouteProp<SayadRoutes, 'SayadInquiryScreen02'>>().params;
  return (
    <StepFrame
      title={t('INQUIRY_SAYAD')}
      footer={
        <View style={{ padding: 16 }}>
          <SecondaryButton title={t('CLOSE')} onPress={() => navigation.navigate('Tabs', { screen: 'BankStack' })} />
        </View>
      }
    >
      <SayadChequeCard chequeInfo={chequeInfo} />
      <SayadHolderList holders={chequeInfo.holders} />
    </StepFrame>
  );
});
