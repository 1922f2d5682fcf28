import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { restartApp } from '@/core/platform/window/restart';
import { preferencesStore } from '@/core/stores/preferences';
import { t as translate, useTranslation } from '@/core/translations/LanguageProvider';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { lazily } from '@/ui/waiting/lazily';
import { Loading } from '@/ui/waiting/Loading';

const SupportChatSheet = lazily(
  async () => ({ default: (await import('@/features/account/shared/SupportChatSheet')).SupportChatSheet }),
  (_props, failure) =>
    failure ? <AppText accessibilityLiveRegion="polite">{translate('problem')}</AppText> : <Loading height={50} />,
);

export const NetworkAccessErrorScreen = observer(function NetworkAccessErrorScreen() {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  const [isChatOpen, setIsChatOpen] = useState(false);
  const [isRestarting, setIsRestarting] = useState(false);
  const restart = () => {
    setIsRestarting(true);
    restartApp();
  };
  return (
    <SafeAreaView style={{ flex: 1, backgroundColor: NEWCOLORS.major }}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        contentContainerStyle={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 16 }}
      >
        <Picture
          source={require('@/assets/images/internet-connection-problem.svg')}
          contentFit="contain"
          style={{ width: 230, height: 312 }}
        />
        <View style={{ width: 230, marginTop: 20 }}>
          <Heading size={20}>{t('NETWORK_ACCESS_ERROR')}</Heading>
          <View style={{ marginTop: 8, gap: 4 }}>
            <AppText>{t('CHECK_YOUR_INTERNET')}</AppText>
            <AppText>{t('DISABLE_YOUR_VPN')}</AppText>
            <AppText>{t('PELORA_SERVERS_MAYBE_DOWN')}</AppText>
          </View>
          <Pressable
            accessibilityRole="button"
            disabled={isRestarting}
            onPress={restart}
            style={{
              width: 230,
              height: 48,
              marginTop: 16,
              borderRadius: 10,
              backgroundColor: NEWCOLORS.minor,
              alignItems: 'center',
              justifyContent: 'center',
            }}
          >
            <AppText style={{ fontSize: 14, fontWeight: '500', color: NEWCOLORS.major }}>{t('RETRY')}</AppText>
          </Pressable>
          {isRestarting ? (
            <AppText accessibilityLiveRegion="polite" style={{ marginTop: 12, textAlign: 'center' }}>
              {t('WAITING_FOR_NETWORK')}
            </AppText>
          ) : null}
          <Pressable
            accessibilityRole="button"
            onPress={() => setIsChatOpen(true)}
            style={{ marginTop: 28, minHeight: 44, justifyContent: 'center' }}
          >
            <AppText style={{ fontSize: 14, fontWeight: '500', textAlign: 'center' }}>{t('CHAT_WITH_SUPPORT')}</AppText>
          </Pressable>
        </View>
      </ScrollView>
      {isChatOpen && <SupportChatSheet onModalClose={() => setIsChatOpen(false)} />}
    </SafeAreaView>
  );
});
