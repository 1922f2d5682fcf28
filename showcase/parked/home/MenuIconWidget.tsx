/*
 * Lays out a dashboard entry's active menu icons in a grid and opens what each leads to. The
 * widget works out the size of a cell from the window's width and hands it to every icon. On a
 * press, the entry's action type decides between opening a web address and going to a page of the
 * app.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, useWindowDimensions, View } from 'react-native';
import type { DashboardEntry, DashboardMenuEntry } from '@/api/home';
import { isWebAddress, openAddress } from '@/core/platform/openAddress';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { handlePageNavigation } from '@/features/home/shared/handlePageNavigation';
import { Badge } from '@/ui/icons/Badge';
import { Picture } from '@/ui/look/Picture';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';

interface MenuIconWidgetProps {
  item: DashboardEntry<DashboardMenuEntry>;
  navigation: AppNavigation;
}

/** Icons that lead to web addresses and to pages of the app, four to a row. */
export const MenuIconWidget = observer(function MenuIconWidget({ item, navigation }: MenuIconWidgetProps) {
  const { t } = useTranslation();
  // Rounding down keeps four cells within the row, where a fraction too much would wrap the
  // fourth. At a width of 375, 305 / 4 gives 76, and the grid is set to exactly 304, which centres
  // it in the panel.
  const size = Math.floor((useWindowDimensions().width - 70) / 4);
  return (
    <View style={{ gap: 12 }}>
      {item.title ? <Heading>{t(item.title)}</Heading> : null}
      <View
        style={{
          alignItems: 'center',
          paddingVertical: 16,
          borderRadius: 20,
          backgroundColor: preferencesStore.NEWCOLORS.backgroundGray,
        }}
      >
        <View style={{ width: size * 4, flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 }}>
          {item.data?.map((entry, index) =>
            entry.active ? <MenuIcon key={index} entry={entry} size={size} navigation={navigation} /> : null,
          )}
        </View>
      </View>
    </View>
  );
});

const MenuIcon = observer(function MenuIcon({
  entry: { title, iconUrl, clickActionType, url },
  size,
  navigation,
}: {
  entry: DashboardMenuEntry;
  size: number;
  navigation: AppNavigation;
}) {
  // Only the first space of the title becomes a line break, so a title of three words has one
  // above and two below. The text shrinks to fit its two lines.
  const { t } = useTranslation();
  const handleIconPress = () => {
    // An entry without an address is still drawn and can be pressed, but nothing happens.
    if (!url) return;
    // A link is opened only if its text passes as a web address; an entry of another action type
    // does nothing.
    if (clickActionType === 'link' && isWebAddress(url)) void openAddress(url);
    if (clickActionType === 'page') handlePageNavigation(url, navigation);
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t(title)}
      onPress={handleIconPress}
      style={({ pressed }) => ({ width: size, alignItems: 'center', gap: 8, opacity: pressed ? 0.5 : 1 })}
    >
      <Badge size={size * 0.6} radius={size} fill="white" style={{ overflow: 'hidden' }}>
        <Picture source={iconUrl} cachePolicy="disk" contentFit="contain" style={{ width: '100%', height: '100%' }} />
      </Badge>
      <AppText numberOfLines={2} adjustsFontSizeToFit style={{ fontSize: 12, textAlign: 'center' }}>
        {t(title).replace(' ', '\n')}
      </AppText>
    </Pressable>
  );
});
