import type { IpgRequestType } from '@/api/gatewayRequests';
import type { TextKey } from '@/core/texts/tables';

/** One of the papers that come with an application. */
export interface DocumentSlot {
  /** Of the key under which its media id is sent. */
  name: string;
  title: TextKey;
  isOptional?: boolean;
  /** A national card, which is cropped to its shape. */
  isCard?: boolean;
  /** A PDF, not a picture. */
  isPdf?: boolean;
  /** Can be drawn with a finger. */
  isDrawn?: boolean;
  /** A form that the user prints, fills in and photographs can stand in for it. */
  hasForm?: boolean;
}

/** In the order of the screen. */
export const documentSlots: Record<IpgRequestType, readonly DocumentSlot[]> = {
  INDIVIDUAL: [
    { name: 'birthCertificate', title: 'BIRTH_CERTIFICATE' },
    { name: 'nationalCard', title: 'NATIONAL_CARD', isCard: true },
    { name: 'nationalCardBack', title: 'NATIONAL_CARD_BACK', isCard: true },
    { name: 'property', title: 'PROPERTY' },
    { name: 'workPermit', title: 'WORK_PERMIT_OR_ESTESHHAD', hasForm: true },
    { name: 'enamad', title: 'ENAMAD' },
    { name: 'signature', title: 'SIGNATURE', isDrawn: true },
  ],
  BUSINESS: [
    { name: 'firstBirthCertificate', title: 'FIRST_BIRTH_CERTIFICATE' },
    { name: 'firstNationalCard', title: 'FIRST_NATIONAL_CARD', isCard: true },
    { name: 'firstNationalCardBack', title: 'FIRST_NATIONAL_CARD_BACK', isCard: true },
    { name: 'firstSignature', title: 'FIRST_SIGNATURE' },
    { name: 'secondBirthCertificate', title: 'SECOND_BIRTH_CERTIFICATE', isOptional: true },
    { name: 'secondNationalCard', title: 'SECOND_NATIONAL_CARD', isOptional: true, isCard: true },
    { name: 'secondNationalCardBack', title: 'SECOND_NATIONAL_CARD_BACK', isOptional: true, isCard: true },
    { name: 'secondSignature', title: 'SECOND_SIGNATURE', isOptional: true },
    { name: 'property', title: 'PROPERTY' },
    { name: 'officialPaper', title: 'OFFICIAL_PAPER' },
    { name: 'statutes', title: 'STATUTES', isPdf: true },
    { name: 'workPermit', title: 'WORK_PERMIT' },
    { name: 'enamad', title: 'ENAMAD' },
    { name: 'seal', title: 'SEAL' },
  ],
};

/** An uploaded paper. */
export interface StoredDocument {
  mediaId: string;
  url: string;
  isUploading: boolean;
}

/** What has been uploaded, by the names of the slots. */
export type Documents = Partial<Record<string, StoredDocument>>;

export const noDocument: StoredDocument = { mediaId: '', url: '', isUploading: false };

/** Whether all that is needed is there, and nothing is still on its way. */
export const areDocumentsReady = (slots: readonly DocumentSlot[], documents: Documents): boolean =>
  slots.every(({ name, isOptional }) => {
    const { mediaId, isUploading } = documents[name] ?? noDocument;
    return !isUploading && (isOptional || mediaId);
  });

/** As an application names them. One that wasn't uploaded goes as an empty text. */
export const documentIds = (slots: readonly DocumentSlot[], documents: Documents): Record<string, string> =>
  Object.fromEntries(slots.map(({ name }) => [`${name}ImageMediaId`, documents[name]?.mediaId ?? '']));
