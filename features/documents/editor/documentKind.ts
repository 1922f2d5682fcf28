import type { ComponentType } from 'react';
import type { AttachmentCategory } from '@/api/media';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { DraftKind } from '@/core/stores/drafts';
import type { TextKey } from '@/core/texts/tables';
import type { DocumentFigures } from '@/features/figures/documentFigures';
import type { DocumentForm, SentDocument } from './documentForm';

type Saved = Pick<ApiEnvelope, 'message'> & { _id?: string };

/** The server's side of a kind of document, and where the editor leads. What fails is thrown, with the reply as its cause. */
export interface DocumentOperations {
  /** `uploaded` are the media ids of the new files. */
  create: (form: DocumentForm, uploaded: string[]) => Promise<Saved>;
  /** Lays what the user has changed since `opened` over what the server has by now; without it, the whole form. */
  update: (form: DocumentForm, uploaded: string[], opened?: DocumentForm) => Promise<Saved>;
  /** The document that exists although nobody heard of it. */
  findUnanswered: (sent: SentDocument) => Promise<{ _id: string; number: string } | undefined>;
  /** Shows a document that has just been made, and answers its number. It leaves alone who has gone elsewhere. */
  showCreated: (id: string | undefined, isHere: () => boolean) => Promise<string | undefined>;
  goToList: () => void;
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
  /** Whom it is for, or from. */
  partyTitle: TextKey;
  selectPartyTitle: TextKey;
  /** Said when nobody has been chosen whom it is for, or from. */
  partyAlert: TextKey;
  /** Said when it couldn't be saved and the server gives no reason. */
  problem: TextKey;
  /** Names the list in which its drafts are found. */
  listTitle: TextKey;
  /** What it comes to, below everything that makes up the sum. */
  Totals: ComponentType<DocumentFigures>;
  hasPaymentDescription: boolean;
  hasPaymentMethods: boolean;
  /** A new one offers all payment methods that are in use, until somebody chooses. */
  offersUsualMethods?: boolean;
  drafts: DraftKind;
  files: AttachmentCategory;
  /** The number that the next one would get. */
  getNumber: (businessId: string) => Promise<ApiEnvelope<{ invoiceNumber: string }> | undefined>;
}
