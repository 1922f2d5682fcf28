import type { AttachmentCategory } from '@/api/media';
import type { DraftKind } from '@/core/stores/drafts';
import type { TextKey } from '@/core/texts/tables';

/** What sets the documents apart that the one editor writes. */
export interface DocumentKind {
  /** Begins the names of its texts, such as "INVOICE_ATTACHMENTS". */
  type: 'INVOICE' | 'ESTIMATE' | 'PURCHASE_INVOICE';
  /** The same for its dates and its terms. */
  infoType: 'INVOICE' | 'ESTIMATE';
  /** Goods are bought: lines have purchase prices, and the totals another form. */
  isPurchase: boolean;
  numberLabel: TextKey;
  /** Said when nobody has been chosen whom it is for, or from. */
  partyAlert: TextKey;
  hasPaymentDescription: boolean;
  hasPaymentMethods: boolean;
  drafts: DraftKind;
  files: AttachmentCategory;
}

export const invoiceKind: DocumentKind = {
  type: 'INVOICE',
  infoType: 'INVOICE',
  isPurchase: false,
  numberLabel: 'invoiceNumber',
  partyAlert: 'noClientAlert',
  hasPaymentDescription: true,
  hasPaymentMethods: true,
  drafts: 'invoice',
  files: 'invoice-attachments',
};
