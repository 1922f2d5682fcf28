import type * as api from '@/api/returns';
import { readQuantities, toReadDocument } from './documents';
import { invoices } from './invoices';
import { creditedFor, invoiceReturns, moveReturned, returnsOf, toReadReturn } from './returns';
import { returnVoucher } from './returnPosting';
import { customers } from '@/local-backend/customers/customers';
import { logActivity, rowOf } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import { date, filled, ignored, listOf, oneOf, read, record } from '@/local-backend/server/input';
import { newId } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { allowed, get, post, type Answers } from '@/local-backend/server/router';
import { postVoucher } from '@/local-backend/books/vouchers';

export const returnRoutes: Answers<typeof api> = {
  getInvoiceReturnList: allowed(
    'GET_ALL_INVOICE',
    get('/return-from-sale-invoice/list/:companyId/:invoiceId', ({ business, params, origin }) => {
      const customer = customers.get(invoices.get(params.invoiceId)?.customerId);
      return {
        items: returnsOf(business, params.invoiceId).map((one) => toReadReturn(one, customer?.accCode, origin)),
      };
    }),
  ),
  createInvoiceReturn: allowed(
    'UPDATE_ALL_INVOICE',
    post('/return-from-sale-invoice/create/:companyId', ({ business, user, body }) => {
      const { invoiceId, items, ...facts } = read(body, {
        invoiceId: filled,
        invoiceNumber: ignored,
        items: listOf(record),
        sentDate: date,
        description: filled,
        type: oneOf('RETURN_FROM_SALE'),
        voucherInfo: ignored,
      });
      const invoice = rowOf(business, invoices, invoiceId);
      if (invoice.deleted) refuse('SERVER_RECORD_GONE', 404);
      const earlier = returnsOf(business, invoiceId).flatMap((one) => one.items);
      const lines = readQuantities(invoice, items, 'returnedQuantity', earlier, 'SERVER_RETURN_TOO_MUCH');
      const _id = newId();
      // The voucher that was sent could hold anything, or take a whole debt away with one piece.
      const voucher = returnVoucher(business, toReadDocument(invoice, ''), { earlier, returned: lines }, facts);
      // Goods that were given away need no voucher.
      const isWorthSomething = voucher.voucherItems.some((line) => line.debitAmount || line.creditAmount);
      const voucherId = isWorthSomething
        ? postVoucher(business, { ...voucher, references: [{ module: 'RETURN_FROM_SALE', referenceId: _id }] })._id
        : undefined;
      const { invoiceNumber } = invoice;
      const made = { ...facts, _id, companyId: business._id, invoiceId, invoiceNumber, voucherId, createDate: now() };
      const goods = invoiceReturns.put({ ...made, items: lines });
      moveReturned(goods, 1);
      // Else nobody could tell who took goods back that never came.
      const returned = creditedFor(goods, customers.get(invoice.customerId)?.accCode);
      logActivity(business._id, 'INVOICE', 'UPDATE', user._id, { invoiceNumber, info: { returned } });
      return { message: 'SERVER_RETURN_SAVED' };
    }),
  ),
};
