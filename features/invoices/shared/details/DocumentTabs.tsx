/*
 * Translates the names of a document's parts into tabs for the shared strip. The active name and
 * the selection handler pass straight through, so the choice stays with the caller.
 */
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TabStrip } from '@/ui/tabs/TabStrip';

interface DocumentTabsProps<Name extends TextKey> {
  names: readonly Name[];
  activeName: Name;
  onSelect: (name: Name) => void;
}

/** Chooses the part of a document to be shown, across the whole width of its page. */
export const DocumentTabs = observer(function DocumentTabs<Name extends TextKey>({
  names,
  ...strip
}: DocumentTabsProps<Name>) {
  const { t } = useTranslation();
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  // The margin of -16 widens the strip by 16 on both sides, which fits a page padded by that much.
  return (
    <TabStrip
      {...strip}
      tabs={names.map((name) => ({ name, label: t(name as string) }))}
      tabBarStyle={{ marginHorizontal: -16 }}
      indicatorStyle={{ backgroundColor: isDarkmode ? NEWCOLORS.primary : NEWCOLORS.minor }}
    />
  );
});
