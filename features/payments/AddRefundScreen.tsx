import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { getInvoiceById, type Invoice } from '@/api/invoices';
import { createPayment } from '@/api/payments';
import type { PaymentRoutes } from './PaymentStack';
import { PaymentForm, type PaymentVariant } from './shared/PaymentForm';
import { PAYMENT_ALLOWED_FILE_TYPES } from './shared/paymentRules';

/** An invoice as the form takes it: what its customer can get back is what is to be paid. */
const turnedRound = ({ refundable = 0, credit: _credit, ...invoice }: Invoice) => ({
  ...invoice,
  ...{ totalInvoicePrice: refundable, amountDue: refundable, payments: 0 },
});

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
  const { refundable = 0, credit = 0 } = invoiceData;
  return (
    <PaymentForm
      invoice={turnedRound(invoiceData)}
      variant={refund}
      proposed={credit ? String(credit) : undefined}
      note={refundable > credit ? 'REFUND_OPENS_OTHER_INVOICES' : undefined}
      onPaid={() => navigation.goBack()}
    />
  );
}
