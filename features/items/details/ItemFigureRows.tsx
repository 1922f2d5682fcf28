import { observer } from 'mobx-react-lite';
import type { ItemFigures } from '@/api/items';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { stockText } from '@/features/items/shared/itemLabels';
import { getItemPriceAfterDiscount } from '@/features/items/shared/discountedPrice';
import type { ItemRecord } from '@/features/items/shared/itemRecord';
import { useResolveItemUnit } from '@/features/items/shared/units/useItemUnits';
import { GreyRow } from '@/ui/cards/GreyRow';
import { percentText } from './percentText';

interface ItemFigureRowsProps {
  itemData: ItemRecord;
  /** The variant of the item whose prices and stock are shown; the item's own without one. */
  selectedVariant?: ItemFigures;
}

/** Prices, discounts and stock, as far as they are known. */
export const ItemFigureRows = observer(function ItemFigureRows({
  itemData,
  selectedVariant: figures = itemData,
}: ItemFigureRowsProps) {
  const { t } = useTranslation();
  const unit = useResolveItemUnit()(itemData.unit);
  const { unitPrice, discountFlat, discountRate, purchaseUnitPrice } = figures;
  const { type, purchaseDiscountFlat, purchaseDiscountRate, purchaseTaxable } = itemData;
  const stock = stockText(figures.inventoryCount, type);
  const [hasFlat, hasRate] = [Number(discountFlat) > 0, Number(discountRate) > 0];

  const amount = (title: string, value: number | string | undefined) => (
    <GreyRow title={title} value={value} valueType="currency" />
  );
  return (
    <>
      {unit ? <GreyRow title={t('UNIT_OF_MEASUREMENT')} value={unit} /> : null}
      {unitPrice ? amount(t('pricePerUnit'), unitPrice) : null}
      {hasFlat ? amount(t('DISCOUNT'), discountFlat) : null}
      {hasRate ? <GreyRow title={t('DISCOUNT')} value={percentText(discountRate)} /> : null}
      {hasFlat || hasRate ? amount(t('DISCOUNTED_PRICE'), getItemPriceAfterDiscount(figures)) : null}
      {stock ? <GreyRow title={t('INVENTORY')} value={`${stock} ${unit}`} /> : null}
      {purchaseUnitPrice
        ? amount(t(type === 'PRODUCT' ? 'PURCHASE_PRICE_PER_UNIT' : 'TOTAL_COST_PER_UNIT'), purchaseUnitPrice)
        : null}
      {Number(purchaseDiscountFlat) > 0 ? amount(t('PURCHASE_DISCOUNT_AMOUNT'), purchaseDiscountFlat) : null}
      {Number(purchaseDiscountRate) > 0 ? (
        <GreyRow title={t('PURCHASE_DISCOUNT_PERCENT')} value={percentText(purchaseDiscountRate)} />
      ) : null}
      {purchaseTaxable ? <GreyRow title={t('PURCHASE_TAX_PERCENT')} value={percentText(purchaseTaxable)} /> : null}
    </>
  );
});
