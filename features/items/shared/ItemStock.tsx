import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { AppText } from '@/ui/text/AppText';
import { stockText } from './itemLabels';
import type { ItemRecord } from './itemRecord';

type ItemStockProps = Pick<ItemRecord, 'inventoryCount' | 'minimumStockAlert'> & Partial<Pick<ItemRecord, 'type'>>;

/** How many there are of a product or a variant, in the colour of a warning once they are few. */
export const ItemStock = observer(function ItemStock({ type, inventoryCount, minimumStockAlert }: ItemStockProps) {
  const { darkGray, errorRed } = preferencesStore.NEWCOLORS;
  const stock = stockText(inventoryCount, type);
  if (!stock) return null;
  const isLow = Boolean(stockText(minimumStockAlert)) && Number(inventoryCount) <= Number(minimumStockAlert);
  return (
    <AppText style={{ fontSize: 12, color: isLow ? errorRed : darkGray }}>{`${t('quantityStock')}: ${stock}`}</AppText>
  );
});
