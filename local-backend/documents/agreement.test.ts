import { getProfitLossReport } from '@/api/accountingReports';
import { getDashboardKPIs } from '@/api/home';
import { filterSortInvoice, invoiceCreate, invoiceUpdate, voidInvoice, type Invoice } from '@/api/invoices';
import { getVatReport } from '@/api/ledger';
import { createPayment, deletePayment, getPaymentAccounts, getPaymentByInvoiceId } from '@/api/payments';
import { getVatList } from '@/api/registers';
import { createInvoiceReturn } from '@/api/returns';
import { documentFigures, sumOf } from '@/features/figures/documentFigures';
import type { VoucherItem } from '@/api/vouchers';
import { vouchers } from '@/local-backend/books/vouchers';
import { defaultYearOf } from '@/local-backend/books/charts';
import { customers } from '@/local-backend/customers/customers';
import { balanceOf } from '@/local-backend/customers/customerTotals';
import { items } from '@/local-backend/items';
import { returnOf } from '@/local-backend/sample/returns';
import { businesses, rowsOf } from '@/local-backend/server/businesses';
import { ownersBackend } from '@/testing/testSession';

ownersBackend();
const shop = 'business-toranj';
const business = () => businesses.get(shop)!;
const yearId = () => defaultYearOf(business())._id;

/** Numbers that look random and are the same at each run. */
function randomFrom(seed: number) {
  let state = seed;
  return <Value>(values: readonly Value[]): Value => {
    state = (state * 1_103_515_245 + 12_345) % 2 ** 31;
    return values[Math.floor((state / 2 ** 31) * values.length)];
  };
}

const listed = async () => (await filterSortInvoice(shop, 0, '', 500))!.data!.filter(({ deleted }) => !deleted);

const vatOf = (voucherItems: readonly VoucherItem[]) =>
  sumOf(voucherItems.map(({ accountSlug, debitAmount }) => (accountSlug === '3301' ? (debitAmount ?? 0) : 0)));

/** What invoices say, less what came back of them. */
const netOf = (invoice: Invoice, figure: 'total' | 'vat' | 'exclTax') =>
  documentFigures(invoice)[figure] -
  sumOf(
    (invoice.returnFromSaleInvoices ?? []).map(({ totalPrice: total = 0, voucherId }) => {
      const vat = vatOf(vouchers.get(voucherId)?.voucherItems ?? []);
      return { total, vat, exclTax: total - vat }[figure];
    }),
  );

/** How far the books are from the invoices: sample data has other things in its books too. */
async function difference() {
  const invoices = await listed();
  const sum = (figure: Parameters<typeof netOf>[1]) => sumOf(invoices.map((invoice) => netOf(invoice, figure)));
  const owed = sumOf(rowsOf(business(), customers).map((person) => balanceOf(business(), person)));
  const [{ totalAmount: vat }] = (await getVatReport(shop, yearId()))!.itemInfo!.items;
  const { amount: profit } = (await getProfitLossReport(shop, yearId()))!.itemInfo!.at(-1)!;
  const paid = sumOf(invoices.map(({ payments }) => Number(payments)));
  return [owed - sum('total') + paid, vat - sum('vat'), profit - sum('exclTax')].map((one) => one.toFixed(2));
}

test.each([3, 11])('books, reports and home agree with the invoices, whatever becomes of them (%i)', async (seed) => {
  const pick = randomFrom(seed);
  const vats = (await getVatList(shop))!.itemInfo!;
  const goods = rowsOf(business(), items).filter(({ availableVariants }) => !availableVariants?.length);
  const people = rowsOf(business(), customers).slice(0, 3);
  const { default: account } = (await getPaymentAccounts(shop, 'receipt'))!.items!;
  const write = () => ({
    ...{ companyId: shop, invoiceNumber: '', termsAndConditions: '', notes: '', paymentDescription: '' },
    ...{ subTotal: 0, gatewayIds: ['EMPTY'], attachments: [], customerId: pick(people)._id },
    items: [pick(goods), pick(goods)].map(({ _id }) => ({
      ...{ _id, variantId: null, vatId: pick(vats)._id, discountFlat: pick([0, 0, 0.5]) },
      ...{ quantity: pick([1, 3, 0.375, 2.333]), unitPrice: pick([999.99, 1_153_457]), discountRate: pick([0, 33.33]) },
    })),
    ...{ discountFlat: 0, discountRate: pick([0, 3.3, 100]), shippingAmount: pick([0, 99.99]) },
    ...{ shippingVatId: vats[1]._id, shippingVatRate: vats[1].vatRate },
  });
  const changes: ((invoice: Invoice) => Promise<{ success?: boolean } | undefined>)[] = [
    () => invoiceCreate(write(), shop),
    ({ _id }) => invoiceUpdate(shop, _id, write()),
    ({ _id }) => voidInvoice(shop, _id),
    ({ _id: invoiceId, amountDue = 0 }) => {
      const payment = { invoiceId, amount: pick([amountDue, Math.trunc(amountDue / 3)]), date: Date.now() };
      return createPayment(shop, { ...payment, method: 'CASH', currency: 'IRR', paymentAccount: account! });
    },
    async ({ _id }) => {
      const [payment] = (await getPaymentByInvoiceId(shop, _id))!.items!;
      return payment && deletePayment(shop, payment._id);
    },
    (invoice) => {
      const returned = { indexId: pick([0, 1]), returnedQuantity: pick([0.2, 1]) };
      return createInvoiceReturn(shop, returnOf(business(), invoice, returned));
    },
  ];

  const before = await difference();
  let done = 0;
  for (let step = 0; step < 60; step += 1) {
    const reply = await pick(changes)(pick((await listed()).slice(0, 6)));
    done += Number(reply?.success ?? false);
    expect(await difference()).toEqual(before);
  }
  expect(done).toBeGreaterThan(30);
  const open = (await listed()).filter(({ state }) => state !== 'PAID');
  const [unpaid] = (await getDashboardKPIs(`/reports/home-figures/${shop}`))!.items!.data;
  expect(unpaid.count).toBe(open.length);
  expect(unpaid.amount).toBeCloseTo(sumOf(open.map(({ amountDue = 0 }) => amountDue)), 2);
});
