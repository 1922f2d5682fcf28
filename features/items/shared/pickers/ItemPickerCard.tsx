import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Item } from '@/api/items';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { Card } from '@/ui/cards/Card';
import { Badge } from '@/ui/icons/Badge';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';
import { initialOf } from '@/ui/text/initialOf';
import { ItemPrice } from '@/features/items/shared/ItemPrice';

interface ItemPickerCardProps {
  item: Item;
  /** The same for all rows, so that those at hand aren't drawn again. */
  onPress: (item: Item) => void;
}

const AVATAR = 40;

/** An item to choose, with what it costs unless that depends on the variant. */
export const ItemPickerCard = observer(function ItemPickerCard({ item, onPress }: ItemPickerCardProps) {
  const { name, type, imageUrl, availableVariants } = item;
  return (
    <Card onPress={() => onPress(item)} style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 }}>
      <Badge size={AVATAR} fill={Palette.primary} aria-hidden style={{ overflow: 'hidden' }}>
        <Picture
          source={imageUrl}
          contentFit="cover"
          fallback={
            <AppText style={{ fontSize: 18, fontWeight: '700', color: Palette.neutralDarkest }}>
              {initialOf(name)}
            </AppText>
          }
          style={{ width: '100%', height: '100%' }}
        />
      </Badge>
      <View style={{ flex: 1, gap: 4 }}>
        <AppText numberOfLines={1} style={{ fontSize: 14, lineHeight: 22, fontWeight: '700' }}>
          {name}
        </AppText>
        {type === 'APPOINTMENT' || availableVariants?.length ? null : <ItemPrice isInLine record={item} />}
      </View>
      <AppText style={{ alignSelf: 'flex-end', fontSize: 10, color: preferencesStore.NEWCOLORS.darkGray }}>
        {t(type)}
      </AppText>
    </Card>
  );
});
