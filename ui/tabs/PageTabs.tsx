import { useContext, useRef } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { RaiseInPage } from './raiseInPage';
import { TabStrip, type StripTab } from './TabStrip';

interface PageTabsProps<Name extends string> {
  /** A text key stands for itself and for its label. */
  tabs: readonly ((Name & TextKey) | StripTab<Name>)[];
  activeName: Name | undefined;
  onSelect: (name: Name) => void;
  minTabWidth?: number;
}

/** Chooses the part of a record to be shown, from edge to edge of its page. */
export const PageTabs = observer(function PageTabs<Name extends string>({
  tabs,
  onSelect,
  ...strip
}: PageTabsProps<Name>) {
  const { t } = useTranslation();
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  const place = useRef<View>(null);
  const raise = useContext(RaiseInPage);
  return (
    <View ref={place}>
      <TabStrip
        {...strip}
        tabs={tabs.map((tab) => (typeof tab === 'string' ? { name: tab, label: t(tab as string) } : tab))}
        onSelect={(name) => {
          onSelect(name);
          // The tab's content may begin below the edge of a small screen.
          raise?.(place.current);
        }}
        tabBarStyle={{ marginHorizontal: -16 }}
        indicatorStyle={{ backgroundColor: isDarkmode ? NEWCOLORS.primary : NEWCOLORS.minor }}
      />
    </View>
  );
});
