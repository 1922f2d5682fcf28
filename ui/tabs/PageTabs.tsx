import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TabStrip, type StripTab } from './TabStrip';

interface PageTabsProps<Name extends string> {
  /** A text key stands for itself and for its label. */
  tabs: readonly ((Name & TextKey) | StripTab<Name>)[];
  activeName: Name | undefined;
  onSelect: (name: Name) => void;
  minTabWidth?: number;
}

/** Chooses the part of a record to be shown, from edge to edge of its page. */
export const PageTabs = observer(function PageTabs<Name extends string>({ tabs, ...strip }: PageTabsProps<Name>) {
  const { t } = useTranslation();
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  return (
    <TabStrip
      {...strip}
      tabs={tabs.map((tab) => (typeof tab === 'string' ? { name: tab, label: t(tab as string) } : tab))}
      tabBarStyle={{ marginHorizontal: -16 }}
      indicatorStyle={{ backgroundColor: isDarkmode ? NEWCOLORS.primary : NEWCOLORS.minor }}
    />
  );
});
