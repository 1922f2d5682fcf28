import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Panel } from '@/ui/cards/Panel';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';

/** Says that an application was sent whose contract isn't confirmed yet, and leads there. */
export function OpenContractPanel({ contractUrl }: { contractUrl: string }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  return (
    <Panel style={{ gap: 12 }}>
      <AppText style={{ fontWeight: '700' }}>{t('GATEWAY_CONTRACT_NOT_CONFIRMED')}</AppText>
      <PrimaryButton
        title={t('SEE_GATEWAY_CONTRACT')}
        onPress={() =>
          navigation.navigate('RequestGatewayStack', {
            screen: 'RequestGatewayContractConfirmScreen',
            params: { contractUrl },
          })
        }
      />
    </Panel>
  );
}
