import { lazy, Suspense, type ComponentType } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, ScrollView, View } from 'react-native';
import { openKeyValueStore } from '@/core/platform/keyValueStore';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { AppText } from '@/ui/text/AppText';

/** One page for each group of widgets, each in every state. */
const sections = {
  icons: lazy(async () => ({ default: (await import('./kit/IconsSection')).IconsSection })),
  toasts: lazy(async () => ({ default: (await import('./kit/ToastsSection')).ToastsSection })),
  buttons: lazy(async () => ({ default: (await import('./kit/ButtonsSection')).ButtonsSection })),
  cards: lazy(async () => ({ default: (await import('./kit/CardsSection')).CardsSection })),
  selectors: lazy(async () => ({ default: (await import('./kit/SelectorsSection')).SelectorsSection })),
  textFields: lazy(async () => ({ default: (await import('./kit/TextFieldsSection')).TextFieldsSection })),
  amounts: lazy(async () => ({ default: (await import('./kit/AmountsSection')).AmountsSection })),
  dates: lazy(async () => ({ default: (await import('./kit/DatesSection')).DatesSection })),
  containers: lazy(async () => ({ default: (await import('./kit/ContainersSection')).ContainersSection })),
  modals: lazy(async () => ({ default: (await import('./kit/ModalsSection')).ModalsSection })),
  tabs: lazy(async () => ({ default: (await import('./kit/TabsSection')).TabsSection })),
  list: lazy(async () => ({ default: (await import('./kit/ListSection')).ListSection })),
  listTools: lazy(async () => ({ default: (await import('./kit/ListToolsSection')).ListToolsSection })),
  media: lazy(async () => ({ default: (await import('./kit/MediaSection')).MediaSection })),
};

export type Sections = Record<string, ComponentType>;

/** The language and theme in which to show the kit, as "en dark"; Persian and light without one. */
const [language, theme] = (openKeyValueStore('pelora-showcase').get('look') ?? 'fa light').split(' ');
userAccountStore.updateSelectedLang(language);
userAccountStore.updateSelectedLangDir(language === 'en' ? 'ltr' : 'rtl');
preferencesStore.updateIsDarkmode(theme);

/** The kit's showcase, shown in development builds at the address "#showcase/" and a section's name. */
export const Showcase = observer(function Showcase({ name, areas }: { name: string; areas: Sections }) {
  const { NEWCOLORS } = preferencesStore;
  const all: Sections = { ...sections, ...areas };
  const Section = all[name];
  if (Section) {
    return (
      <View style={{ flex: 1, backgroundColor: NEWCOLORS.major }}>
        <Suspense fallback={null}>
          <Section />
        </Suspense>
      </View>
    );
  }
  return (
    <ScrollView style={{ backgroundColor: NEWCOLORS.major }} contentContainerStyle={{ padding: 16, gap: 8 }}>
      {Object.keys(all).map((section) => (
        <Pressable
          key={section}
          accessibilityRole="link"
          style={{ minHeight: 44, justifyContent: 'center' }}
          onPress={() => {
            window.location.hash = `showcase/${section}`;
            window.location.reload();
          }}
        >
          <AppText>{section}</AppText>
        </Pressable>
      ))}
    </ScrollView>
  );
});
