import type * as api from '@/api/payments';
import { round, sumOf } from '@/features/figures/documentFigures';
import { customers } from '@/local-backend/customers/customers';
import { rowOf } from '@/local-backend/server/businesses';
import { date, filled, ignored, listOf, number, optional, read, record, text } from '@/local-backend/server/input';
import { listPage } from '@/local-backend/server/lists';
import { refuse } from '@/local-backend/server/refusal';
import { allowed, get, post, type Answers } from '@/local-backend/server/router';
import { readFiles } from './documents';
import { findDue, isFundSource, readPaymentAccount } from './paymentRules';
import { amountOf, countInvoices, enterAllocatedPayment, wholePayments, type PaymentKind } from './payments';

/** One amount from or to a person. What none of their invoices takes stays to their credit. */
const create = (path: string, kind: PaymentKind): Answers<typeof api>['createAllocatedReceipt'] =>
  allowed(
    'UPDATE_ALL_INVOICE',
    post(`${path}/:companyId`, ({ business, user, body }) => {
      const { customerId, totalAmount, allocations, paymentAccount, attachments, ...sent } = read(body, {
        customerId: filled,
        totalAmount: number,
        date,
        method: isFundSource,
        allocations: listOf(record),
        paymentAccount: record,
        attachments: optional(listOf(text)),
        currency: ignored,
      });
      const person = rowOf(business, customers, customerId);
      const amount = round(totalAmount);
      if (amount <= 0) refuse('SERVER_PAYMENT_AMOUNT_WRONG');

      const parts = allocations
        .map((one) => read(one, { invoiceId: filled, amount: number }))
        .map((one) => ({ ...one, amount: round(one.amount) }))
        .filter((one) => one.amount !== 0);
      for (const part of parts) {
        const due = findDue(business, kind, part.invoiceId);
        if (due.customerId !== person._id) refuse('SERVER_RECORD_GONE', 404);
        if (part.amount < 0 || part.amount > due.amountDue) refuse('PAYMENT_EXCEEDS_INVOICE_AMOUNT');
      }
      if (new Set(parts.map(({ invoiceId }) => invoiceId)).size < parts.length) refuse('SERVER_INPUT_WRONG');
      if (round(sumOf(parts.map((part) => part.amount))) > amount) refuse('WEB_ALLOCATED_PAYMENT_SUM_EXCEEDS_TOTAL');

      enterAllocatedPayment(
        business,
        { ...sent, customerId: person._id, creatorId: user._id, amount, attachments: readFiles(attachments ?? []) },
        parts,
        readPaymentAccount(business, { ...sent, amount, customerId }, paymentAccount),
        kind,
      );
      return { message: 'SERVER_PAYMENT_SAVED' };
    }),
  );

const list = (path: string, kind: PaymentKind) =>
  allowed(
    'GET_ALL_INVOICE',
    get(`${path}/:companyId`, ({ business, query }) => {
      const spread = wholePayments(business, kind).filter(([{ allocationGroupId }]) => allocationGroupId);
      const groups = new Map(spread.map((parts) => [parts[0].allocationGroupId, parts]));
      const representatives = spread.map(([first]) => first);
      const { rows, ...pages } = listPage(representatives, query);
      const items = rows.map(({ _id, allocationGroupId = '', customerId, ...payment }) => {
        const group = groups.get(allocationGroupId)!;
        return {
          allocationGroupId,
          representativePaymentId: _id,
          customerDisplayName: payment.customerDisplayName ?? customers.get(customerId)?.customerDisplayName ?? '',
          totalAmount: amountOf(group),
          date: payment.date ?? 0,
          method: payment.method,
          lineCount: countInvoices(group),
          creatorId: payment.creatorId,
          attachments: payment.attachments,
          voucherId: payment.voucherId,
        };
      });
      return { items, ...pages };
    }),
  );

/** Amounts that are spread over several invoices at once. */
export const allocatedPaymentRoutes: Pick<
  Answers<typeof api>,
  | 'createAllocatedReceipt'
  | 'createAllocatedPurchasePayment'
  | 'getAllocatedReceiptGroups'
  | 'getAllocatedPurchasePaymentGroups'
> = {
  createAllocatedReceipt: create('/payment/create-allocated-receipt', 'sale'),
  createAllocatedPurchasePayment: create('/payment-purchase/create-allocated-payment', 'purchase'),
  getAllocatedReceiptGroups: list('/payment/allocated-receipt-groups', 'sale'),
  getAllocatedPurchasePaymentGroups: list('/payment-purchase/allocated-purchase-payment-groups', 'purchase'),
};
