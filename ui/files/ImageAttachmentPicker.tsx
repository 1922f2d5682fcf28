/*
 * Shows one picture in an UploadBox and lets the user replace it from the gallery, a camera or a
 * drawing pad. Pressing the box opens ImageSourceModal, whose handlers start the chosen source.
 * Gallery and system camera pictures come back through usePictureSources to onChosen, while
 * drawings and the app's own camera go straight to deliver. Both functions come from
 * useImageField, which also supplies the picture shown and its removal.
 */
import { useState, type ComponentType } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { DrawingPadModal } from '@/ui/pictures/DrawingPadModal';
import { ImageSourceModal } from '@/ui/pictures/ImageSourceModal';
import { nameImage } from '@/ui/pictures/fileNames';
import { usePictureSources } from '@/ui/pictures/usePictureSources';
import { Loading } from '@/ui/waiting/Loading';
import { UploadBox } from './UploadBox';
import { useImageField, type ImageFieldProps } from './useImageField';

/** A camera of the app's own, in place of the system's. */
export interface OwnCameraProps {
  isVisible: boolean;
  onClose: () => void;
  /** Gets the local address of a JPEG that goes on as it is. */
  onPhotoTaken: (uri: string) => void;
  aspectRatio?: [number, number];
}

/**
 * The aspect ratio goes to usePictureSources and to the own camera, but shapes the box only when
 * OwnCamera is given: [3, 2] then makes it 1.5 times as wide as high. Otherwise UploadBox keeps
 * its default of 24 to 13.
 */
interface ImageAttachmentPickerProps extends ImageFieldProps {
  /** The caption, already translated. */
  attachmentTitle: string;
  /** Width and height to which the user crops the picture. */
  aspectRatio?: [number, number];
  hasDoodleOption?: boolean;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** Gives the box that shape too. */
  OwnCamera?: ComponentType<OwnCameraProps>;
}

/** The one-picture field of a form. */
export const ImageAttachmentPicker = observer(function ImageAttachmentPicker({
  attachmentTitle,
  aspectRatio,
  hasDoodleOption,
  disabled = false,
  containerStyle,
  OwnCamera,
  ...field
}: ImageAttachmentPickerProps) {
  const { t } = useTranslation();
  const [isChoosing, setIsChoosing] = useState(false);
  // The pad is mounted only while this is true and loses its own state on closing, so the strokes
  // are kept out here and handed to the next pad.
  const [isDrawing, setIsDrawing] = useState(false);
  /** Of the last drawing, which can be gone on with. */
  const [strokes, setStrokes] = useState<string[]>([]);
  // Passed on as isVisible: unlike the pad, the own camera stays mounted while it is hidden.
  const [isTaking, setIsTaking] = useState(false);
  // Takes the field props whole. Its isUploading swaps only the box for the spinner; the dialogs
  // below stand outside that choice and stay mounted.
  const { picture, deliver, onChosen, remove } = useImageField(field);
  const { choose, withCamera, permissionDialog } = usePictureSources(onChosen, { aspectRatio });

  return (
    <>
      {field.isUploading ? (
        <Loading style={{ flex: undefined, height: 160 }} />
      ) : (
        <UploadBox
          title={attachmentTitle}
          picture={picture}
          disabled={disabled}
          aspectRatio={OwnCamera && aspectRatio && aspectRatio[0] / aspectRatio[1]}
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
        handleTakePhoto={() => {
          // The own camera is shown from within withCamera, whose permissionDialog must therefore
          // be rendered below. The system camera goes through choose instead.
          if (OwnCamera) void withCamera(() => setIsTaking(true));
          else choose('camera');
        }}
        handleDoodle={() => setIsDrawing(true)}
      />
      {isDrawing ? (
        <DrawingPadModal
          strokes={strokes}
          setStrokes={setStrokes}
          onClose={() => setIsDrawing(false)}
          onSave={(drawing) => void deliver(drawing)}
        />
      ) : null}
      {OwnCamera ? (
        <OwnCamera
          isVisible={isTaking}
          onClose={() => setIsTaking(false)}
          onPhotoTaken={(uri) => void deliver(nameImage(uri, { fileName: 'picture.jpg' }))}
          aspectRatio={aspectRatio}
        />
      ) : null}
      {permissionDialog}
    </>
  );
});
