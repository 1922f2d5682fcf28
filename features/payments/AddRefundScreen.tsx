import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { getInvoiceById } from '@/api/invoices';
import { createPayment } from '@/api/payments';
import { remainingOf, type PaidAmounts } from '@/features/figures/amountDue';
import type { PaymentRoutes } from './PaymentStack';
import { PaymentForm, type PaymentVariant } from './shared/PaymentForm';
import { PAYMENT_ALLOWED_FILE_TYPES } from './shared/paymentRules';

/** An invoice as the form takes it: what its customer gets back is what is to be paid. */
function turnedRound<Document extends PaidAmounts>(invoice: Document) {
  const amountDue = Math.max(0, -remainingOf(invoice));
  return { ...invoice, totalInvoicePrice: amountDue, amountDue, payments: 0, returned: 0, credit: undefined };
}

const refund: PaymentVariant = {
  title: 'RECORD_REFUND',
  remaining: 'MONEY_TO_GIVE_BACK',
  kind: 'payment',
  // It stays with its invoice, as a payment below 0.
  send: (companyId, payment) => createPayment(companyId, { ...payment, amount: -payment.amount }),
  getNewest: async (companyId, { _id }) => {
    const invoice = (await getInvoiceById(companyId, _id))?.data;
    return invoice && turnedRound(invoice);
  },
  fileTypes: PAYMENT_ALLOWED_FILE_TYPES,
};

/** Money that a customer gets back, having paid too much for an invoice. */
export default function AddRefundScreen() {
  const navigation = useNavigation();
  const { invoiceData } = useRoute<RouteProp<PaymentRoutes, 'AddRefundScreen'>>().params;
  return <PaymentForm invoice={turnedRound(invoiceData)} variant={refund} onPaid={() => navigation.goBack()} />;
}
