import { observer } from 'mobx-react-lite';
import type { Estimate } from '@/api/estimates';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BillVatRow } from '@/features/documents/details/BillVatRow';
import { ChargeRow, CardRow, DetailCard } from '@/features/documents/details/DetailCard';
import { DocumentHeading } from '@/features/documents/details/DocumentHeading';
import { EstimateStateChip } from '@/features/estimates/shared/EstimateStateChip';
import { billedFiguresOf } from '@/features/figures/documentArithmetic';

/** Whom an estimate is for, how it stands, and what it is made up of. */
export const EstimateSummary = observer(function EstimateSummary({ estimate }: { estimate: Estimate }) {
  const { t } = useTranslation();
  const { createDate, sentDate, dueDate, state, shippingAmount } = estimate;
  const figures = billedFiguresOf(estimate);
  const { netSum, discount, itemsVat, shippingVat } = figures;
  const hasDiscountRate = !['', '0'].includes(String(estimate.discountRate ?? '').replaceAll('%', ''));
  const discountFlat = Number(estimate.discountFlat);
  const amount = (value: number) => ({ valueType: 'currency', value });
  return (
    <>
      <DocumentHeading
        document={estimate}
        dates={[
          [t('CREATED'), createDate],
          [t('SENT'), sentDate],
          [t('VALID_TILL'), dueDate],
        ]}
      />
      <EstimateStateChip state={state} />
      {/* VAT is what is billed, once the estimate's discount is off, as on the invoice that is made of it. */}
      <DetailCard>
        <CardRow title={t('INVOICE_ITEM_SUBTOTAL_BEFORE_TAX')} {...amount(netSum)} />
        <CardRow title={t('TOTAL_ITEMS_TAX_AMOUNT')} {...amount(itemsVat)} />
        {hasDiscountRate ? <CardRow title={t('DISCOUNT_AMOUNT_ON_INVOICE_TOTAL')} {...amount(discount)} /> : null}
        {discountFlat ? <CardRow title={t('DISCOUNT_AMOUNT_ON_INVOICE_TOTAL')} {...amount(discountFlat)} /> : null}
        <ChargeRow title={t('shippingCharges')} value={shippingAmount} />
        <ChargeRow title={t('WEB_SHIPPING_VAT')} value={shippingVat} />
        <BillVatRow {...figures} />
      </DetailCard>
    </>
  );
});
