import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute } from '@react-navigation/native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { InAppWebPage } from '@/ui/pages/frames/InAppWebPage';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

const pages = {
  PrivacyPolicyWebScreen: { title: 'privacyPolicy', path: '/rules' },
  PeloraPayRulesWebScreen: { title: 'PELORA_PAY_RULES', path: '/pelora-pay-rules/' },
  OpenAccountRulesWebScreen: { title: 'OPEN_ACCOUNT_RULES', path: '/open-account-rules/' },
} as const;

/** Rules from the website. The route says which. */
export default observer(function RulesWebScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { title, path } = pages[useRoute().name as keyof typeof pages];
  return (
    <SafeScreen navigation={navigation} title={t(title)}>
      <InAppWebPage url={`${preferencesStore.websiteUrl}${path}`} label={t(title)} />
    </SafeScreen>
  );
});
