import { useRef, type ComponentProps } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { captureView } from '@/core/platform/pictures/captureView';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { Heading } from '@/ui/text/Heading';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { DrawingArea } from './DrawingArea';
import { nameImage } from './fileNames';

interface DrawingPadModalProps extends Pick<ComponentProps<typeof DrawingArea>, 'strokes' | 'setStrokes'> {
  onClose: () => void;
  /** Receives the drawing as a picture. */
  onSave: (picture: PickedFile) => void;
}

/** Lets the user draw a signature. */
export const DrawingPadModal = observer(function DrawingPadModal({
  strokes,
  setStrokes,
  onClose,
  onSave,
}: DrawingPadModalProps) {
  const { t } = useTranslation();
  const canvas = useRef<View>(null);

  const saveScreenshot = async () => {
    try {
      const address = await captureView(canvas, { format: 'jpg', quality: 0.9, fileName: 'signature' });
      if (address.length <= 4) throw new Error('no picture');
      onSave(nameImage(address, { fileName: 'signature.jpg' }));
      onClose();
    } catch {
      ToastItAlert(t('signatureError'));
    }
  };

  const title = t('sketchSignature');
  return (
    <BottomSheetModal
      onModalClose={onClose}
      hasCloseBtn
      hasOwnScroll
      modalHeight={300}
      label={title}
      style={{ padding: 16 }}
    >
      <Heading style={{ marginEnd: 40, marginBottom: 16 }}>{title}</Heading>
      <DrawingArea strokes={strokes} setStrokes={setStrokes} canvas={canvas} />
      <View style={{ marginVertical: 16, gap: 4 }}>
        <PrimaryButton title={t('save')} deactive={strokes.length === 0} onPress={() => void saveScreenshot()} />
        <TextButton title={t('clearDrawing')} onPress={() => setStrokes([])} />
      </View>
    </BottomSheetModal>
  );
});
