import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type TextStyle } from 'react-native';
import type { ItemFigures } from '@/api/items';
import { preferencesStore } from '@/core/stores/preferences';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { getItemPriceAfterDiscount, isDiscounted } from './discountedPrice';

interface ItemPriceProps {
  /** An item or one of its variants. */
  record: ItemFigures;
  /** Both prices in one line instead of one below the other. */
  isInLine?: boolean;
  style?: StyleProp<TextStyle>;
}

/** A price; with a discount, the full one struck out and the one to pay. */
export const ItemPrice = observer(function ItemPrice({ record, isInLine = false, style }: ItemPriceProps) {
  if (!isDiscounted(record)) return <CurrencyText style={style}>{record.unitPrice}</CurrencyText>;
  const { errorRed } = preferencesStore.NEWCOLORS;
  return (
    <View
      style={
        isInLine
          ? { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 }
          : { alignItems: 'flex-end' }
      }
    >
      <CurrencyText style={[style, { fontSize: 12, color: errorRed, textDecorationLine: 'line-through' }]}>
        {record.unitPrice}
      </CurrencyText>
      <CurrencyText style={style}>{getItemPriceAfterDiscount(record)}</CurrencyText>
    </View>
  );
});
