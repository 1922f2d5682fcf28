/*
 * Builds the surroundings that the widgets need and puts the showcase inside them. The section's
 * name comes from the address, and nothing is drawn until the fonts are ready. The sections have
 * no navigation container of their own, so their stacks rely on the one here.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { isRtl } from '@/core/platform/direction';
import { appQueryClient } from '@/core/queryClient';
import { preferencesStore } from '@/core/stores/preferences';
import { LanguageProvider } from '@/core/translations/LanguageProvider';
import { DirectionView } from '@/ui/look/DirectionView';
import { PortalHost } from '@/ui/look/Portal';
import { useFonts } from '@/ui/text/useFonts';
import { ToastHost } from '@/ui/toasts/ToastHost';
import { Showcase } from './Showcase';

/** Read after `Showcase` has chosen the theme. */
const theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: preferencesStore.NEWCOLORS.major },
};

/** The kit's widgets in place of the app, in builds made to look at them, at the address "#showcase/" and a group. */
export function ShowcaseApp() {
  // "#showcase/loans" gives "loans", while "#showcase", "#showcase/" and an address of another
  // form give an empty name, which means the list.
  const section = /^#showcase\/?(\w*)/.exec(window.location.hash)?.[1] ?? '';
  // The hook is called on each render before the early return, which keeps the order of hooks the
  // same.
  if (!useFonts()) return null;
  return (
    <QueryClientProvider client={appQueryClient}>
      <LanguageProvider>
        <SafeAreaProvider>
          <DirectionView>
            <NavigationContainer theme={theme} direction={isRtl() ? 'rtl' : 'ltr'} documentTitle={{ enabled: false }}>
              <PortalHost>
                <Showcase name={section} />
              </PortalHost>
              <ToastHost />
            </NavigationContainer>
          </DirectionView>
        </SafeAreaProvider>
      </LanguageProvider>
    </QueryClientProvider>
  );
}
