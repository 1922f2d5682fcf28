import type { GatewayPayment, PaymentLinkType } from '@/api/gateway';
import type { TextKey } from '@/core/texts/tables';
import type { IconName } from '@/ui/icons/AppIcon';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

/* Where a payment came from: an invoice, an order from the catalogue, or a payment link. */

type Source = Pick<GatewayPayment, 'type' | 'invoiceId' | 'paymentLinkId' | 'itemsDetail' | 'eventDetail'>;

const isNonEmptyObject = (value: unknown): boolean =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && Object.keys(value).length > 0;

const inferPaymentLinkType = ({ itemsDetail, eventDetail }: Source): PaymentLinkType => {
  if (itemsDetail?.length) return 'PURCHASE';
  return isNonEmptyObject(eventDetail) ? 'EVENT' : 'PAYMENT';
};

const invoiceOf = ({ type, invoiceId }: Source) =>
  type === 'CATALOG_ORDER' || type === 'INVOICE' ? invoiceId : undefined;

/** The text of the button that opens the source; null when there is none. */
export function getSharedTransactionDetailsActionLabelKey(payment: Source) {
  if (invoiceOf(payment)) return 'INVOICE_DETAILS';
  return payment.paymentLinkId ? 'PAYMENT_LINK_DETAILS' : null;
}

export function openSharedTransactionSourceDetail(payment: Source, navigation: Pick<AppNavigation, 'navigate'>): void {
  const invoiceId = invoiceOf(payment);
  const { paymentLinkId } = payment;
  if (invoiceId) {
    const params = { invoiceDetails: { _id: invoiceId } };
    navigation.navigate('AddInvoiceStack', { screen: 'InvoiceDetailsScreen', params });
  } else if (paymentLinkId) {
    const params = { linkData: { id: paymentLinkId, type: inferPaymentLinkType(payment) } };
    navigation.navigate('PeloraPayStack', { screen: 'LinkDetailsScreen', params });
  }
}

interface SourceDisplay {
  icon: IconName;
  backgroundColor: string;
  labelKey: string;
  /** The label is shown as it is. */
  overrideTranslation: boolean;
}

const linkDisplays = {
  PURCHASE: ['product-link-green', 'ITEMS_PAYMENT_LINK'],
  EVENT: ['event-link-green', 'EVENT_PAYMENT_LINK'],
  PAYMENT: ['payment-link-green', 'RECEIVE_PAYMENT_LINK'],
} as const satisfies Record<PaymentLinkType, [IconName, TextKey]>;

export function resolveSharedTransactionSourceDisplay(payment: Source): SourceDisplay {
  const { type } = payment;
  const known = { overrideTranslation: false };
  if (type === 'CATALOG_ORDER') {
    return { ...known, icon: 'pay-catalog', backgroundColor: '#D9F6FF', labelKey: 'CATALOG' };
  }
  if (type === 'INVOICE') return { ...known, icon: 'pay-invoice', backgroundColor: '#FFF9C2', labelKey: 'INVOICE' };
  const backgroundColor = '#F2FFC8';
  if (type !== 'PAYMENT_LINK') {
    return { icon: 'payment-link-green', backgroundColor, labelKey: type || '-', overrideTranslation: true };
  }
  const [icon, labelKey] = linkDisplays[inferPaymentLinkType(payment)];
  return { ...known, icon, backgroundColor, labelKey };
}
