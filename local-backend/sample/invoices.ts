/*
 * Enters the sample shops' invoices and carries each as far as its Progress says: paid, delivered,
 * voided or archived. Payments, checks, delivery notes and a return follow from the invoice, with
 * dates counted from its own. An invoice's place among those of its business decides its number,
 * contents, author and payment method, so inserting a call changes all later ones.
 */
import type { PostingRole } from '@/api/chartOfAccounts';
import { defaultYearOf, rolePath } from '@/local-backend/books/charts';
import { deliveryNotes } from '@/local-backend/documents/deliveryNotes';
import { totalOf, toReadDocument } from '@/local-backend/documents/documents';
import { enterInvoice, invoices, moveGoods, undoInvoice, type KeptInvoice } from '@/local-backend/documents/invoices';
import { items } from '@/local-backend/items';
import { enterPayment } from '@/local-backend/documents/payments';
import { bankAccounts } from '@/local-backend/books/registers';
import { invoiceReturns } from '@/local-backend/documents/returns';
import { asSent } from '@/local-backend/server/input';
import { rowsOf } from '@/local-backend/server/businesses';
import { DAY } from '@/local-backend/server/clock';
import { newId, type Kept } from '@/local-backend/server/records';
import { postVoucher } from '@/local-backend/books/vouchers';
import { addCheck } from './checks';
import { documentOf } from './documents';
import { addReceipt } from './payments';
import { returnOf } from './returns';
import { at, type Sample, type Shop } from './shop';

/**
 * Shares are fractions, where 1 is the whole. A paid share may exceed it, as 1.2 does for an
 * overpaid invoice, and a missing share or 0 skips that step.
 */
interface Progress {
  /** Of the total. */
  paidShare?: number;
  /** Of the goods. */
  deliveredShare?: number;
  isVoided?: boolean;
  isArchived?: boolean;
  /** Ids of the pictures of its payment. */
  attachments?: string[];
  /** What was sold, in place of the usual items. */
  lines?: object[];
}

const notes = {
  en: ['Deliver before noon', 'Please call the customer first.'],
  fa: ['تحویل پیش از ظهر', 'لطفاً با مشتری هماهنگ شود.'],
};

/** The stock that items have is what these sales have left of it. */
function addInvoice(shop: Shop, dueInDays: number, progress: Progress = {}): Kept<KeptInvoice> {
  const { paidShare, deliveredShare, isVoided, isArchived, attachments = [], lines } = progress;
  const { business, authors } = shop;
  // Taken before the invoice is entered: the first gets index 0 and number 1001.
  const index = rowsOf(business, invoices).length;
  const document = documentOf(shop, index, dueInDays);
  // Given lines replace the usual items, while customer, dates and terms still come from
  // documentOf. Every fourth invoice, from the first on, has a note.
  const invoice = enterInvoice(
    business,
    at(authors, index),
    asSent({
      ...document,
      ...(lines && { items: lines }),
      invoiceNumber: `${business.settings.invoiceNumberPrefix}${1001 + index}`,
      notes: index % 4 ? '' : at(notes[business.settings.lang === 'en' ? 'en' : 'fa'], index / 4),
    }),
  );
  // Payment and delivery need the entered invoice for its id, total and items.
  if (paidShare) pay(shop, invoice, paidShare, attachments);
  if (deliveredShare) deliver(shop, invoice, deliveredShare);
  if (isVoided) {
    moveGoods(invoice, -1);
    undoInvoice(business, invoice, authors[0]);
  }
  return invoices.put(invoice, { isArchived: Boolean(isArchived), deleted: isVoided });
}

function pay(shop: Shop, invoice: Kept<KeptInvoice>, share: number, attachments: string[]) {
  const { business } = shop;
  // The invoice is already counted here, so taking one off gives back its index: 0 pays in cash, 1
  // by bank transfer, 2 by check.
  const method = at(['CASH', 'BANK_TRANSFER', 'CHECK'] as const, rowsOf(business, invoices).length - 1);
  const date = invoice.createDate + DAY;
  const { _id: invoiceId, customerId } = invoice;
  // Rounded to two decimals, so 0.4 of 1234.56 becomes 493.82 and not 493.824.
  const amount = Math.round(totalOf(invoice) * share * 100) / 100;
  // Keeps the role's path and replaces its last step with the code of one bank account or check.
  const account = (role: PostingRole, accCode: number | undefined) => ({
    ...rolePath(business._id, defaultYearOf(business)._id, role),
    accountSlug2: String(accCode),
  });
  // Functions and not values, because the one for CHECK adds a check. Only the chosen method's
  // function is called, so other payments leave no check behind.
  const accounts = {
    CASH: () => undefined,
    BANK_TRANSFER: () => account('PAYMENT_BANK', rowsOf(business, bankAccounts)[0].accCode),
    CHECK: () => {
      const issuerBank = business.settings.lang === 'en' ? 'Hanse Bank' : 'بانک تجارت';
      const facts = { type: 'RECEIVED', customerId, amount, receivedDate: date, dueDate: date, issuerBank } as const;
      return account('PAYMENT_CHECK', addCheck(shop, facts).accCode);
    },
  };
  const payment = { invoiceId, customerId, amount, date, createDate: date, method, attachments };
  enterPayment(business, payment, accounts[method]());
}

function deliver({ business }: Shop, invoice: Kept<KeptInvoice>, share: number) {
  // Rounded up, so a quantity of 3 at a share of 0.5 sends 2 and no line sends nothing. A partial
  // delivery also keeps just the first line.
  const submittedItems = invoice.items
    .map((line) => ({ ...line, submittedQuantity: Math.ceil(line.quantity * share) }))
    .slice(0, share < 1 ? 1 : undefined);
  // Numbered from 1 by the notes the business already has. The carrier depends on how many lines
  // are sent.
  deliveryNotes.put({
    _id: newId(),
    companyId: business._id,
    invoiceId: invoice._id,
    referenceNumber: invoice.invoiceNumber,
    deliveryNumber: `${business.settings.invoiceDeliveryNumberPrefix}${rowsOf(business, deliveryNotes).length + 1}`,
    addressee: invoice.addressee,
    submittedItems,
    dateOfSending: invoice.createDate + DAY,
    createDate: invoice.createDate + DAY,
    carrier: at(['پیک موتوری', 'تیپاکس'], submittedItems.length),
    attachments: [],
  });
}

/** One piece of the invoice's first item came back. */
function takeBack({ business }: Shop, invoice: Kept<KeptInvoice>) {
  const sentDate = invoice.createDate + 3 * DAY;
  // voucherInfo is split off for posting, and the rest goes into the return.
  const { voucherInfo, ...facts } = returnOf(business, toReadDocument(invoice, ''), { sentDate });
  // Made beforehand, because voucher and return refer to each other: the voucher needs this id
  // before the return exists.
  const _id = newId();
  const references = [{ module: 'RETURN_FROM_SALE', referenceId: _id }];
  const { _id: voucherId } = postVoucher(business, { ...voucherInfo, references });
  invoiceReturns.put({
    ...facts,
    _id,
    companyId: business._id,
    invoiceNumber: invoice.invoiceNumber,
    items: [{ ...invoice.items[0], indexId: 0, returnedQuantity: 1 }],
    createDate: sentDate,
    voucherId,
  });
}

/** Two variants of one item, which share its id. */
function twoVariants({ business }: Shop) {
  // The shop has to have an item with variants, or this fails.
  const { _id, availableVariants = [] } = rowsOf(business, items).find((item) => item.availableVariants?.length)!;
  // Gives quantities 3 and 2, and a flat discount of 100,000 on the second line only, so the two
  // can be told apart.
  return availableVariants.slice(0, 2).map(({ id, unitPrice, variantInfo }, index) => ({
    _id,
    variantId: id,
    quantity: 3 - index,
    unitPrice,
    discountRate: 0,
    discountFlat: index * 100_000,
    comment: Object.values(variantInfo).join(),
  }));
}

export const invoiceSample: Sample = {
  coffeeShop(shop) {
    const receipt = addReceipt('رسید انتقال وجه', 'بانک ملت', 'شماره پیگیری ۷۴۱۲۰۵');
    addInvoice(shop, 0, { paidShare: 1, attachments: [receipt] });
    addInvoice(shop, 0, { paidShare: 0.4, deliveredShare: 0.5 });
    addInvoice(shop, 0, { deliveredShare: 1 });
    addInvoice(shop, -1, { paidShare: 0.4 });
    addInvoice(shop, -1, { paidShare: 1.2 });
    addInvoice(shop, 1, { isVoided: true });
    addInvoice(shop, 1, { paidShare: 0.4 });
    addInvoice(shop, 2, { lines: twoVariants(shop) });
    // Fourteen open invoices, due in 4 to 30 days.
    for (let days = 4; days <= 30; days += 2) addInvoice(shop, days);
    // Twenty-three settled ones, five days apart. Three in the middle are archived, and the one
    // due most recently has a return.
    for (let days = -5; days >= -115; days -= 5) {
      const isArchived = days === -50 || days === -55 || days === -60;
      const invoice = addInvoice(shop, days, { paidShare: 1, deliveredShare: 1, isArchived });
      if (days === -5) takeBack(shop, invoice);
    }
  },
  exportShop(shop) {
    // None is due today and two are tomorrow, which the shop's description relies on.
    for (const days of [1, 1, 5, 12, 20]) addInvoice(shop, days);
    addInvoice(shop, -14, { paidShare: 1, deliveredShare: 1 });
  },
};
