import { useContext, useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { NavigationContext } from '@react-navigation/native';
import { View } from 'react-native';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useIsOnline } from '@/core/useIsOnline';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { HeaderNoTab } from './frames/HeaderNoTab';
import { ScreenFrame } from './frames/ScreenFrame';

const PATIENCE_MS = 3000;

/** Whether the user has to be told what they wait for: there is no network, or it takes long. */
function useIsLate(): boolean {
  const isOnline = useIsOnline();
  const [isTakingLong, setIsTakingLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsTakingLong(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  return !isOnline || isTakingLong;
}

function Sign({ isLate }: { isLate: boolean }) {
  const { t } = useTranslation();
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 16 }}>
      <View style={{ height: 50 }}>
        <Loading />
      </View>
      {isLate ? (
        <AppText accessibilityLiveRegion="polite" style={{ textAlign: 'center' }}>
          {t('WAITING_FOR_NETWORK')}
        </AppText>
      ) : null}
    </View>
  );
}

/** Stands for a part of a page that isn't there yet, and says in time what it waits for. */
export const WaitingSign = () => <Sign isLate={useIsLate()} />;

/**
 * Stands for a screen that isn't there yet. Without a network, or when it takes long, it says what it waits for and lets
 * the user go back.
 */
export const WaitingScreen = observer(function WaitingScreen({ title }: { title?: TextKey }) {
  const { t, hasTranslation } = useTranslation();
  const navigation = useContext(NavigationContext);
  if (!useIsLate()) return <Loading />;
  return (
    <ScreenFrame>
      {navigation ? (
        <HeaderNoTab
          navigation={navigation}
          title={title && hasTranslation(title) ? t(title) : ''}
          noBack={!navigation.canGoBack()}
        />
      ) : null}
      <Sign isLate />
    </ScreenFrame>
  );
});
