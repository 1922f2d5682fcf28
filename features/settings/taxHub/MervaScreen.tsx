import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { Platform, View } from 'react-native';
import { getUnreadAnnouncementCount } from '@/api/announcements';
import { useBackHandler } from '@/core/platform/window/useBackHandler';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { errorName, logCrashLine } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { HeaderNoTab } from '@/ui/pages/frames/HeaderNoTab';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import { WritablePage } from '@/ui/pages/frames/WritablePage';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { Loading } from '@/ui/waiting/Loading';
import { useIsHere } from '@/ui/waiting/useIsHere';
import { firstHubScript, hubAddressFor, hubSyncScript } from './hubScripts';

const RELOAD_AFTER_MS = 1300;

/** Whether the hub asks the app to close it. Its other messages carry tokens: no part of a message may reach a log. */
function asksToClose(message: string): boolean {
  try {
    const content = JSON.parse(message) as { action?: unknown } | null;
    return content?.action === 'closeScreen';
  } catch (error) {
    logCrashLine(`Error parsing WebView message: ${errorName(error)}`);
    return false;
  }
}

/** The hub for tax invoices, which gets the app's session for the selected business. */
export default observer(function MervaScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const isHere = useIsHere();
  const [state, setState] = useState<'preparing' | 'shown' | 'reloading' | 'failed'>('preparing');
  const [hasReloaded, setHasReloaded] = useState(false);

  useEffect(() => {
    if (state === 'preparing') {
      let isWanted = true;
      // Any request renews the token if it has expired, which the hub couldn't do.
      void getUnreadAnnouncementCount().then(() => {
        if (isWanted) setState('shown');
      });
      return () => {
        isWanted = false;
      };
    }
    if (state !== 'reloading') return undefined;
    const timer = setTimeout(() => setState('shown'), RELOAD_AFTER_MS);
    return () => clearTimeout(timer);
  }, [state]);

  const handleFailure = () => {
    setHasReloaded(true);
    // A failure may be reported twice by the page that is being replaced.
    setState((current) => (current === 'shown' ? (hasReloaded ? 'failed' : 'reloading') : current));
  };
  const leave = () => {
    if (isHere()) navigation.goBack();
  };
  return (
    <ScreenFrame>
      {Platform.OS === 'web' ? <HeaderNoTab navigation={navigation} title={t('TAX_PAYER_SYSTEM')} /> : null}
      {state === 'shown' ? (
        <HubPage
          onLoadError={handleFailure}
          onMessage={(message) => {
            if (asksToClose(message)) leave();
          }}
        />
      ) : (
        <View style={{ flex: 1, justifyContent: 'center' }}>
          {state === 'failed' ? (
            <>
              <LoadFailed onRetry={() => setState('preparing')} />
              <View style={{ paddingHorizontal: 16 }}>
                <SecondaryButton title={t('BACK')} onPress={leave} />
              </View>
            </>
          ) : (
            <Loading />
          )}
        </View>
      )}
    </ScreenFrame>
  );
});

interface HubPageProps {
  onLoadError: () => void;
  onMessage: (message: string) => void;
}

/** One load of the hub, with the session as it is when it begins. */
function HubPage(props: HubPageProps) {
  const { t } = useTranslation();
  const [isLoaded, setIsLoaded] = useState(false);
  // Once loaded, the hub has its own way out. In a browser the app can't tell whether it has loaded.
  useBackHandler(() => true, useIsFocused() && isLoaded);
  const [page] = useState(() => {
    const { mervaLink } = preferencesStore;
    const session = { companyId: businessStore.selectedBusinessId, token: userAccountStore.token };
    return {
      url: Platform.OS === 'web' ? hubAddressFor(mervaLink, userAccountStore.id) : mervaLink,
      firstScript: firstHubScript(mervaLink, session),
      script: hubSyncScript(mervaLink, session),
    };
  });
  return <WritablePage {...page} {...props} label={t('TAX_PAYER_SYSTEM')} onLoadEnd={() => setIsLoaded(true)} />;
}
