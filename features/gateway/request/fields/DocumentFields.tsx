/*
 * Draws one upload field for each paper in the slot list of a person or a company. The uploaded
 * state lives with the caller: it comes in by slot name, and each field sends its changes back
 * under the same name. The flags of a slot decide which picker appears and what it offers.
 */
import { openAddress } from '@/core/platform/openAddress';
import { settings } from '@/core/settings';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ImageAttachmentPicker } from '@/ui/files/ImageAttachmentPicker';
import { PdfAttachmentPicker } from '@/ui/files/PdfAttachmentPicker';
import { documentSlots, noDocument, type Documents, type DocumentSlot, type StoredDocument } from './documentSlots';

interface DocumentListProps {
  documents: Documents;
  /**
   * The change holds only the fields that differ, so the caller has to merge it into what it keeps
   * under that name.
   */
  onChange: (name: string, change: Partial<StoredDocument>) => void;
}

/** The papers of a person. */
export const IndividualDocuments = (list: DocumentListProps) => fieldsOf(documentSlots.INDIVIDUAL, list);

/** The papers of a company. */
export const BusinessDocuments = (list: DocumentListProps) => fieldsOf(documentSlots.BUSINESS, list);

/**
 * A plain function without hooks, so both exports can call it directly; the hook sits in the
 * component drawn for each slot. A slot with no entry yet shows as an empty document.
 */
const fieldsOf = (slots: readonly DocumentSlot[], { documents, onChange }: DocumentListProps) =>
  slots.map((slot) => (
    <DocumentField
      key={slot.name}
      slot={slot}
      document={documents[slot.name] ?? noDocument}
      onChange={(change) => onChange(slot.name, change)}
    />
  ));

interface DocumentFieldProps {
  slot: DocumentSlot;
  document: StoredDocument;
  onChange: (change: Partial<StoredDocument>) => void;
}

/** One paper, which is uploaded as soon as it is chosen. */
function DocumentField({ slot, document: { url, isUploading }, onChange }: DocumentFieldProps) {
  const { t } = useTranslation();
  const field = {
    attachmentTitle: t(slot.title),
    mediaCategory: 'ipg-contract',
    // The id, the address and the progress arrive through separate setters, each reporting its own
    // field alone.
    setMediaId: (mediaId: string) => onChange({ mediaId }),
    setUrl: (address: string) => onChange({ url: address }),
    isUploading,
    setIsUploading: (isOnItsWay: boolean) => onChange({ isUploading: isOnItsWay }),
  } as const;
  if (slot.isPdf) {
    // The PDF picker takes a file instead of an address, so one is made up from the slot, such as
    // statutes.pdf for the statutes. Without an address there is no file.
    const file = url ? { uri: url, fileName: `${slot.name}.pdf`, type: 'application/pdf' } : undefined;
    return <PdfAttachmentPicker {...field} file={file} />;
  }
  return (
    <>
      <ImageAttachmentPicker
        {...field}
        url={url}
        // Android needs whole numbers.
        aspectRatio={slot.isCard ? [17, 11] : undefined}
        hasDoodleOption={slot.isDrawn}
      />
      {slot.hasForm ? (
        <SecondaryButton
          title={t('DOWNLOAD_ESTESHAD_FORM')}
          onPress={() => void openAddress(`${settings.staticFilesUrl}/docs/esteshhad.pdf`)}
        />
      ) : null}
    </>
  );
}
