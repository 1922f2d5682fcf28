import { lazy, Suspense, useEffect, useState } from 'react';
import { QueryClientProvider } from '@tanstack/react-query';
import { loadAsync } from 'expo-font';
import { View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { isRtl } from './platform/direction';
import { appQueryClient } from './queryClient';
import { LanguageProvider, t } from './translations/LanguageProvider';

const fonts = {
  iranSans400: require('@expo-google-fonts/vazirmatn/300Light/Vazirmatn_300Light.ttf'),
  iranSans500: require('@expo-google-fonts/vazirmatn/400Regular/Vazirmatn_400Regular.ttf'),
  iranSans700: require('@expo-google-fonts/vazirmatn/500Medium/Vazirmatn_500Medium.ttf'),
  iranSans900: require('@expo-google-fonts/vazirmatn/700Bold/Vazirmatn_700Bold.ttf'),
};

const showcaseName =
  process.env.EXPO_PUBLIC_SHOWCASE === 'true' && typeof window !== 'undefined'
    ? /^#showcase\/?(\w*)/.exec(window.location?.hash ?? '')?.[1]
    : undefined;
const Showcase = lazy(async () => ({ default: (await import('@/ui/showcase/Showcase')).Showcase }));

export function App() {
  const [hasLoadedFonts, setHasLoadedFonts] = useState(false);
  useEffect(() => {
    void loadAsync(fonts)
      .catch(() => undefined)
      .finally(() => setHasLoadedFonts(true));
  }, []);
  if (!hasLoadedFonts) return null;
  return (
    <QueryClientProvider client={appQueryClient}>
      <LanguageProvider>
        <View {...{ dir: isRtl() ? 'rtl' : 'ltr' }} style={{ flex: 1 }}>
          {showcaseName === undefined ? (
            <AppText style={{ fontSize: 22, fontWeight: '900' }}>{t('accounting')}</AppText>
          ) : (
            <Suspense fallback={null}>
              <Showcase name={showcaseName} />
            </Suspense>
          )}
        </View>
      </LanguageProvider>
    </QueryClientProvider>
  );
}
