import { observer } from 'mobx-react-lite';
import { Pressable, ScrollView } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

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
  const shownTabs = tabs.filter((tab) => !('roles' in tab) || tab.roles.some((allowed) => allowed === role));
  const isStretched = shownTabs.length < 5;
  return (
    <ScrollView
      horizontal
      accessibilityRole="tablist"
      showsHorizontalScrollIndicator={false}
      style={{ height: 48, flexGrow: 0 }}
      contentContainerStyle={isStretched && { flexGrow: 1 }}
    >
      {shownTabs.map(({ key, title }, place) => {
        const isSelected = place === selectedTabIndex;
        const selectedColour = isDarkmode ? Palette.primary : NEWCOLORS.minor;
        return (
          <Pressable
            key={key}
            accessibilityRole="tab"
            aria-selected={isSelected}
            onPress={() => {
              if (!isSelected) onTabPress(key);
            }}
            style={{
              minWidth: 80,
              height: 48,
              paddingHorizontal: 8,
              flexGrow: isStretched ? 1 : 0,
              alignItems: 'center',
              justifyContent: 'center',
              borderBottomWidth: 2,
              borderBottomColor: isSelected ? selectedColour : NEWCOLORS.border,
            }}
          >
            <AppText style={{ fontSize: 12 }}>{t(title)}</AppText>
          </Pressable>
        );
      })}
    </ScrollView>
  );
});
