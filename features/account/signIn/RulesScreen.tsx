import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { settings } from '@/core/settings';
import { logCrashLine } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { RetriedWebPage } from '@/ui/pages/frames/RetriedWebPage';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import { Loading } from '@/ui/waiting/Loading';

/** The website's terms of use. */
export default function RulesScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const [isLoading, setIsLoading] = useState(true);
  const handleLoadError = (description: string) => {
    logCrashLine(`WebView error: ${description}`);
    setIsLoading(false);
  };
  return (
    <ScreenFrame>
      <View style={{ alignItems: 'flex-end', padding: 8 }}>
        <IconButton icon="close" label={t('CLOSE')} onPress={() => navigation.goBack()} />
      </View>
      <View style={{ flex: 1 }}>
        <RetriedWebPage
          url={`${settings.websiteUrl}/rules`}
          label={t('RULES_N_TOS')}
          onLoadEnd={() => setIsLoading(false)}
          onLoadError={handleLoadError}
          style={{ flex: 1 }}
        />
        {isLoading ? <Loading style={StyleSheet.absoluteFill} /> : null}
      </View>
    </ScreenFrame>
  );
}
