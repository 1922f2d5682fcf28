import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { Item, ItemVariant } from '@/api/items';
import { preferencesStore } from '@/core/stores/preferences';
import { getOptionsString } from '@/features/items/shared/itemLabels';
import { getItemPriceAfterDiscount } from '@/features/items/shared/discountedPrice';
import { ItemPicture } from '@/features/items/shared/ItemPicture';
import { ItemPrice } from '@/features/items/shared/ItemPrice';
import { ItemStock } from '@/features/items/shared/ItemStock';
import { Panel } from '@/ui/cards/Panel';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';

interface ItemCardProps {
  itemData: Item;
  /** The ids of the items and the variants that are ticked. */
  selected: ReadonlySet<string>;
  onSelect: (item: Item, variant?: ItemVariant) => void;
  isPurchase: boolean;
}

/** The purchase prices of an item, in the fields for sales prices. */
const buying = (record: Item | ItemVariant, item: Item) => ({
  unitPrice: record.purchaseUnitPrice || (record === item ? undefined : record.unitPrice),
  discountFlat: item.purchaseDiscountFlat,
  discountRate: item.purchaseDiscountRate,
});

/** An item to tick; one with variants has a box for each of them. */
export const ItemCard = observer(function ItemCard({ itemData, selected, onSelect, isPurchase }: ItemCardProps) {
  const { _id, name, type, availableVariants = [] } = itemData;
  const hasVariants = availableVariants.length > 0;
  const header = (
    <>
      <ItemPicture item={itemData} size={48} />
      <View style={{ flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 4 }}>
        <View style={{ flexGrow: 1, flexShrink: 1, gap: 4 }}>
          <AppText numberOfLines={2} style={{ fontSize: 14, lineHeight: 22, fontWeight: '700' }}>
            {name}
          </AppText>
          {hasVariants ? null : <ItemStock {...itemData} />}
        </View>
        {hasVariants || type === 'APPOINTMENT' ? null : (
          <Price record={itemData} item={itemData} isPurchase={isPurchase} />
        )}
      </View>
    </>
  );
  if (!hasVariants) {
    return (
      <Tickable isSelected={selected.has(_id)} label={name} onPress={() => onSelect(itemData)}>
        {header}
      </Tickable>
    );
  }
  return (
    <Panel style={{ padding: 8, gap: 8 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 4 }}>{header}</View>
      {availableVariants.map((variant) => {
        const label = getOptionsString(variant.variantInfo, false) ?? '';
        return (
          <Tickable
            key={variant.id}
            isSelected={selected.has(variant.id)}
            label={`${name} ${label}`}
            onPress={() => onSelect(itemData, variant)}
          >
            <View style={{ flex: 1, gap: 4 }}>
              <AppText>{label}</AppText>
              {variant.inventoryCount ? <ItemStock inventoryCount={variant.inventoryCount} /> : null}
            </View>
            <Price record={variant} item={itemData} isPurchase={isPurchase} />
          </Tickable>
        );
      })}
    </Panel>
  );
});

interface TickableProps {
  isSelected: boolean;
  label: string;
  onPress: () => void;
  children: React.ReactNode;
}

const Tickable = observer(function Tickable({ isSelected, label, onPress, children }: TickableProps) {
  const { border, neutralBody, minor } = preferencesStore.NEWCOLORS;
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => ({
        minHeight: 48,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        padding: 8,
        borderWidth: 1,
        borderRadius: 10,
        borderColor: isSelected ? minor : border,
        backgroundColor: isSelected ? neutralBody : undefined,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <AppIcon name={isSelected ? 'check-box-checked' : 'check-box-blank'} size={20} />
      {children}
    </Pressable>
  );
});

interface PriceProps {
  record: Item | ItemVariant;
  item: Item;
  isPurchase: boolean;
}

const Price = observer(function Price({ record, item, isPurchase }: PriceProps) {
  const priced = isPurchase ? buying(record, item) : record;
  if (getItemPriceAfterDiscount(priced) === '') return null;
  return <ItemPrice record={priced} style={isPurchase ? { color: preferencesStore.NEWCOLORS.errorRed } : undefined} />;
});
