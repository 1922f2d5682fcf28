import type { SentDraft } from '@/core/stores/drafts';
import type { CustomerDocument, CustomerInfo, DocumentBody, InvoiceBody, InvoiceItemBody } from '@/api/invoices';
import type { EveryField } from '@/core/everyField';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { layChanges } from '@/core/request/layChanges';
import { businessStore } from '@/core/stores/business';
import { calculateRawSubTotal } from '@/features/figures/documentArithmetic';
import type { DocumentFigures, Figure } from '@/features/figures/documentFigures';
import { priceError } from '@/ui/amounts/moneyError';
import { today } from '@/ui/dates/dates';
import { withNewFiles } from '@/ui/files/storedFiles';
import { checkDiscounts, toFormLine, type FormLine } from './formLine';
import { layLines } from './layLines';

/** A document while it is written: amounts as texts, dates as epoch milliseconds. Drafts are stored like this. */
export interface DocumentForm extends SentDraft {
  /** Of a document that is changed. */
  _id?: string;
  customerId: string;
  selectedCustomer: CustomerInfo;
  items: FormLine[];
  invoiceNumber: string;
  /** The number that the server has suggested. If the user keeps it, the server numbers the document itself. */
  fetchedInvoiceNumber: string;
  referenceNumber: string;
  createDate: number | null;
  sentDate: number | null;
  dueDate: number | null;
  discountFlat: string;
  discountRate: string;
  shippingAmount: string;
  shippingVatId: string | null;
  shippingVatRate: string;
  shippingVatAccCode?: string | number;
  /** Of a document that is changed: how it was taxed when it was written. */
  taxType?: string;
  taxOverallBillPercent?: number;
  termsAndConditions: string;
  paymentDescription: string;
  notes: string;
  /** Only ids of existing payment methods. */
  gatewayIds: string[];
  /** The user hasn't chosen payment methods yet: the active ones are ticked as soon as they are loaded. */
  wantsUsualMethods: boolean;
  /** Addresses of stored files that stay. */
  attachments: string[];
  newAttachments: PickedFile[];
  /** Of a purchase: somebody still has to look at it. */
  reviewRequired?: boolean;
  isDraft?: true;
  uniqueId?: number;
}

const textOr = (value: Figure, standard: string) => (value ? String(value) : standard);

/** The record that a form is opened with: as the server gives it, with the number under its own name. */
export type OpenedDocument = CustomerDocument & {
  invoiceNumber?: string;
  paymentDescription?: string;
  reviewRequired?: boolean;
};

/** What stands on each new document until its user writes something else. */
export function usualTexts(): Pick<DocumentForm, 'termsAndConditions' | 'paymentDescription'> {
  const { invoiceTerms, paymentDescription } = businessStore.selectedBusinessSettings;
  return { termsAndConditions: invoiceTerms || '', paymentDescription: paymentDescription || '' };
}

const isForm = (record: OpenedDocument | DocumentForm): record is DocumentForm => 'newAttachments' in record;

/**
 * The form as it opens: empty, with a stored document, or with a draft, which stays as it is. A copy begins without what
 * belongs to the one document: its id, numbers, dates and files.
 */
export function toDocumentForm(record?: OpenedDocument | DocumentForm, isDuplicate = false): DocumentForm {
  if (record && isForm(record)) return record;
  const { gatewayIds = [], ...document }: Partial<OpenedDocument> = record ?? {};
  const own = isDuplicate ? {} : document;
  return {
    ...(own._id && { _id: own._id }),
    customerId: document.customerId ?? '',
    selectedCustomer: document.customerInfo ?? {},
    items: document.items?.map(toFormLine) ?? [],
    invoiceNumber: own.invoiceNumber ?? '',
    fetchedInvoiceNumber: '',
    referenceNumber: own.referenceNumber ?? '',
    createDate: own._id ? (own.createDate ?? null) : today(),
    sentDate: own.sentDate ?? null,
    dueDate: own.dueDate ?? null,
    discountFlat: textOr(document.discountFlat, '0'),
    discountRate: textOr(document.discountRate, '0'),
    shippingAmount: textOr(document.shippingAmount, '0'),
    shippingVatId: document.shippingVatId ?? null,
    shippingVatRate: textOr(document.shippingVatRate, '0'),
    shippingVatAccCode: document.shippingVatAccCode,
    taxType: own.taxType,
    taxOverallBillPercent: own.taxOverallBillPercent,
    termsAndConditions: document.termsAndConditions || '',
    paymentDescription: document.paymentDescription || '',
    ...(!record && usualTexts()),
    notes: document.notes ?? '',
    gatewayIds: gatewayIds.filter((id) => id !== 'EMPTY'),
    wantsUsualMethods: gatewayIds.length === 0,
    attachments: own.attachments ?? [],
    newAttachments: [],
    ...(own.reviewRequired && { reviewRequired: true }),
  };
}

/** The newest document with the changes that the user has made since `opened`. */
export function withNewest(
  form: DocumentForm,
  opened: DocumentForm,
  newest: OpenedDocument | DocumentForm,
): DocumentForm {
  const stored = toDocumentForm(newest);
  return { ...layChanges(stored, opened, form), items: layLines(stored.items, opened.items, form.items) };
}

const amountOf = (value: Figure) => Math.max(Number(value) || 0, 0);

/** What every kind of document sends. `uploaded` are the ids of the new files. */
export function toDocumentBody(form: DocumentForm, uploaded: readonly string[] = []): EveryField<DocumentBody> {
  const { _id, createDate, sentDate, dueDate, referenceNumber, shippingVatId, shippingVatAccCode } = form;
  const shippingAmount = amountOf(form.shippingAmount);
  const hasShippingVat = shippingAmount > 0 && shippingVatId && Number(form.shippingVatRate) > 0;
  return {
    _id: _id || undefined,
    items: form.items.map((line): EveryField<InvoiceItemBody> => ({
      _id: line._id,
      quantity: Number(line.quantity),
      variantId: line.variantId ?? null,
      unitPrice: Number(line.unitPrice),
      discountRate: amountOf(line.discountRate),
      discountFlat: amountOf(line.discountFlat),
      comment: line.comment || undefined,
      vatId: line.vatId || undefined,
    })),
    customerId: form.customerId,
    referenceNumber: referenceNumber || undefined,
    termsAndConditions: form.termsAndConditions,
    notes: form.notes,
    subTotal: calculateRawSubTotal(form),
    createDate: createDate || undefined,
    sentDate: sentDate || undefined,
    dueDate: dueDate || undefined,
    discountFlat: amountOf(form.discountFlat),
    discountRate: amountOf(form.discountRate),
    shippingAmount,
    shippingVatId: hasShippingVat ? shippingVatId : null,
    shippingVatRate: hasShippingVat ? Number(form.shippingVatRate) : 0,
    shippingVatAccCode: (hasShippingVat && shippingVatAccCode) || undefined,
    gatewayIds: form.gatewayIds.length ? form.gatewayIds : ['EMPTY'],
    attachments: withNewFiles(form.attachments, uploaded),
  };
}

/** The number to send: none where the server's own suggestion was left as it is. */
export const numberToSend = ({ _id, invoiceNumber, fetchedInvoiceNumber }: DocumentForm): string =>
  !_id && invoiceNumber === fetchedInvoiceNumber ? '' : invoiceNumber;

export const toInvoiceBody = (form: DocumentForm, uploaded?: readonly string[]): EveryField<InvoiceBody> => ({
  invoiceNumber: numberToSend(form),
  ...toDocumentBody(form, uploaded),
  paymentDescription: form.paymentDescription,
});

/** What is wrong with the figures that concern the document as a whole. A draft may have been left with errors. */
export function checkDocument(form: DocumentForm, { netSum, total }: DocumentFigures, initial: DocumentForm) {
  const before = initial.isDraft ? undefined : initial;
  return {
    ...checkDiscounts(form, netSum, total, before),
    shippingAmount: priceError(form.shippingAmount, before?.shippingAmount) !== undefined,
  };
}

export type DocumentErrors = ReturnType<typeof checkDocument>;
