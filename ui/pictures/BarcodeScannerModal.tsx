import { useRef, useState } from 'react';
import { View } from 'react-native';
import { BarcodeCamera, type BarcodeRead } from '@/core/platform/pictures/BarcodeCamera';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { ToastIt } from '@/ui/toasts/toasts';

interface BarcodeScannerModalProps {
  onModalClose: () => void;
  onBarCodeScanned?: (read: BarcodeRead) => void;
  /** Gets the read when there is no `onBarCodeScanned`. */
  setBarcode?: (read: BarcodeRead) => void;
}

/** Hands back the first barcode that the camera reads. The caller has the camera's permission already. */
export const BarcodeScannerModal = whileOpen(function BarcodeScannerModal({
  onModalClose,
  onBarCodeScanned,
  setBarcode,
}: BarcodeScannerModalProps) {
  const [isUnavailable, setIsUnavailable] = useState(false);
  // The camera goes on reading until the window has closed, but only the first code counts.
  const hasDelivered = useRef(false);

  const deliver = ({ type, data }: BarcodeRead) => {
    if (!type || !data || hasDelivered.current) return;
    hasDelivered.current = true;
    (onBarCodeScanned ?? setBarcode)?.({ type, data });
    ToastIt(t('barcodeSuccess'));
    onModalClose();
  };

  return (
    <ModalWindow animationType="slide" label={t('barcodeScanner')} onClose={onModalClose}>
      <View style={{ flex: 1, justifyContent: 'center', backgroundColor: Palette.neutralBlack }}>
        {isUnavailable ? (
          <AppText style={{ padding: 32, fontSize: 16, lineHeight: 28, color: 'white', textAlign: 'center' }}>
            {t('barcodeUnsupported')}
          </AppText>
        ) : (
          <BarcodeCamera onRead={deliver} onUnavailable={() => setIsUnavailable(true)} />
        )}
        <View style={{ position: 'absolute', top: 40, start: 16 }}>
          <IconButton icon="close" size={16} color="white" label={t('CLOSE')} onPress={onModalClose} />
        </View>
      </View>
    </ModalWindow>
  );
});
