import { CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';

export interface BarcodeRead {
  /** The code's kind, as the scanner calls it. */
  type: string;
  data: string;
}

export interface BarcodeCameraProps {
  /** Called for every read, several times a second while a code is in view. */
  onRead: (read: BarcodeRead) => void;
  /** There is no camera to be had, or nothing that reads barcodes. */
  onUnavailable: () => void;
}

/** The camera's picture, filling its place, in which barcodes of every kind are read. */
export function BarcodeCamera({ onRead, onUnavailable }: BarcodeCameraProps) {
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      facing="back"
      // Without the list it looks for none.
      barcodeScannerSettings={{
        barcodeTypes: [
          'aztec',
          'codabar',
          'code128',
          'code39',
          'code93',
          'datamatrix',
          'ean13',
          'ean8',
          'itf14',
          'pdf417',
          'qr',
          'upc_a',
          'upc_e',
        ],
      }}
      onBarcodeScanned={({ type, data }) => onRead({ type, data })}
      onMountError={onUnavailable}
    />
  );
}
