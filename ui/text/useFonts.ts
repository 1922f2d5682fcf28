import { useEffect, useState } from 'react';
import { loadAsync } from 'expo-font';

/** Each name stands for a font one step lighter than its number says. */
const fonts = {
  iranSans400: require('@expo-google-fonts/vazirmatn/300Light/Vazirmatn_300Light.ttf'),
  iranSans500: require('@expo-google-fonts/vazirmatn/400Regular/Vazirmatn_400Regular.ttf'),
  iranSans700: require('@expo-google-fonts/vazirmatn/500Medium/Vazirmatn_500Medium.ttf'),
  iranSans900: require('@expo-google-fonts/vazirmatn/700Bold/Vazirmatn_700Bold.ttf'),
};

/** True once the fonts have loaded, or failed to: texts then fall back to the platform's font. */
export function useFonts(): boolean {
  const [hasLoaded, setHasLoaded] = useState(false);
  useEffect(() => {
    void loadAsync(fonts)
      .catch(() => undefined)
      .finally(() => setHasLoaded(true));
  }, []);
  return hasLoaded;
}
