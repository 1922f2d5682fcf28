import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BusinessLogo } from '@/features/business/shared/BusinessLogo';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface SideMenuHeaderProps {
  isListOpen: boolean;
  onToggleList: () => void;
  onOpenBusiness: () => void;
}

/** The selected business and the user's role in it, above the list that it folds and unfolds. */
export const SideMenuHeader = observer(function SideMenuHeader({
  isListOpen,
  onToggleList,
  onOpenBusiness,
}: SideMenuHeaderProps) {
  const { t } = useTranslation();
  const { businessData, selectedBusinessData, selectedBusinessId } = businessStore;
  const name = selectedBusinessData?.name || userAccountStore.fullname;
  const text = { fontSize: 14, fontWeight: '700', color: Palette.neutralWhite } as const;
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('BUSINESS_MANAGEMENT')}
        onPress={onOpenBusiness}
        style={({ pressed }) => ({ alignSelf: 'flex-start', marginHorizontal: 16, opacity: pressed ? 0.5 : 1 })}
      >
        <BusinessLogo
          name={name}
          logoUrl={selectedBusinessData?.logoUrl}
          size={64}
          contentFit="contain"
          style={{ borderRadius: 32 }}
        />
      </Pressable>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isListOpen}
        onPress={onToggleList}
        style={({ pressed }) => ({
          minHeight: 48,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 8,
          paddingHorizontal: 16,
          opacity: pressed && businessData.length > 1 ? 0.5 : 1,
        })}
      >
        {/* Two texts: a long name is cut without taking the role along, and each keeps its script's direction. */}
        <View style={{ flex: 1, flexDirection: 'row', gap: 4 }}>
          <AppText numberOfLines={1} style={{ ...text, flexShrink: 1 }}>
            {name}
          </AppText>
          <AppText
            style={{ ...text, flexShrink: 0 }}
          >{`- ${t(businessStore.getRoleByBusinessId(selectedBusinessId))}`}</AppText>
        </View>
        <AppIcon name={isListOpen ? 'chevron-up' : 'chevron-down'} size={16} isWhite />
      </Pressable>
    </View>
  );
});
