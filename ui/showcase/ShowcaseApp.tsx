/*
 * Wraps the showcase in the providers that its widgets rely on, and picks the group to show from
 * the address.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { NavigationContainer } from '@react-navigation/native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { isRtl } from '@/app/platform/direction';
import { appQueryClient } from '@/app/queryClient';
import { LanguageProvider } from '@/app/translations/LanguageProvider';
import { useFonts } from '@/app/useFonts';
import { DirectionView } from '@/ui/DirectionView';
import { PortalHost } from '@/ui/Portal';
import { ToastHost } from '@/ui/ToastHost';
import { Showcase, type Sections } from './Showcase';

/** The kit's widgets in place of the app, in builds made to look at them, at the address "#showcase/" and a group. */
export function ShowcaseApp({ areas }: { areas: Sections }) {
  // "#showcase/dates" gives "dates"; "#showcase" alone, or another hash, gives an empty name. The
  // name ends at the first character that isn't a letter, digit or underscore. It is read during
  // rendering, and nothing here listens for later changes of the hash.
  const section = /^#showcase\/?(\w*)/.exec(window.location.hash)?.[1] ?? '';
  // Nothing is drawn until the fonts are there. The hook itself runs on each render, and no other
  // hook may follow this early return.
  if (!useFonts()) return null;
  return (
    <QueryClientProvider client={appQueryClient}>
      <LanguageProvider>
        <SafeAreaProvider>
          <DirectionView>
            <NavigationContainer direction={isRtl() ? 'rtl' : 'ltr'} documentTitle={{ enabled: false }}>
              <PortalHost>
                <Showcase name={section} areas={areas} />
              </PortalHost>
              <ToastHost />
            </NavigationContainer>
          </DirectionView>
        </SafeAreaProvider>
      </LanguageProvider>
    </QueryClientProvider>
  );
}
