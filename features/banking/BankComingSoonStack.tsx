import { useEffect, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { Animated, Easing, Platform, useWindowDimensions } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Picture } from '@/ui/look/Picture';
import { MainPageLayout } from '@/ui/pages/frames/MainPageLayout';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { stackOf } from '@/ui/pages/stackOf';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';

const ROUND_MS = 4000;

/** A picture that floats up and down. */
function FloatingPicture({ size }: { size: number }) {
  const [height] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const move = (toValue: number) =>
      Animated.timing(height, {
        toValue,
        duration: ROUND_MS / 2,
        easing: Easing.inOut(Easing.sin),
        useNativeDriver: Platform.OS !== 'web',
      });
    const loop = Animated.loop(Animated.sequence([move(-12), move(0)]));
    loop.start();
    return () => loop.stop();
  }, [height]);
  return (
    <Animated.View style={{ width: size, height: size, transform: [{ translateY: height }] }}>
      <Picture
        source={require('@/assets/images/open-bank-account.svg')}
        aria-hidden
        contentFit="contain"
        style={{ flex: 1 }}
      />
    </Animated.View>
  );
}

function BankComingSoon() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { width } = useWindowDimensions();
  return (
    <MainPageLayout navigation={navigation} sideMenu hasTabs nokeyboard style={{ alignItems: 'center', gap: 16 }}>
      <FloatingPicture size={Math.min(0.95 * (width - 20), width - 64)} />
      <Heading style={{ textAlign: 'center' }}>{t('BANKING_COMING_SOON')}</Heading>
      <AppText style={{ textAlign: 'center' }}>{t('BANKING_COMING_SOON_DESCRIPTION')}</AppText>
    </MainPageLayout>
  );
}

/** The bank tab while banking isn't available. It asks the bank nothing. */
export default stackOf({ BankComingSoon });
