import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { BankLogo } from '@/ui/icons/BankLogo';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { bankOf, shownNumber, type Destination } from './destinationNumbers';

interface DestinationListItemProps {
  destinationData: Destination;
  isSelected?: boolean;
  /** Chooses it. */
  onPress?: () => void;
  /** Opens what can be done with it. One's own accounts have no such menu. */
  onPressActions?: () => void;
}

/** A card, a deposit or an IBAN that money can be sent to. */
export const DestinationListItem = observer(function DestinationListItem({
  destinationData,
  isSelected = false,
  onPress,
  onPressActions,
}: DestinationListItemProps) {
  const { t } = useTranslation();
  const { border, minor, lightLandlingGreen } = preferencesStore.NEWCOLORS;
  const { ownerName, isOwn } = destinationData;
  const bank = bankOf(destinationData);
  const ink = isSelected ? Palette.neutralDarkest : minor;
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        paddingEnd: 8,
        borderWidth: 1,
        borderRadius: 16,
        borderColor: isSelected ? Palette.primaryDarker : border,
        backgroundColor: isSelected ? lightLandlingGreen : undefined,
      }}
    >
      <Pressable
        {...(onPress && { accessibilityRole: 'radio', 'aria-checked': isSelected })}
        disabled={!onPress}
        onPress={onPress}
        style={({ pressed }) => ({
          flex: 1,
          minHeight: 72,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 12,
          padding: 12,
          opacity: pressed ? 0.5 : 1,
        })}
      >
        {destinationData.type === 'DEPOSIT' ? null : (
          <View style={{ padding: 8, borderWidth: 1, borderRadius: 10, borderColor: border }}>
            {bank ? <BankLogo bank={bank} /> : <View style={{ width: 24, height: 24 }} />}
          </View>
        )}
        <View style={{ flex: 1, gap: 6 }}>
          <AppText numberOfLines={1} style={{ fontSize: 14, fontWeight: '700', color: ink }}>
            {ownerName}
          </AppText>
          <AppText style={{ fontSize: 12, color: ink }}>{leftToRightText(shownNumber(destinationData))}</AppText>
        </View>
      </Pressable>
      {onPressActions && !isOwn ? (
        <IconButton
          icon="dots-vertical"
          label={`${t('moreActions')}, ${ownerName}`}
          ink={ink}
          onPress={onPressActions}
        />
      ) : null}
    </View>
  );
});
