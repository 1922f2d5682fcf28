import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { remainingOf, usedCredit } from '@/features/figures/amountDue';
import { billedFiguresOf } from '@/features/figures/documentArithmetic';
import type { ReckonedDocument } from '@/features/figures/documentFigures';
import type { PaidDocument } from '@/features/figures/invoiceState';
import { BillVatRow } from './BillVatRow';
import { ChargeRow, CardRow, DetailCard } from './DetailCard';

interface DocumentTotalsProps {
  document: ReckonedDocument;
  isPurchase?: boolean;
  /** Further rows, such as the total. */
  children?: ReactNode;
}

/** How a document comes to its total: the rows add up to it. VAT is what is billed, once the document's discount is off. */
export const DocumentTotals = observer(function DocumentTotals({
  document,
  isPurchase,
  children,
}: DocumentTotalsProps) {
  const { t } = useTranslation();
  const figures = billedFiguresOf(document, isPurchase);
  const { netSum, discount, itemsVat, shipping, shippingVat } = figures;
  return (
    <DetailCard>
      <CardRow title={t('INVOICE_ITEM_SUBTOTAL_BEFORE_TAX')} valueType="currency" value={netSum} />
      <ChargeRow title={t('DISCOUNT_AMOUNT_ON_INVOICE_TOTAL')} value={discount} />
      <CardRow title={t('TOTAL_ITEMS_TAX_AMOUNT')} valueType="currency" value={itemsVat} />
      <ChargeRow title={t('shippingCharges')} value={shipping} />
      <ChargeRow title={t('WEB_SHIPPING_VAT')} value={shippingVat} />
      <BillVatRow {...figures} />
      {children}
    </DetailCard>
  );
});

interface PaidRowsProps {
  document: PaidDocument;
  /** What the returned goods were worth. */
  returned?: number;
  isPurchase?: boolean;
}

/** The total, and what is left of it once something has been paid or has come back. */
export function PaidRows({ document, returned, isPurchase }: PaidRowsProps) {
  const { t } = useTranslation();
  const { totalInvoicePrice, payments } = document;
  const used = usedCredit({ ...document, returned });
  const remaining = remainingOf({ ...document, returned });
  const tooMuch = isPurchase ? 'MONEY_TO_GET_BACK' : 'MONEY_TO_GIVE_BACK';
  return (
    <>
      <CardRow title={t('total')} valueType="currency" value={totalInvoicePrice} emphasized />
      {returned ? <CardRow title={t('RETURNS')} valueType="currency" value={returned} /> : null}
      {payments ? <CardRow title={t('paid')} valueType="currency" value={payments} /> : null}
      {used ? <CardRow title={t('CREDIT_USED')} valueType="currency" value={used} /> : null}
      {payments || returned ? (
        <CardRow
          title={t(remaining < 0 ? tooMuch : 'remaining')}
          valueType="currency"
          value={Math.abs(remaining)}
          emphasized
        />
      ) : null}
    </>
  );
}
