import type { BarcodeCameraProps } from './BarcodeCamera';
import { useCameraStream } from './cameraStream.web';

/** The browser's own reader, where it has one. */
interface BarcodeDetector {
  detect(picture: HTMLVideoElement): Promise<{ format: string; rawValue: string }[]>;
}
const { BarcodeDetector: Detector } = globalThis as typeof globalThis & {
  BarcodeDetector?: new () => BarcodeDetector;
};

const READ_EVERY_MS = 300;

export function BarcodeCamera({ onRead, onUnavailable }: BarcodeCameraProps) {
  const video = useCameraStream({
    open: async () => {
      if (!Detector) throw new Error('This browser reads no barcodes');
      return navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
    },
    onStart: (picture) => {
      const detector = new Detector!();
      let isOver = false;
      let timer: ReturnType<typeof setTimeout>;
      const read = async () => {
        const codes = await detector.detect(picture).catch(() => []);
        if (isOver) return;
        for (const code of codes) onRead({ type: code.format, data: code.rawValue });
        timer = setTimeout(() => void read(), READ_EVERY_MS);
      };
      void read();
      return () => {
        isOver = true;
        clearTimeout(timer);
      };
    },
    onUnavailable,
  });
  return <video ref={video} muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover' }} />;
}
