import { useState } from 'react';
import type { BarcodeRead } from '@/core/platform/pictures/BarcodeCamera';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BarcodeScannerModal } from './BarcodeScannerModal';
import { useCameraPermission } from './useCameraPermission';

/**
 * `scan` lets the user hold a barcode before the camera, once that is allowed, and hands over what it read;
 * `scannerDialogs` is to be drawn by the caller.
 */
export function useBarcodeScanner() {
  const { t } = useTranslation();
  const [onRead, setOnRead] = useState<(read: BarcodeRead) => void>();
  const { withCamera, permissionDialog } = useCameraPermission({
    message: t('barcodePermissionTitle'),
    action: t('allow'),
    refusal: t('cameraPermissionToast'),
  });
  const scannerDialogs = (
    <>
      {permissionDialog}
      <BarcodeScannerModal
        isModalVisible={onRead !== undefined}
        onModalClose={() => setOnRead(undefined)}
        onBarCodeScanned={onRead}
      />
    </>
  );
  return {
    scan: (handOver: (read: BarcodeRead) => void) => void withCamera(() => setOnRead(() => handOver)),
    scannerDialogs,
  };
}
