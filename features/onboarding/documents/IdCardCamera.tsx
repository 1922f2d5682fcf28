import { useEffect, useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { deleteFile } from '@/core/platform/files/files';
import { CameraStage, type CameraControls } from '@/core/platform/pictures/CameraStage';
import { cropImage } from '@/core/platform/pictures/cropImage';
import { askForCamera, isCameraAllowed } from '@/core/platform/pictures/pickImage';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CameraPermission } from '@/features/onboarding/CameraPermission';
import { IconButton } from '@/ui/buttons/IconButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import type { OwnCameraProps } from '@/ui/files/ImageAttachmentPicker';
import { useInsets } from '@/ui/look/useInsets';
import { useIsHere } from '@/ui/waiting/useIsHere';
import { cardPart, layOutCardCamera } from './cardFrame';

const QUALITY = 0.8;

/** A camera with a frame of a card's shape, which gives what the frame shows. */
export function IdCardCamera({ isVisible, onClose, ...props }: OwnCameraProps) {
  const { t } = useTranslation();
  return isVisible ? (
    <ModalWindow animationType="fade" label={t('CAMERA')} onClose={onClose}>
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'black' }}>
        <AllowedCamera onClose={onClose} {...props} />
      </View>
    </ModalWindow>
  ) : null;
}

type OpenCameraProps = Omit<OwnCameraProps, 'isVisible'>;

function AllowedCamera(props: OpenCameraProps) {
  const { t } = useTranslation();
  const [isAllowed, setIsAllowed] = useState<boolean>();
  useEffect(() => {
    isCameraAllowed().then(setIsAllowed, () => setIsAllowed(false));
  }, []);
  const ask = async () => setIsAllowed(await askForCamera().catch(() => false));
  if (isAllowed === undefined) return null;
  // Browsers report a missing camera only when it starts.
  if (isAllowed) return <FramedCamera {...props} onUnavailable={() => setIsAllowed(false)} />;
  return (
    <CameraPermission text={t('cameraPermissionTitle')} onAllow={() => void ask()}>
      <SecondaryButton
        title={t('cancel')}
        onPress={props.onClose}
        style={{ borderColor: 'white', backgroundColor: 'transparent' }}
        titleStyle={{ color: 'white' }}
      />
    </CameraPermission>
  );
}

const FramedCamera = observer(function FramedCamera({
  onClose,
  onPhotoTaken,
  aspectRatio: [width, height] = [8.5, 5.5],
  onUnavailable,
}: OpenCameraProps & { onUnavailable: () => void }) {
  const { t } = useTranslation();
  const insets = useInsets();
  const { preview, frame } = layOutCardCamera(useWindowDimensions(), width / height);
  const camera = useRef<CameraControls>(null);
  const [isReady, setIsReady] = useState(false);
  const [isTaking, setIsTaking] = useState(false);
  const isHere = useIsHere();

  const take = async () => {
    setIsTaking(true);
    try {
      const photo = await camera.current!.takePicture();
      const card = await cropImage(photo.uri, cardPart(photo, preview, frame), QUALITY);
      deleteFile(photo.uri);
      if (isHere()) {
        onPhotoTaken(card);
        onClose();
      } else deleteFile(card);
    } catch {
      // The camera stays open for another try.
    }
    setIsTaking(false);
  };

  return (
    <>
      <View style={preview}>
        <CameraStage
          ref={camera}
          facing="back"
          ratio="4:3"
          onReady={() => setIsReady(true)}
          onUnavailable={onUnavailable}
        />
        <CardFrame {...frame} />
      </View>
      <View style={{ position: 'absolute', top: insets.top + 16, start: 16 }}>
        <IconButton icon="close-circle" size={32} color="white" label={t('CLOSE')} onPress={onClose} />
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('TAKE_PICTURE')}
        disabled={!isReady || isTaking}
        onPress={() => void take()}
        style={({ pressed }) => ({
          position: 'absolute',
          bottom: insets.bottom + 32,
          width: 72,
          height: 72,
          borderRadius: 36,
          borderWidth: 4,
          borderColor: 'rgba(0,0,0,0.4)',
          backgroundColor: 'white',
          opacity: pressed || !isReady || isTaking ? 0.5 : 1,
        })}
      />
    </>
  );
});

const SHADE = 'rgba(0,0,0,0.5)';

/** In the corners of the frame. */
const marks: ViewStyle[] = [
  { top: -6, start: -6, borderTopWidth: 6, borderStartWidth: 6 },
  { top: -6, end: -6, borderTopWidth: 6, borderEndWidth: 6 },
  { bottom: -6, start: -6, borderBottomWidth: 6, borderStartWidth: 6 },
  { bottom: -6, end: -6, borderBottomWidth: 6, borderEndWidth: 6 },
];

/** The frame over the camera's picture, and the shade around it. */
function CardFrame({ x, y, width, height }: ReturnType<typeof layOutCardCamera>['frame']) {
  const side: ViewStyle = { width: x, backgroundColor: SHADE };
  return (
    <View aria-hidden style={{ position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, pointerEvents: 'none' }}>
      <View style={{ height: y, backgroundColor: SHADE }} />
      <View style={{ height, flexDirection: 'row' }}>
        <View style={side} />
        <View style={{ width, borderWidth: 3, borderColor: 'white' }}>
          {marks.map((mark) => (
            <View
              key={Object.keys(mark).join()}
              style={[{ position: 'absolute', width: 28, height: 28, borderColor: 'white' }, mark]}
            />
          ))}
        </View>
        <View style={side} />
      </View>
      <View style={{ flex: 1, backgroundColor: SHADE }} />
    </View>
  );
}
