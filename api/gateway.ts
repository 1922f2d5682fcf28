import { apiRequest, path } from '@/core/request/apiRequest';
import type { PayTerminal } from '@/core/stores/types';

/*
 * The terminals through which customers pay a business online, and the links that ask them to. All amounts are rials,
 * whatever the business's currency.
 */

/** The limits and the fee of payments through the shared gateway. A limit that is missing or 0 is none. */
export interface TerminalSettings {
  sharedIPGMinAmount?: number;
  sharedIPGMonthlyPaymentAmount?: number;
  sharedIPGDailyPaymentAmount?: number;
  sharedIPGTransactionMinFee?: number;
  sharedIPGTransactionMaxFee?: number;
  sharedIPGTransactionFeePercent?: number;
}

/** A link that sells items, one for an event, or one that only asks for money. */
export type PaymentLinkType = 'PURCHASE' | 'EVENT' | 'PAYMENT';

/** One question to the payer. The title is the text that was shown to the user who saved the link, in their language. */
export interface RequiredData {
  title: string;
  required: boolean;
}

/** Something that the payer is told. */
export interface PaymentLinkProperty {
  title: string;
  value: string;
}

export interface EventDetail {
  /** The text for "OFFLINE", "ONLINE" or "OFFLINE_N_ONLINE", in the language of the user who chose it, or empty. */
  type?: string;
  /** Sent as epoch milliseconds; they may come back as a date text. */
  startDate?: number | string | null;
  endDate?: number | string | null;
  /** As in "18:30", or empty. */
  startTime?: string;
  endTime?: string;
}

export interface LinkItem {
  /** The variant's id where the item has variants. */
  id: string;
  title: string;
  count: number;
  /** 0 when the item had no price. */
  totalUnitPrice: number;
}

export interface PaymentLink {
  id: string;
  terminalId: string;
  type: PaymentLinkType;
  title: string;
  description?: string;
  /** Missing when payers name the amount themselves. */
  price?: number;
  /** How many more payments it takes: 0 is sold out, missing is without end. */
  count?: number;
  /** The last day on which it can be paid. */
  expirationDate?: number | string | null;
  /** The owner's own switch. */
  enabled: boolean;
  status?: 'LOCKED';
  lockReason?: string;
  headerImageUrl?: string;
  /** Where payers pay. */
  paymentLink?: string;
  paidTransactionsCount?: number;
  paidTransactionsAmount?: number;
  redirectLink?: string;
  requiredData?: RequiredData[];
  properties?: PaymentLinkProperty[];
  eventDetail?: EventDetail;
  itemsDetail?: LinkItem[];
}

/** A whole link as it is sent: what is left out of it is gone afterwards, except the picture and `redirectLink`. */
export interface PaymentLinkBody extends Omit<
  PaymentLink,
  | 'id'
  | 'terminalId'
  | 'status'
  | 'lockReason'
  | 'headerImageUrl'
  | 'paymentLink'
  | 'paidTransactionsCount'
  | 'paidTransactionsAmount'
> {
  description: string;
  requiredData: RequiredData[];
  /** The media id of the picture. */
  headerMediaImageId?: string;
  removeHeader?: true;
}

/** Rials. They may arrive as a text of digits. */
export type GatewayAmount = number | string;

/** How a payment, or a payout to the business, has ended. */
export type PaymentStatus = 'PAID' | 'FAILED';

/** What somebody has paid through a terminal, or has tried to. */
export interface GatewayPayment {
  id?: string;
  /** Where it came from: "CATALOG_ORDER", "INVOICE", "PAYMENT_LINK" or anything else. */
  type?: string;
  invoiceId?: string;
  paymentLinkId?: string;
  createDate: number | string;
  amount?: GatewayAmount;
  paymentAmount?: GatewayAmount;
  transactionFee?: GatewayAmount;
  /** Whether the money has reached the business. */
  settled?: boolean;
  status?: PaymentStatus;
  /** The payer's card number with asterisks in its middle. */
  pan?: string;
  paymentReferenceId?: string;
  referenceId?: string;
  /** What the payer answered. */
  requiredData?: { title: string; value: string }[];
  itemsDetail?: LinkItem[];
  eventDetail?: EventDetail;
}

/** One of the payments of a link. */
export interface PaymentLinkTransaction extends GatewayPayment {
  createDate: number;
  amount: number;
  title?: string;
}

interface TerminalBody {
  companyId: string;
  gateway: 'TAVEL';
  /** The last part of the address at which customers pay. */
  identity: string;
  title: string;
  /** A media id, or empty. */
  logoImageMediaId: string;
  description: string;
  feeSourceType: 'MERCHANT';
}

/** A terminal on the partner bank's gateway. */
export interface SharedTerminalBody extends TerminalBody {
  type: 'SHARED';
  /** In spite of its name, the number of the deposit that gets the money. */
  settlementIBAN: string;
}

/** A terminal that the business has already, at a payment service provider. */
export interface DedicatedTerminalBody extends TerminalBody {
  merchantCode: string;
  merchantSecret: string;
}

type TerminalChanges = { title: string; description: string } & ({ logoImageMediaId: string } | { removeLogo: true });

export const getTerminals = (companyId: string) =>
  apiRequest<{ data: PayTerminal[] }>('getTerminals', { path: '/pay/terminals', query: { companyId } });

export const createTerminal = (body: SharedTerminalBody | DedicatedTerminalBody) =>
  apiRequest<{ data: { id: string } }>('createTerminal', { method: 'POST', path: '/pay/terminals', body });

export const updateTerminal = (companyId: string, terminalId: string, body: TerminalChanges) =>
  apiRequest<{ data: { id: string } }>('updateTerminal', {
    method: 'PUT',
    path: path`/pay/terminals/${companyId}/${terminalId}`,
    body,
  });

export const changeTerminalStatus = (companyId: string, terminalId: string, action: 'enable' | 'disable') =>
  apiRequest('changeTerminalStatus', {
    method: 'PUT',
    path: path`/pay/terminals/${companyId}/${terminalId}/${action}`,
  });

/** Whether nobody has this address yet. */
export const checkTerminalAvailabilty = (identity: string) =>
  apiRequest<{ data: { available: boolean } }>('checkTerminalAvailabilty', {
    path: '/pay/terminals/identity/check-availability',
    query: { identity },
  });

/** With "payment-link" as the id, gives the settings that the first terminal will have. */
export const getTerminalSettings = (companyId: string, terminalId: string) =>
  apiRequest<{ data: TerminalSettings }>('getTerminalSettings', {
    path: path`/pay/terminals/${companyId}/${terminalId}/settings`,
  });

/** All links, or only those that are switched on or off. */
export const getTerminalPaymentLinks = (terminalId: string, page = 0, enabled: boolean | null = null) =>
  apiRequest<{ data: PaymentLink[] }>('getTerminalPaymentLinks', {
    path: '/pay/links',
    query: { terminalId, page, limit: 10, enabled: enabled ?? undefined },
  });

export const getPaymentLinkDetails = (linkId: string) =>
  apiRequest<{ data: PaymentLink }>('getPaymentLinkDetails', { path: path`/pay/links/${linkId}` });

export const generatePaymentLink = (terminalId: string, body: PaymentLinkBody) =>
  apiRequest<{ data: PaymentLink }>('generatePaymentLink', {
    method: 'POST',
    path: path`/pay/terminals/${terminalId}/links`,
    body,
  });

/** Replaces the link, or only switches it. */
export const updatePaymentLink = (linkId: string, body: PaymentLinkBody | { enabled: boolean }) =>
  apiRequest('updatePaymentLink', { method: 'PUT', path: path`/pay/links/${linkId}`, body });

export const getLinkReport = (companyId: string, linkId: string, page = 0) =>
  apiRequest<{ data: { items: PaymentLinkTransaction[]; totalPages: number } }>('getLinkReport', {
    path: path`/reports/${companyId}/payments/history`,
    query: { paymentLinkId: linkId, limit: 10, page },
  });

// No screen calls this.
export const getTerminalSummary = (companyId: string, period: string) =>
  apiRequest('getTerminalSummary', { path: path`/reports/${companyId}/payments/summary`, query: { period } });
