import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BillVatRow } from '@/features/documents/details/BillVatRow';
import { ChargeRow, CardRow } from '@/features/documents/details/DetailCard';
import type { DocumentFigures } from '@/features/figures/documentFigures';

/** How a purchase comes to what the business has to pay: the rows add up to it. */
export function PurchaseTotals(figures: DocumentFigures) {
  const { t } = useTranslation();
  const { netSum, discount, itemsVat, shipping, shippingVat, total } = figures;
  return (
    <View>
      <CardRow title={t('ITEMS_TOTAL')} valueType="currency" value={netSum} />
      <CardRow
        title={t('DISCOUNT_AMOUNT')}
        {...(discount ? { valueType: 'currency', value: discount } : { value: t('DONT_HAVE') })}
      />
      <ChargeRow title={t('TOTAL_ITEMS_TAX_AMOUNT')} value={itemsVat} />
      <ChargeRow title={t('SHIPPING_AMOUNT')} value={shipping} />
      <ChargeRow title={t('WEB_SHIPPING_VAT')} value={shippingVat} />
      <BillVatRow {...figures} />
      <CardRow title={t('AMOUNT_TO_PAY')} valueType="currency" value={total} emphasized />
    </View>
  );
}
