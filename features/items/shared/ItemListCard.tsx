import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { ItemFigures, ItemVariantBody } from '@/api/items';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { Panel } from '@/ui/cards/Panel';
import { successColour } from '@/ui/look/successColour';
import { AppText } from '@/ui/text/AppText';
import { getOptionsString } from './itemLabels';
import { ItemPicture } from './ItemPicture';
import { ItemPrice } from './ItemPrice';
import type { ItemRecord } from './itemRecord';
import { ItemStock } from './ItemStock';

interface ItemListCardProps {
  itemData: ItemRecord;
  /** The same for all rows, so that those at hand aren't drawn again. */
  handleItemSelect: (item: ItemRecord) => void;
}

const line = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  columnGap: 8,
} as const;

/** At the end of its line, also when it needs one for itself. */
const Price = observer(function Price({ record }: { record: ItemFigures }) {
  return (
    <View style={{ marginStart: 'auto' }}>
      <ItemPrice record={record} style={{ fontSize: 14, fontWeight: '700', color: successColour() }} />
    </View>
  );
});

/** An item or a draft in a list, with its stock and its price; those of each variant when there are any. */
export const ItemListCard = observer(function ItemListCard({ itemData, handleItemSelect }: ItemListCardProps) {
  const { errorRed } = preferencesStore.NEWCOLORS;
  const { name, isDraft, availableVariants = [] } = itemData;
  return (
    <Panel onPress={() => handleItemSelect(itemData)} style={{ gap: 8 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <ItemPicture item={itemData} size={53} />
        <View style={{ flex: 1, gap: 4 }}>
          <AppText numberOfLines={1} style={{ fontSize: 14, lineHeight: 22, fontWeight: '700' }}>
            {name}
          </AppText>
          {isDraft ? (
            <AppText style={{ fontSize: 12, color: errorRed }}>{t('DRAFTED_ITEM')}</AppText>
          ) : (
            <OwnFigures {...itemData} />
          )}
        </View>
      </View>
      {availableVariants.map((variant) => (
        <Variant key={JSON.stringify(variant.variantInfo)} {...variant} />
      ))}
    </Panel>
  );
});

const OwnFigures = observer(function OwnFigures(item: ItemRecord) {
  if (item.availableVariants?.length) return null;
  return (
    <View style={line}>
      <ItemStock {...item} />
      {item.type === 'APPOINTMENT' ? null : <Price record={item} />}
    </View>
  );
});

const Variant = observer(function Variant(variant: ItemVariantBody) {
  const { border } = preferencesStore.NEWCOLORS;
  return (
    <View style={{ gap: 4, padding: 8, borderWidth: 1, borderRadius: 10, borderColor: border }}>
      <AppText style={{ fontSize: 12, fontWeight: '700' }}>{getOptionsString(variant.variantInfo, false)}</AppText>
      <View style={line}>
        {variant.inventoryCount ? <ItemStock inventoryCount={variant.inventoryCount} /> : null}
        {variant.unitPrice ? <Price record={variant} /> : null}
      </View>
    </View>
  );
});
