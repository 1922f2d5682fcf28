import { uploadImage, type ImageCategory } from '@/api/media';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { t } from '@/core/translations/LanguageProvider';
import type { ChosenFile } from '@/ui/pictures/choosePicture';
import { noFile } from '@/ui/pictures/fileNames';
import type { PictureSource } from '@/ui/pictures/usePictureSources';
import { ToastItAlert } from '@/ui/toasts/toasts';

/** The one picture of a form, which the owner holds as a local file or as the address and id of a stored one. */
export interface ImageFieldProps {
  /** The owner's local file, where the owner uploads the picture itself. */
  file?: PickedFile;
  setFile?: (file: PickedFile) => void;
  /** The address of a stored picture. */
  url?: string;
  setUrl?: (url: string) => void;
  setMediaId?: (id: string) => void;
  /** Uploads each picture at once into this category. */
  mediaCategory?: ImageCategory | '';
  isUploading?: boolean;
  setIsUploading?: (isUploading: boolean) => void;
  /** Called by the remove button where the owner uploads the picture itself. */
  handleDelete?: () => void;
  /** Called when a picture from the gallery was accepted, before it goes on. */
  handleSideEffect?: () => void;
}

/** What the picture fields share: storing a chosen picture, and removing one. */
export function useImageField({
  file,
  setFile,
  url,
  setUrl,
  setMediaId,
  mediaCategory = '',
  setIsUploading,
  handleDelete,
  handleSideEffect,
}: ImageFieldProps) {
  const deliver = async (chosen: PickedFile) => {
    if (!mediaCategory) {
      setFile?.(chosen);
      return;
    }
    setIsUploading?.(true);
    const reply = await uploadImage(mediaCategory, chosen.uri, chosen.fileName, chosen.type);
    if (reply?.success && reply.id) {
      setMediaId?.(reply.id);
      setUrl?.(reply.url ?? '');
    } else {
      ToastItAlert(t('cantUpload'));
    }
    setIsUploading?.(false);
  };

  return {
    picture: [file?.uri, url].find((address) => address && address.length > 4),
    deliver,
    onChosen: (chosen: ChosenFile, source: PictureSource) => {
      if (chosen === 'cancelled' && source !== 'file') setFile?.(noFile);
      if (typeof chosen === 'string') return;
      if (source !== 'camera') handleSideEffect?.();
      void deliver(chosen);
    },
    remove: () => {
      if (mediaCategory) {
        setMediaId?.('');
        setUrl?.('');
      } else if (handleDelete) {
        handleDelete();
      } else {
        setFile?.(noFile);
      }
    },
  };
}
