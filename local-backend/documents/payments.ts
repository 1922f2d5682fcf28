import type { PostingRole } from '@/api/chartOfAccounts';
import type { Payment, PaymentAccount, PaymentGateway } from '@/api/payments';
import type { AccountSide } from '@/core/stores/types';
import { round } from '@/features/invoices/shared/documentFigures';
import { customers, namesCustomers } from '@/local-backend/customers';
import type { Business } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import { collection, newId, type Collection, type Kept } from '@/local-backend/server/records';
import { post, roleLine, yearOfVoucher } from '@/local-backend/books/vouchers';

export const paymentGateways = collection<PaymentGateway & { companyId: string }>('paymentGateways');

export type InvoicePayment = Payment & { companyId: string; invoiceId: string; customerId: string };

/** What was paid on invoices. What an invoice says of its payments is worked out of these. */
export const payments = namesCustomers(collection<InvoicePayment>('payments'));

/** The same for purchases. */
export const purchasePayments = namesCustomers(collection<InvoicePayment>('purchasePayments'));

/** What was paid on each invoice, by its id. */
export function paidAmounts(companyId: string, rows: Collection<InvoicePayment> = payments): Map<string, number> {
  const amounts = new Map<string, number>();
  for (const payment of rows) {
    if (payment.companyId !== companyId) continue;
    amounts.set(payment.invoiceId, round((amounts.get(payment.invoiceId) ?? 0) + payment.amount));
  }
  return amounts;
}

const moneyRoles: Record<string, PostingRole | undefined> = {
  CASH: 'PAYMENT_CASH_MAIN',
  BANK_TRANSFER: 'PAYMENT_BANK',
  CHECK: 'PAYMENT_CHECK',
};

/** Money comes in for a sale, and the customer owes less. It goes out for a purchase, and less is owed to the supplier. */
const directions: Record<'sale' | 'purchase', [Collection<InvoicePayment>, PostingRole, AccountSide, AccountSide]> = {
  sale: [payments, 'SALES_INVOICE_PAYMENT_ACCOUNT_RECEIVABLE', 'DEBIT', 'CREDIT'],
  purchase: [purchasePayments, 'PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE', 'CREDIT', 'DEBIT'],
};

/**
 * Keeps a payment and enters it in the books. The money is in the account that is given, else where the payment's method
 * leads.
 */
export function enterPayment(
  business: Kept<Business>,
  payment: Pick<Payment, 'amount' | 'method'> & Partial<Payment> & { invoiceId: string; customerId: string },
  account?: PaymentAccount,
  kind: 'sale' | 'purchase' = 'sale',
): Kept<InvoicePayment> {
  const { amount, method, date = now() } = payment;
  const yearId = yearOfVoucher(business);
  const role = moneyRoles[method] ?? 'PAYMENT_ONLINE_GATEWAY_BANK';
  const [rows, personRole, moneySide, personSide] = directions[kind];
  const owner = customers.get(payment.customerId)?.accCode;
  const { _id: voucherId } = post(business, {
    companyFinancialYearId: yearId,
    createDate: date,
    type: 'AUTO',
    autoOptions: { module: 'PAYMENT' },
    voucherItems: [
      account
        ? { ...account, [moneySide === 'DEBIT' ? 'debitAmount' : 'creditAmount']: amount }
        : roleLine(business._id, yearId, role, moneySide, amount),
      roleLine(business._id, yearId, personRole, personSide, amount, owner),
    ],
  });
  return rows.put({
    type: 'MANUAL',
    createDate: now(),
    ...payment,
    _id: newId(),
    companyId: business._id,
    date,
    voucherId,
  });
}
