import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { EntryRow } from '@/ui/buttons/EntryRow';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

/** The ways to the user's devices and to the rules. */
export default observer(function SafetyNPrivacyScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  return (
    <SafeScreen navigation={navigation} title={t('safetyNPrivacy')}>
      <ScrollView contentContainerStyle={{ padding: 16, gap: 12 }}>
        <EntryRow icon="devices" title={t('DEVICES')} onPress={() => navigation.navigate('ActiveSessionsScreen')} />
        <EntryRow
          icon="safety"
          title={t('PELORA_RULES')}
          onPress={() => navigation.navigate('PrivacyPolicyWebScreen')}
        />
        <EntryRow
          icon="safety"
          title={t('PELORA_PAY_RULES')}
          onPress={() => navigation.navigate('PeloraPayRulesWebScreen')}
        />
        <EntryRow
          icon="safety"
          title={t('OPEN_ACCOUNT_RULES')}
          onPress={() => navigation.navigate('OpenAccountRulesWebScreen')}
        />
      </ScrollView>
    </SafeScreen>
  );
});
