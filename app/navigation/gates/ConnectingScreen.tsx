import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BuildFlags } from '@/core/buildFlags';
import { getAppVersion } from '@/core/platform/deviceFacts';
import { userAccountStore } from '@/core/stores/userAccount';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';
import { ConnectingDots } from '@/ui/waiting/ConnectingDots';

const logos = {
  fa: {
    product: require('@/assets/images/pelora-splash-logo.svg'),
    bank: require('@/assets/images/orsana-splash-logo.svg'),
  },
  en: {
    product: require('@/assets/images/pelora-splash-logo-en.svg'),
    bank: require('@/assets/images/orsana-splash-logo-en.svg'),
  },
};

const PATIENCE_MS = 5000;

/** Shown while the session check runs. */
export const ConnectingScreen = observer(function ConnectingScreen() {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const [isTakingLong, setIsTakingLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsTakingLong(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  const logo = logos[userAccountStore.selectedLang === 'fa' ? 'fa' : 'en'];
  const version = getAppVersion();
  return (
    <View style={{ flex: 1, backgroundColor: 'white', paddingBottom: bottom }}>
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
        <Picture
          source={logo.product}
          contentFit="contain"
          accessibilityLabel="Pelora"
          style={{ width: Math.min(width * 0.9, 400), aspectRatio: 1.64 }}
        />
        {Boolean(version) && (
          <AppText style={{ color: Palette.neutralDarkest, fontWeight: '400', marginTop: 8 }}>{version}</AppText>
        )}
        {BuildFlags.isDevelopmentVersion && (
          <Text style={{ color: 'grey', fontWeight: '900', marginTop: 5 }}>Development Version</Text>
        )}
        {isTakingLong && (
          <View style={{ alignItems: 'center', marginTop: 16, gap: 8 }} accessibilityLiveRegion="polite">
            <AppText style={{ color: Palette.neutralDarkest, fontWeight: '500', fontSize: 14, textAlign: 'center' }}>
              در حال اتصال
            </AppText>
            <ConnectingDots />
          </View>
        )}
      </View>
      <Picture
        source={logo.bank}
        contentFit="contain"
        accessibilityLabel="Orsana Tavel"
        style={{ width: Math.min(width / 2.5, 240), aspectRatio: 3.525, alignSelf: 'center', marginBottom: 16 }}
      />
    </View>
  );
});
