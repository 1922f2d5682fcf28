/*
 * Lets the user pick one PDF and either hands it to the form as a local file or uploads it at
 * once, depending on mediaCategory. A press runs choose, which checks the pick and calls deliver;
 * FileBox shows the name of the resulting file. A spinner replaces the box while the owner's
 * isUploading is true.
 */
import { observer } from 'mobx-react-lite';
import type { StyleProp, ViewStyle } from 'react-native';
import { uploadImage } from '@/api/media';
import type { PickedDocument } from '@/core/platform/files/pickDocument';
import { errorName, logCrashLine } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { noFile } from '@/ui/pictures/fileNames';
import { pickFile } from '@/ui/pictures/pickFile';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { FileBox } from './FileBox';
import type { ImageFieldProps } from './useImageField';

const PDF = 'application/pdf';

interface PdfAttachmentPickerProps extends Omit<ImageFieldProps, 'url'> {
  /** The caption, already translated. */
  attachmentTitle?: string;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The field for one PDF file. If an upload fails, the earlier file stays. */
export const PdfAttachmentPicker = observer(function PdfAttachmentPicker({
  file,
  setFile,
  mediaCategory,
  setMediaId,
  setUrl,
  isUploading,
  setIsUploading,
  handleSideEffect,
  handleDelete,
  attachmentTitle,
  disabled,
  containerStyle,
}: PdfAttachmentPickerProps) {
  const { t } = useTranslation();

  // Sets the new values only after a successful reply with an id, so a refused upload leaves the
  // earlier ones alone. Exceptions are left to choose.
  const deliver = async ({ uri, fileName }: PickedDocument) => {
    // Without a category nothing is sent: the owner gets the local address.
    if (!mediaCategory) {
      setFile?.({ uri, fileName, type: PDF });
      return;
    }
    setIsUploading?.(true);
    const reply = await uploadImage(mediaCategory, uri, fileName, PDF);
    if (reply?.success && reply.id) {
      const { id, url = '' } = reply;
      setMediaId?.(id);
      setUrl?.(url);
      setFile?.({ uri: url, fileName, type: PDF });
    } else ToastItAlert(t('cantUpload'));
  };
  const choose = async () => {
    try {
      const picked = await pickFile(PDF);
      // Cancelling ends here, before the side effect and without touching the uploading flag.
      if (!picked) return;
      // Browsers and some file managers let the user choose any other kind all the same.
      if (picked.type !== PDF || picked.uri.length <= 4) ToastItAlert(t('cantUpload'));
      else {
        handleSideEffect?.();
        await deliver(picked);
      }
    } catch (error) {
      logCrashLine(`Error uploading PDF: ${errorName(error)}`);
      ToastItAlert(t('cantUpload'));
    }
    // Reached after success, refusal and exception alike, so deliver need not clear the flag
    // itself.
    setIsUploading?.(false);
  };
  // Used only when the owner gives no handleDelete, which replaces it entirely. The id and address
  // are cleared only where an upload would have set them.
  const remove = () => {
    if (mediaCategory) {
      setMediaId?.('');
      setUrl?.('');
    }
    setFile?.(noFile);
  };

  if (isUploading) return <Loading style={{ flex: undefined, height: 160 }} />;
  return (
    <FileBox
      icon="pdf"
      title={attachmentTitle ?? t('uploadPDF')}
      hint={t('PDF_UPLOAD_LIMITATION_DESC')}
      fileName={file?.uri && file.fileName}
      onPress={() => void choose()}
      onRemove={handleDelete ?? remove}
      disabled={disabled}
      style={containerStyle}
    />
  );
});
