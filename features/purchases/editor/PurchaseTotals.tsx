import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CardRow } from '@/features/documents/details/DetailCard';
import type { DocumentForm } from '@/features/documents/editor/documentForm';
import { invoiceItemsPrice, type DocumentFigures } from '@/features/figures/documentFigures';

/** How a purchase comes to what the business has to pay. */
export function PurchaseTotals({
  items,
  discount,
  shipping,
  shippingVat,
  billVat,
  billRate,
  total,
}: DocumentFigures & Pick<DocumentForm, 'items'>) {
  const { t } = useTranslation();
  const orNone = (amount: number) => (amount ? { valueType: 'currency', value: amount } : { value: t('DONT_HAVE') });
  return (
    <View>
      <CardRow title={t('ITEMS_TOTAL')} valueType="currency" value={invoiceItemsPrice(items)} />
      <CardRow title={t('DISCOUNT_AMOUNT')} {...orNone(discount)} />
      <CardRow title={t('SHIPPING_AMOUNT')} {...orNone(shipping)} />
      <CardRow title={t('WEB_SHIPPING_VAT')} {...orNone(shippingVat)} />
      {billVat > 0 ? (
        <CardRow title={`${t('OVERALL_BILL_VAT')} ${billRate}%`} valueType="currency" value={billVat} />
      ) : null}
      <CardRow title={t('AMOUNT_TO_PAY')} valueType="currency" value={total} emphasized />
    </View>
  );
}
