/*
 * Shows the pages of widgets one at a time, or a list of links to them. While the module loads,
 * the saved look is split into a language and a theme and written to the stores, so that code
 * reading them later, such as `say` or the navigation theme in `ShowcaseApp`, finds them set. On
 * render the name handed in picks a page from the table, and a name without a page gives the list.
 * A link changes nothing but the address, from which `ShowcaseApp` takes the name.
 */
import type { ComponentType } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, ScrollView, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { openKeyValueStore } from '@/core/platform/keyValueStore';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import { AppText } from '@/ui/text/AppText';
import { say } from './Group';

/** One page for each group of widgets, each in every state. */
const sections: Record<string, ComponentType> = {
  icons: lazyScreen(async () => ({ default: (await import('./kit/IconsSection')).IconsSection })),
  toasts: lazyScreen(async () => ({ default: (await import('./kit/ToastsSection')).ToastsSection })),
  buttons: lazyScreen(async () => ({ default: (await import('./kit/ButtonsSection')).ButtonsSection })),
  cards: lazyScreen(async () => ({ default: (await import('./kit/CardsSection')).CardsSection })),
  selectors: lazyScreen(async () => ({ default: (await import('./kit/SelectorsSection')).SelectorsSection })),
  textFields: lazyScreen(async () => ({ default: (await import('./kit/TextFieldsSection')).TextFieldsSection })),
  amounts: lazyScreen(async () => ({ default: (await import('./kit/AmountsSection')).AmountsSection })),
  dates: lazyScreen(async () => ({ default: (await import('./kit/DatesSection')).DatesSection })),
  containers: lazyScreen(async () => ({ default: (await import('./kit/ContainersSection')).ContainersSection })),
  modals: lazyScreen(async () => ({ default: (await import('./kit/ModalsSection')).ModalsSection })),
  tabs: lazyScreen(async () => ({ default: (await import('./kit/TabsSection')).TabsSection })),
  list: lazyScreen(async () => ({ default: (await import('./kit/ListSection')).ListSection })),
  listTools: lazyScreen(async () => ({ default: (await import('./kit/ListToolsSection')).ListToolsSection })),
  media: lazyScreen(async () => ({ default: (await import('./kit/MediaSection')).MediaSection })),

  // What an area shows beside the kit: pieces that no screen opens, or not in every state.
  account: lazyScreen(() => import('./areas/AccountSection')),
  business: lazyScreen(() => import('./areas/BusinessSection')),
  customers: lazyScreen(() => import('./areas/CustomersSection')),
  people: lazyScreen(() => import('./areas/PeopleSection')),
  accounting: lazyScreen(() => import('./areas/AccountingSection')),
  payments: lazyScreen(() => import('./areas/PaymentsSection')),
  home: lazyScreen(() => import('./areas/HomeSection')),
  paper: lazyScreen(() => import('./areas/PaperSection')),
  banking: lazyScreen(() => import('./areas/BankingSection')),
  loans: lazyScreen(() => import('./areas/LoansSection')),
  bills: lazyScreen(() => import('./areas/BillsSection')),
  transfers: lazyScreen(() => import('./areas/TransfersSection')),
  deposits: lazyScreen(() => import('./areas/DepositsSection')),
  onboarding: lazyScreen(() => import('./areas/OnboardingSection')),
  accountOpening: lazyScreen(() => import('./areas/AccountOpeningSection')),
  gateway: lazyScreen(() => import('./areas/GatewaySection')),
  tasks: lazyScreen(() => import('./areas/TasksSection')),
};

/** The language and theme in which to show the kit, as "en dark"; without one light, in the app's language. */
const look = openKeyValueStore('pelora-showcase').get('look') ?? (isRtl() ? 'fa light' : 'en light');
/**
 * "en dark" gives the language "en" and the theme "dark". The part after the space is undefined
 * when a saved look has none, and is passed on like that.
 */
const [language, theme] = look.split(' ');
// These two writes belong to the module body, not to a component. Imports are evaluated first, so
// the look is in the stores before `ShowcaseApp` builds its theme and before a section's module
// calls `say` for its constants.
userAccountStore.updateSelectedLang(language);
preferencesStore.updateIsDarkmode(theme);

/** Leads to a section, or to the list of them. */
const SectionLink = ({ to, title = to }: { to: string; title?: string }) => (
  <Pressable
    accessibilityRole="link"
    style={{ minHeight: 44, justifyContent: 'center' }}
    onPress={() => {
      // An empty `to` leaves "#showcase/", whose name is empty, and so leads to the list.
      window.location.hash = `showcase/${to}`;
    }}
  >
    <AppText>{title}</AppText>
  </Pressable>
);

/** The kit's showcase, shown in development builds at the address "#showcase/" and a section's name. */
export const Showcase = observer(function Showcase({ name }: { name: string }) {
  // Read while rendering, inside the observer, so that MobX can draw the page again when the
  // colours it depends on change.
  const { NEWCOLORS } = preferencesStore;
  // The type promises a component for each string, but an empty or misspelt name finds none, so
  // the check below is needed.
  const Section = sections[name];
  if (Section) {
    // The section stands directly in the filled view, without a scroll view around it, because
    // sections bring their own: `BillsSection` a `ScrollView`, `AccountOpeningSection` a whole
    // navigator.
    return (
      <View style={{ flex: 1, backgroundColor: NEWCOLORS.major }}>
        <View style={{ paddingHorizontal: 16 }}>
          <SectionLink to="" title={say('← All components', '→ همه اجزا')} />
        </View>
        <Section />
      </View>
    );
  }
  // Keys keep the order in which they are written in `sections`, so the kit's pages come before
  // the areas. The key is the link's title too, and a new entry there appears here by itself.
  return (
    <ScrollView style={{ backgroundColor: NEWCOLORS.major }} contentContainerStyle={{ padding: 16, gap: 8 }}>
      {Object.keys(sections).map((section) => (
        <SectionLink key={section} to={section} />
      ))}
    </ScrollView>
  );
});
