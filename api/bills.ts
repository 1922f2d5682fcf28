import { path } from '@/core/request/apiRequest';
import { neoBankApi, type BankId } from '@/core/request/neoBankApi';
import type { CompanyBill } from '@/core/stores/types';

/** Some answers write amounts as text. */
type Rials = number | string;

export interface BillTermAnswer {
  BillID?: string;
  PaymentID?: string;
  Amount?: Rials;
  amount?: Rials;
}

/** What the inquiry service says of a utility or phone bill. Dates are as in "01/15/2025 00:00:00". */
export interface BillAnswer extends BillTermAnswer {
  FullName?: string;
  Address?: string;
  CurrentDate?: string;
  PreviousDate?: string;
  PaymentDate?: string;

  // Power
  TariffType?: string;
  AverageConsumption?: Rials;
  CustomerType?: string;
  Cycle?: string | number;
  InsuranceAmount?: Rials;
  TaxAmount?: Rials;
  PowerPaytollAmount?: Rials;
  TotalDays?: string | number;
  SaleYear?: string | number;

  // Gas
  ConsumptionType?: string;
  CurrentCounterDigit?: string | number;
  PreviousCounterDigit?: string | number;
  Insurance?: Rials;
  Tax?: Rials;
  Abonman?: Rials;

  /** Phones have these in place of an amount. */
  MidTerm?: BillTermAnswer;
  FinalTerm?: BillTermAnswer;
}

/** What the bank says of any bill. */
export interface BankBill {
  paid?: boolean;
  amount?: Rials;
  type?: string;
  title?: string;
  foreignTitle?: string;
  payDate?: string;
  referenceNumber?: string;
}

export interface BillIds {
  billId: string;
  payId: string;
}

/** One bill that the bank has paid. */
export interface BillPaymentInfo extends Partial<BillIds> {
  amount?: Rials;
  /** The bank's number of this payment. */
  referralNumber?: string;
}

/** The bank lists only the bills that it has paid. */
export interface BatchBillPaymentResult {
  responses?: { response?: BillPaymentInfo & { billTitle?: string } }[];
}

/** One past payment. */
export interface BillPaymentDetail extends Partial<BillIds> {
  paymentAmount: number;
  /** As the bank writes dates. */
  paymentDate?: string;
  referenceNumber?: string;
  /** How the bank calls this kind of bill. */
  paymentServiceTitle?: string;
}

/** How many past payments come at once. */
export const HISTORY_PAGE = 10;

export const getBillInfo = (bankId: BankId, billId: string, payId: string) =>
  neoBankApi<{ data?: { result?: BankBill } }>('getBillInfo', {
    method: 'POST',
    bankId,
    path: '/neobank/bill/info',
    body: { billId, payId },
    on422: 'repeat',
    timeout: 0,
  });

/**
 * Asks what a utility or phone bill owes. It takes no part in the bank session, so a 422 says something of the bill, and
 * is a reply like any other.
 */
export const getGhabzinoBillInfo = (slug: string, request: Record<string, string>) =>
  neoBankApi<{ data?: { Parameters?: BillAnswer } }>('getGhabzinoBillInfo', {
    method: 'POST',
    bank: 'none',
    path: path`/ghabzino/${slug}`,
    body: request,
    on422: 'repeat',
    timeout: 0,
  });

export const payBillDeposit = (bankId: BankId, billId: string, payId: string, depositNumber: string) =>
  neoBankApi<{ data?: { result?: BillPaymentInfo } }>('payBillDeposit', {
    method: 'POST',
    bankId,
    path: '/neobank/bill/pay/with/deposit',
    body: { depositNumber, billInfo: { billId, payId } },
    timeout: 0,
  });

/** Pays with a card. */
export const payBill = (
  bankId: BankId,
  billId: string,
  payId: string,
  pan: string,
  cardAuthorizeParams: Record<string, unknown>,
) =>
  neoBankApi<{ data?: { result?: BillPaymentInfo } }>('payBill', {
    method: 'POST',
    bankId,
    path: '/neobank/bill/pay',
    body: { billId, payId, pan, cardAuthorizeParams },
    timeout: 0,
  });

export const payBatchBillDeposit = (bankId: BankId, billPaymentIds: BillIds[], depositNumber: string) =>
  neoBankApi<{ data?: { result?: BatchBillPaymentResult } }>('payBatchBillDeposit', {
    method: 'POST',
    bankId,
    path: '/neobank/bill/pay/with/deposit/batch',
    body: { depositNumber, billPaymentIds },
    timeout: 0,
  });

/** Saving a bill again changes nothing, so this may be repeated. */
export const saveBillToCompany = (bankId: BankId, companyBill: Omit<CompanyBill, '_id'>) =>
  neoBankApi('saveBillToCompany', {
    method: 'POST',
    bankId,
    path: '/neobank/bills',
    body: companyBill,
    on422: 'repeat',
    timeout: 0,
  });

export const getCompanyBills = (bankId: BankId) =>
  neoBankApi<{ data?: CompanyBill[] }>('getCompanyBills', {
    method: 'POST',
    bankId,
    path: '/neobank/bills/list',
    body: {},
    on422: 'repeat',
    timeout: 0,
  });

/** What one deposit has paid for a bill, the newest first. Pages count from 0. */
export const getBillHistory = (bankId: BankId, billId: string, depositNumber: string, page = 0) =>
  neoBankApi<{ data?: { result?: { billPaymentDetailsResponseBeans?: BillPaymentDetail[]; totalRecord?: number } } }>(
    'getBillHistory',
    {
      method: 'POST',
      bankId,
      path: '/neobank/bill/statement',
      body: { billId, depositNumber, length: HISTORY_PAGE, offset: page * HISTORY_PAGE },
      on422: 'repeat',
      timeout: 0,
    },
  );

export const updateCompanyBill = (bankId: BankId, id: string, billName: string) =>
  neoBankApi('updateCompanyBill', {
    method: 'PATCH',
    bankId,
    path: path`/neobank/bills/${id}`,
    body: { billName },
    timeout: 0,
  });

export const deleteBill = (bankId: BankId, id: string) =>
  neoBankApi('deleteBill', { method: 'DELETE', bankId, path: path`/neobank/bills/${id}`, timeout: 0 });
