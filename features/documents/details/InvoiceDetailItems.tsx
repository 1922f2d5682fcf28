import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { InvoiceItem } from '@/api/invoices';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useResolveItemUnit } from '@/features/items/shared/units/useItemUnits';
import { figureText } from '@/ui/fields/typedAmount';
import { AppText } from '@/ui/text/AppText';
import { CardRow, DetailCard } from './DetailCard';
import { LineName } from './LineName';

/** What a document sells or buys, line by line. */
export const InvoiceDetailItems = observer(function InvoiceDetailItems({
  items = [],
  isPurchase = false,
}: {
  items?: InvoiceItem[];
  /** The lines were bought. */
  isPurchase?: boolean;
}) {
  const { t } = useTranslation();
  const resolveUnit = useResolveItemUnit();
  return (
    <View style={{ gap: 12 }}>
      {items.map((line, index) => {
        const { quantity, unit, unitPrice, taxable, discountRate, discountFlat, totalPrice } = line;
        return (
          // Two lines can sell the same item.
          <DetailCard key={index} title={<LineName line={line} isHeading />}>
            <AppText>{`${figureText(quantity || 0)} ${unit ? resolveUnit(unit) : t('QTY')}`}</AppText>
            <CardRow
              title={t(isPurchase ? 'PURCHASED_PRICE_PER_UNIT' : 'unitPrice')}
              valueType="currency"
              value={unitPrice}
            />
            {Number(taxable) || (isPurchase && taxable !== undefined) ? (
              <CardRow title={t('taxPercent')} value={taxable === undefined ? undefined : figureText(taxable)} />
            ) : null}
            {Number(discountRate) > 0 ? (
              <CardRow title={t('DISCOUNT')} value={`${figureText(discountRate!)}%`} />
            ) : null}
            {Number(discountFlat) > 0 ? (
              <CardRow title={t('DISCOUNT')} valueType="currency" value={discountFlat} />
            ) : null}
            {Number(totalPrice) > 0 ? (
              <CardRow
                title={t(isPurchase ? 'ITEM_PURCHASE_TOTAL_PRICE' : 'TOTAL_PRICE')}
                valueType="currency"
                value={totalPrice}
                emphasized
              />
            ) : null}
          </DetailCard>
        );
      })}
    </View>
  );
});
