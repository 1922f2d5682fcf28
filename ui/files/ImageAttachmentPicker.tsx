import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { DrawingPadModal } from '@/ui/pictures/DrawingPadModal';
import { ImageSourceModal } from '@/ui/pictures/ImageSourceModal';
import { usePictureSources } from '@/ui/pictures/usePictureSources';
import { Loading } from '@/ui/waiting/Loading';
import { UploadBox } from './UploadBox';
import { useImageField, type ImageFieldProps } from './useImageField';

interface ImageAttachmentPickerProps extends ImageFieldProps {
  /** The caption, already translated. */
  attachmentTitle: string;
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
  aspectRatio,
  hasDoodleOption,
  disabled = false,
  containerStyle,
  ...field
}: ImageAttachmentPickerProps) {
  const { t } = useTranslation();
  const [isChoosing, setIsChoosing] = useState(false);
  const [isDrawing, setIsDrawing] = useState(false);
  const { picture, deliver, onChosen, remove } = useImageField(field);
  const { choose, permissionDialog } = usePictureSources(onChosen, { aspectRatio });

  return (
    <>
      {field.isUploading ? (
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
