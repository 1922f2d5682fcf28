import type { Once } from '@/core/request/sendOnce';
import type { ComponentType } from 'react';
import type { AttachmentCategory } from '@/api/media';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { DraftKind } from '@/core/stores/drafts';
import type { TextKey } from '@/core/texts/tables';
import type { DocumentFigures } from '@/features/figures/documentFigures';
import type { DocumentForm } from './documentForm';

type Saved = Pick<ApiEnvelope, 'message'> & { _id?: string };

/**
 * The requests for a kind of document, and the pages to which the editor leads. Failures are thrown, with the reply as
 * their cause.
 */
export interface DocumentOperations {
  /** `uploaded` are the media ids of the new files. */
  create: (form: DocumentForm, uploaded: string[], once: Once<{ _id: string }>) => Promise<Saved>;
  /** Lays the user's changes since `opened` over the newest document. Without `opened`, the whole form is written. */
  update: (form: DocumentForm, uploaded: string[], opened?: DocumentForm) => Promise<Saved>;
  /** Shows a document that has just been created, and returns its number. Stays here if the user has left the editor. */
  showCreated: (id: string | undefined, isHere: () => boolean) => Promise<string | undefined>;
  /** `isNew` is for a list that doesn't show the document or the draft yet. */
  goToList: (isNew: boolean) => void;
}

/** What sets the documents apart that the one editor writes. */
export interface DocumentKind {
  /** Begins the names of its texts, such as "INVOICE_ATTACHMENTS". */
  type: 'INVOICE' | 'ESTIMATE' | 'PURCHASE_INVOICE';
  /** The same for its dates and its terms. */
  infoType: 'INVOICE' | 'ESTIMATE';
  /** Goods are bought: lines have purchase prices, and the totals another form. */
  isPurchase: boolean;
  title: TextKey;
  editTitle: TextKey;
  numberLabel: TextKey;
  /** The customer or the supplier. */
  partyTitle: TextKey;
  selectPartyTitle: TextKey;
  /** The message when no customer or supplier is chosen. */
  partyAlert: TextKey;
  /** The message when a save fails without a reason from the server. */
  problem: TextKey;
  /** Names the list in which its drafts are found. */
  listTitle: TextKey;
  /** The title of the total. */
  Totals: ComponentType<DocumentFigures>;
  hasPaymentDescription: boolean;
  hasPaymentMethods: boolean;
  /** A new document offers all active payment methods, until the user chooses. */
  offersUsualMethods?: boolean;
  drafts: DraftKind;
  files: AttachmentCategory;
  /** The number that the next one would get. */
  getNumber: (businessId: string) => Promise<ApiEnvelope<{ invoiceNumber: string }> | undefined>;
}
