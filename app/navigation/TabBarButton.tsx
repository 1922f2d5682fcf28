import { observer } from 'mobx-react-lite';
import { Pressable, View, type PressableProps } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { alignStart } from '@/ui/look/alignment';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';
import { initialOf } from '@/ui/text/initialOf';

/** The icon's name without "-fill" or "-outline". */
export type TabIcon = 'tab-dashboard' | 'tab-shop' | 'tab-bank' | 'tab-ipg' | 'tab-accounting';

interface Props extends PressableProps {
  title: string;
  icon: TabIcon;
  iconSize: number;
  isSelected: boolean;
  showBadge: boolean;
}

export const TabBarButton = observer(function TabBarButton({
  title,
  icon,
  iconSize,
  isSelected,
  showBadge,
  ...pressable
}: Props) {
  const { t } = useTranslation();
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  const business = businessStore.selectedBusinessData;
  return (
    <Pressable
      accessibilityRole="tab"
      accessibilityLabel={title}
      aria-selected={isSelected}
      {...pressable}
      style={{ flex: 1, height: 72, alignItems: 'center', justifyContent: 'center' }}
    >
      {isSelected && (
        <View
          style={{
            position: 'absolute',
            top: 0,
            width: 32,
            height: 4,
            borderBottomStartRadius: 20,
            borderBottomEndRadius: 20,
            backgroundColor: isDarkmode ? Palette.primary : Palette.primaryDark,
          }}
        />
      )}
      {title === t('home') && business?.name ? (
        <Badge
          size={24}
          fill={NEWCOLORS.major}
          style={{ borderWidth: 1, borderColor: NEWCOLORS.primary, overflow: 'hidden' }}
        >
          <Picture
            source={business.logoUrl}
            contentFit="cover"
            fallback={<AppText style={{ fontSize: 16, fontWeight: '900' }}>{initialOf(business.name)}</AppText>}
            style={{ width: '100%', height: '100%' }}
          />
        </Badge>
      ) : (
        <View>
          <AppIcon name={isSelected ? `${icon}-fill` : `${icon}-outline`} size={iconSize} color={NEWCOLORS.minor} />
          {showBadge && (
            <View
              testID="badge"
              style={{
                position: 'absolute',
                top: -2,
                end: -4,
                width: 10,
                height: 10,
                borderRadius: 5,
                backgroundColor: NEWCOLORS.errorRed,
              }}
            />
          )}
        </View>
      )}
      <AppText
        numberOfLines={1}
        adjustsFontSizeToFit
        style={{
          fontSize: 10,
          marginTop: 4,
          textAlign: alignStart,
          color: isDarkmode ? Palette.neutralLighter : Palette.neutralDarkest,
        }}
      >
        {title}
      </AppText>
    </Pressable>
  );
});
