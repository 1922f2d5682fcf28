import { StyleSheet } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { ThemeColours } from '@/core/stores/themeColours';

/**
 * Styles in the theme's colours, made once for each theme: what a long list draws in each row is dear to make anew every
 * time. For observers.
 */
export function themedStyles<Styles extends StyleSheet.NamedStyles<Styles>>(
  make: (colours: ThemeColours) => Styles,
): () => Styles {
  const made = new Map<ThemeColours, Styles>();
  return () => {
    const colours = preferencesStore.NEWCOLORS;
    const styles = made.get(colours) ?? StyleSheet.create<Styles>(make(colours));
    made.set(colours, styles);
    return styles;
  };
}
