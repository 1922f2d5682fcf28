/*
 * Draws the tab strip of a business, leaving out the tabs that the user's role may not see. The
 * owner keeps the selection: it passes in a position among the shown tabs and gets back the `key`
 * of the pressed one.
 */
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Palette } from '@/ui/look/Palette';
import { TabStrip } from '@/ui/tabs/TabStrip';

/**
 * Position and key agree because the tabs bound to a role stand last. Put one before an open tab
 * and, for a user who cannot see it, the later tabs would have a key one higher than their
 * position.
 */
const tabs = [
  { key: 0, title: 'information' },
  { key: 1, title: 'PAYMENT_METHODS' },
  { key: 2, title: 'TEAM_MANAGEMENT', roles: ['MANAGER'] },
  { key: 3, title: 'ACTIVITIES', roles: ['MANAGER'] },
] as const;

interface TabsProps {
  /** The place among the tabs that the user's role may see. */
  selectedTabIndex: number;
  onTabPress: (key: number) => void;
}

/** The sections of a business. */
export const Tabs = observer(function Tabs({ selectedTabIndex, onTabPress }: TabsProps) {
  const { t } = useTranslation();
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  const role = businessStore.role?.toUpperCase();
  // A stored role of 'manager' becomes 'MANAGER' and sees four tabs; another role, or none yet,
  // sees keys 0 and 1. For such a user a `selectedTabIndex` of 2 finds no tab, and no name in the
  // strip matches.
  const shownTabs = tabs.filter((tab) => !('roles' in tab) || tab.roles.some((allowed) => allowed === role));
  return (
    <TabStrip
      tabs={shownTabs.map(({ key, title }) => ({ name: String(key), label: t(title) }))}
      activeName={String(shownTabs[selectedTabIndex]?.key)}
      onSelect={(name) => onTabPress(Number(name))}
      labelStyle={{ fontSize: 12, fontWeight: '400' }}
      inactiveColor={NEWCOLORS.minor}
      indicatorStyle={{ backgroundColor: isDarkmode ? Palette.primary : NEWCOLORS.minor }}
    />
  );
});
