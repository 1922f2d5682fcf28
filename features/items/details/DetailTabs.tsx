import { observer } from 'mobx-react-lite';
import { useWindowDimensions } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { TabStrip, type StripTab } from '@/ui/tabs/TabStrip';

interface DetailTabsProps {
  tabs: readonly StripTab[];
  activeName: string | undefined;
  onSelect: (name: string) => void;
}

/** The variants or the days of an item's page, from edge to edge of the screen. */
export const DetailTabs = observer(function DetailTabs(props: DetailTabsProps) {
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  const { width } = useWindowDimensions();
  return (
    <TabStrip
      {...props}
      minTabWidth={width / 3}
      tabBarStyle={{ marginHorizontal: -16 }}
      indicatorStyle={{ backgroundColor: isDarkmode ? NEWCOLORS.primary : NEWCOLORS.minor }}
    />
  );
});
