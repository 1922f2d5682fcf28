import { uploadOnboardingDocuments, type DocumentType } from '@/api/onboarding';
import type { PickedFile } from '@/core/platform/files/fileForm';
import type { TextKey } from '@/core/texts/tables';
import { refusalOf, uploadPaper } from '@/features/onboarding/ownFiles';
import { noFile } from '@/ui/pictures/fileNames';

export interface DocumentsForm {
  /** The card's front, or the page of the birth certificate. */
  firstImageFile: PickedFile;
  /** The card's back. */
  secondImageFile: PickedFile;
  nationalCardSerialNumber: string;
  nationalCardReceiptNumber: string;
}

export const emptyForm: DocumentsForm = {
  firstImageFile: noFile,
  secondImageFile: noFile,
  nationalCardSerialNumber: '',
  nationalCardReceiptNumber: '',
};

const imagesOf = (type: DocumentType, { firstImageFile, secondImageFile }: DocumentsForm) =>
  type === 'NATIONAL_CARD' ? [firstImageFile, secondImageFile] : [firstImageFile];

/** What to tell the applicant as long as something is missing. */
export function whatIsMissing(type: DocumentType, form: DocumentsForm): TextKey | undefined {
  const hasImages = imagesOf(type, form).every(({ uri }) => uri);
  if (type === 'NATIONAL_CARD') {
    if (!hasImages) return 'PLEASE_UPLOAD_BOTH_IMAGES';
    return form.nationalCardSerialNumber.trim() ? undefined : 'ENTER_NATIONAL_CARD_SERIAL_NUMBER';
  }
  if (!hasImages) return 'PLEASE_UPLOAD_IMAGE';
  return form.nationalCardReceiptNumber.trim() ? undefined : 'ENTER_NATIONAL_CARD_RECEIPT_NUMBER';
}

/** Uploads the images, then submits them with the number as it was typed. Gives the reason when that failed. */
export async function submitDocuments(
  requestId: string,
  type: DocumentType,
  form: DocumentsForm,
): Promise<string | undefined> {
  const [first, second = ''] = await Promise.all(imagesOf(type, form).map(uploadPaper));
  const isCard = type === 'NATIONAL_CARD';
  if (!first || (isCard && !second)) return 'UPLOAD_FAILED';
  const reply = isCard
    ? await uploadOnboardingDocuments(requestId, type, first, second, '', '', form.nationalCardSerialNumber)
    : await uploadOnboardingDocuments(requestId, type, '', '', first, form.nationalCardReceiptNumber);
  return reply?.success && reply.data ? undefined : refusalOf(reply);
}
