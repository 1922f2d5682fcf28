import type * as api from '@/api/bills';
import type { BillIds, BillPaymentInfo } from '@/api/bills';
import type { BillKind, CompanyBill } from '@/core/stores/types';
import { getMobileOperatorApiSlug } from '@/features/bills/shared/mobileOperators';
import { filled, listOf, number, oneOf, optional, read, record, text } from '@/local-backend/server/input';
import { collection, newId, type Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { atBank, type Answers, type Call } from '@/local-backend/server/router';
import { businessAtBank } from './connections';
import type { BankCustomer } from './customers';
import { availableOf, moveMoney } from './ledger';
import { writeBankDate } from './numbers';
import { customerOf, ownDeposit } from './sessions';

const { del, patch, post } = atBank;

/** What somebody owes, or owed: inquiries, payments and histories all read this one list. */
export interface OwedBill extends BillIds {
  _id: string;
  kind: BillKind;
  /** The number for an inquiry: a bill id, or a phone number with its leading 0. */
  number: string;
  /** Of phone bills. */
  term?: 'MidTerm' | 'FinalTerm';
  /** Rials. */
  amount: number;
  title: string;
  /** What the inquiry service tells besides. */
  facts?: Record<string, string | number>;
  /** Whoever issued it takes no money at the moment. */
  isHeld?: boolean;
  paid?: { at: number; depositNumber: string; referenceNumber: string };
}

export const owedBills = collection<OwedBill>('owedBills');
export const savedBills = collection<CompanyBill & { companyId: string }>('savedBills');

/** How the inquiry service is asked for each kind. */
const services = new Map<string, { kind: BillKind; field: string }>([
  ['get-electricity-bill-inquiry', { kind: 'ELECTRICITY', field: 'ElectricityBillID' }],
  ['get-gas-bill-inquiry', { kind: 'GAS', field: 'GasBillID' }],
  ['get-water-bill-inquiry', { kind: 'WATER', field: 'WaterBillID' }],
  ['get-fixed-line-bill-inquiry', { kind: 'IMMOBILE_PHONE', field: 'FixedLineNumber' }],
  ...['mci', 'mtn', 'rightel'].map(
    (operator) =>
      [`get-${operator}-mobile-bill-inquiry`, { kind: 'MOBILE_PHONE', field: 'MobileNumber' }] as [
        string,
        { kind: BillKind; field: string },
      ],
  ),
]);

/** Ids count without their leading zeros. */
const plain = (id: string) => id.replace(/^0+/, '');
const isSame = (first: BillIds, second: BillIds) =>
  plain(first.billId) === plain(second.billId) && plain(first.payId) === plain(second.payId);

const findBill = (ids: BillIds) => owedBills.find((bill) => isSame(bill, ids));

/** In the format of the inquiry service. */
const writeDate = (instant: number) => {
  const [date, clock] = writeBankDate(instant).replace('IRST', '').split('T');
  const [year, month, day] = date.split('-');
  return `${month}/${day}/${year} ${clock}`;
};

/** What the terms of a phone's latest bill owe: 0 for what is paid. */
function termsOf(bills: readonly Kept<OwedBill>[]) {
  const write = (term: OwedBill['term']) => {
    const bill = bills.findLast((one) => one.term === term);
    return bill && { BillID: bill.billId, PaymentID: bill.payId, Amount: bill.paid ? 0 : bill.amount };
  };
  const [MidTerm, FinalTerm] = [write('MidTerm'), write('FinalTerm')];
  return { ...(MidTerm && { MidTerm }), ...(FinalTerm && { FinalTerm }) };
}

const inquire = ({ params, body }: Call<'slug', Record<string, string>>) => {
  const { kind, field } = services.get(params.slug) ?? refuse('SERVER_BILL_UNKNOWN', 404);
  const asked = read(body, { [field]: filled })[field];
  const isElsewhere = kind === 'MOBILE_PHONE' && getMobileOperatorApiSlug(asked) !== params.slug;
  const bills = owedBills.filter((bill) => bill.kind === kind && plain(bill.number) === plain(asked));
  if (isElsewhere || !bills.length) refuse('SERVER_BILL_UNKNOWN');
  if (kind === 'MOBILE_PHONE' || kind === 'IMMOBILE_PHONE') return { data: { Parameters: termsOf(bills) } };
  const due = bills.find(({ paid }) => !paid) ?? refuse('هیچ قبض قابل پرداختی برای این شناسه یافت نشد');
  return {
    data: { Parameters: { BillID: due.billId, PaymentID: due.payId, Amount: due.amount, ...due.facts } },
  };
};

/**
 * Pays each of these bills by a movement of its own, and returns those that were paid. Leaves out bills that are paid,
 * unknown or repeated. Refuses if none is left, or if the deposit can't pay them all.
 */
function payBills(customer: Kept<BankCustomer>, depositNumber: string, wanted: BillIds[]) {
  const deposit = ownDeposit(customer, depositNumber);
  const found = new Set(wanted.flatMap((ids) => findBill(ids) ?? []));
  const payable = [...found].filter(({ paid, isHeld, amount }) => !paid && !isHeld && amount > 0);
  // The final term includes the one before it.
  const isIncluded = ({ term, number: phone }: Kept<OwedBill>) =>
    term === 'MidTerm' && payable.some((one) => one.term === 'FinalTerm' && one.number === phone);
  const due = payable.filter((bill) => !isIncluded(bill));
  if (!due.length) {
    const paid = [...found].filter((bill) => bill.paid).length;
    if (paid && paid < wanted.length) refuse('SERVER_OTHER_BILLS_NOT_PAYABLE');
    if (paid) refuse(paid > 1 ? 'SERVER_BILLS_ALREADY_PAID' : 'BILL_ALREADY_PAID');
    refuse(found.size ? 'SERVER_BILL_NOT_PAYABLE' : 'SERVER_BILL_UNKNOWN');
  }
  if (availableOf(deposit) < due.reduce((sum, { amount }) => sum + amount, 0)) refuse('SERVER_BALANCE_TOO_LOW');
  return due.map((bill): BillPaymentInfo & { billTitle: string } => {
    const { referenceNumber } = payBill(bill, depositNumber);
    return {
      billTitle: bill.title,
      amount: bill.amount,
      billId: plain(bill.billId),
      payId: plain(bill.payId),
      referralNumber: referenceNumber,
    };
  });
}

/** The final term of a phone bill is the whole of it, with what its first term asks for. */
function settleOtherTerm({ term, number: phone, amount }: Kept<OwedBill>, paid: OwedBill['paid']) {
  const other = term && owedBills.find((one) => one.number === phone && one.term !== term && !one.paid);
  if (!other) return;
  if (term === 'MidTerm') owedBills.put(other, { amount: other.amount - amount });
  // The first term is paid as a part of the whole.
  else owedBills.put(other, { amount: 0, paid });
}

/** Moves the money for one bill, and settles it. */
export function payBill(bill: Kept<OwedBill>, depositNumber: string, at?: number) {
  const { title, billId, amount } = bill;
  const description = `پرداخت ${title}، شناسه قبض ${billId}`;
  const movement = moveMoney({ from: depositNumber, to: `bill-${billId}`, amount, description, at });
  const paid = { at: movement.at, depositNumber, referenceNumber: movement.referenceNumber };
  owedBills.put(bill, { paid });
  settleOtherTerm(bill, paid);
  return movement;
}

const ids = { billId: filled, payId: filled };
const areIds = (value: unknown): value is BillIds => record(value) && filled(value.billId) && filled(value.payId);

function ownBill(call: Parameters<typeof businessAtBank>[0], id: string) {
  const bill = savedBills.get(id);
  return bill?.companyId === businessAtBank(call) ? bill : refuse('SERVER_RECORD_GONE', 404);
}

export const billRoutes: Answers<typeof api, 'payBill'> = {
  getBillInfo: post('/neobank/bill/info', (call) => {
    customerOf(call);
    const bill = findBill(read(call.body, ids)) ?? refuse('SERVER_BILL_UNKNOWN');
    const { paid, amount, kind, title } = bill;
    return {
      data: {
        result: {
          paid: Boolean(paid),
          amount,
          type: kind,
          title,
          ...(paid && { payDate: writeDate(paid.at), referenceNumber: paid.referenceNumber }),
        },
      },
    };
  }),
  getGhabzinoBillInfo: post('/ghabzino/:slug', inquire),
  payBillDeposit: post('/neobank/bill/pay/with/deposit', (call) => {
    const customer = customerOf(call);
    const { depositNumber, billInfo } = read(call.body, { depositNumber: filled, billInfo: areIds });
    return { data: { result: payBills(customer, depositNumber, [billInfo])[0] } };
  }),
  payBatchBillDeposit: post('/neobank/bill/pay/with/deposit/batch', (call) => {
    const customer = customerOf(call);
    const { depositNumber, billPaymentIds } = read(call.body, {
      depositNumber: filled,
      billPaymentIds: listOf(
        (value: unknown): value is BillIds => record(value) && text(value.billId) && text(value.payId),
      ),
    });
    const paid = payBills(customer, depositNumber, billPaymentIds);
    return { data: { result: { responses: paid.map((response) => ({ response })) } } };
  }),
  /** There is one record for a kind and bill id. Saved again it stays as it is, with the name that the user gave it. */
  saveBillToCompany: post('/neobank/bills', (call) => {
    const companyId = businessAtBank(call);
    const bill = read(call.body, {
      billId: filled,
      billName: filled,
      billType: oneOf('ELECTRICITY', 'GAS', 'WATER', 'MOBILE_PHONE', 'IMMOBILE_PHONE'),
      mobileNumber: optional(text),
      fixedLineNumber: optional(text),
    });
    const isKnown = savedBills.some(
      (one) => one.companyId === companyId && one.billType === bill.billType && one.billId === bill.billId,
    );
    if (!isKnown) savedBills.put({ _id: newId(), companyId, ...bill });
  }),
  getCompanyBills: post('/neobank/bills/list', (call) => {
    const companyId = businessAtBank(call);
    const own = savedBills.filter((bill) => bill.companyId === companyId);
    return { data: own.map(({ companyId: _companyId, ...bill }) => bill) };
  }),
  getBillHistory: post('/neobank/bill/statement', (call) => {
    const customer = customerOf(call);
    const { billId, depositNumber, length, offset } = read(call.body, {
      billId: filled,
      depositNumber: filled,
      length: number,
      offset: number,
    });
    const { _id: source } = ownDeposit(customer, depositNumber);
    // Each term of a phone bill has an id of its own.
    const phone = owedBills.find((bill) => plain(bill.billId) === plain(billId))?.number;
    const payments = owedBills
      .flatMap(({ paid, ...bill }) =>
        paid?.depositNumber === source && bill.number === phone && bill.amount > 0 ? { ...bill, ...paid } : [],
      )
      .toSorted((first, second) => second.at - first.at);
    return {
      data: {
        result: {
          totalRecord: payments.length,
          billPaymentDetailsResponseBeans: payments.slice(offset, offset + length).map((bill) => ({
            paymentAmount: bill.amount,
            paymentDate: writeBankDate(bill.at),
            referenceNumber: bill.referenceNumber,
            billId: bill.billId,
            payId: bill.payId,
            paymentServiceTitle: bill.title,
          })),
        },
      },
    };
  }),
  updateCompanyBill: patch('/neobank/bills/:id', (call) => {
    const { billName } = read(call.body, { billName: text });
    savedBills.put(ownBill(call, call.params.id), { billName });
  }),
  deleteBill: del('/neobank/bills/:id', (call) => {
    savedBills.remove(ownBill(call, call.params.id));
  }),
};
