import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { uploadImage, type ImageCategory } from '@/api/media';
import type { PickedFile } from '@/core/platform/fileForm';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { DrawingPadModal } from '@/ui/pictures/DrawingPadModal';
import { noFile } from '@/ui/pictures/fileNames';
import { ImageSourceModal } from '@/ui/pictures/ImageSourceModal';
import { usePictureSources } from '@/ui/pictures/usePictureSources';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { UploadBox } from './UploadBox';

interface ImageAttachmentPickerProps {
  /** The caption, already translated. */
  attachmentTitle: string;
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
  /** Width and height to which the user crops the picture. */
  aspectRatio?: [number, number];
  hasDoodleOption?: boolean;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  hasCamera?: boolean;
  shouldEdit?: boolean;
}

/** The one-picture field of a form. */
export const ImageAttachmentPicker = observer(function ImageAttachmentPicker({
  attachmentTitle,
  file,
  setFile,
  url,
  setUrl,
  setMediaId,
  mediaCategory = '',
  isUploading = false,
  setIsUploading,
  handleDelete,
  handleSideEffect,
  aspectRatio,
  hasDoodleOption,
  disabled = false,
  containerStyle,
}: ImageAttachmentPickerProps) {
  const { t } = useTranslation();
  const [isChoosing, setIsChoosing] = useState(false);
  const [isDrawing, setIsDrawing] = useState(false);
  const picture = [file?.uri, url].find((address) => address && address.length > 4);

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

  const { choose, permissionDialog } = usePictureSources(
    (chosen, source) => {
      if (chosen === 'cancelled' && source !== 'file') setFile?.(noFile);
      if (typeof chosen === 'string') return;
      if (source !== 'camera') handleSideEffect?.();
      void deliver(chosen);
    },
    { aspectRatio },
  );

  const remove = () => {
    if (mediaCategory) {
      setMediaId?.('');
      setUrl?.('');
    } else if (handleDelete) {
      handleDelete();
    } else {
      setFile?.(noFile);
    }
  };

  return (
    <>
      {isUploading ? (
        <Loading style={{ flex: undefined, height: 160 }} />
      ) : (
        <UploadBox
          title={attachmentTitle}
          picture={picture}
          disabled={disabled}
          onPress={() => setIsChoosing(true)}
          style={containerStyle}
        >
          {picture && !disabled ? (
            <View style={{ position: 'absolute', top: 4, end: 4 }}>
              <IconButton icon="close-circle-red" label={t('removePicture')} onPress={remove} />
            </View>
          ) : null}
        </UploadBox>
      )}
      <ImageSourceModal
        isModalVisible={isChoosing}
        setIsModalVisible={setIsChoosing}
        title={attachmentTitle}
        hasDoodleOption={hasDoodleOption}
        handleSelectPhoto={() => choose('gallery')}
        handleTakePhoto={() => choose('camera')}
        handleDoodle={() => setIsDrawing(true)}
      />
      {hasDoodleOption ? (
        <DrawingPadModal
          isModalVisible={isDrawing}
          onModalClose={() => setIsDrawing(false)}
          onSave={(drawing) => void deliver(drawing)}
        />
      ) : null}
      {permissionDialog}
    </>
  );
});
