import { useEffect, useRef } from 'react';
import { useLatestCallback } from '@/core/useLatestCallback';
import type { BarcodeCameraProps } from './BarcodeCamera';

/** The browser's own reader, where it has one. */
interface BarcodeDetector {
  detect(picture: HTMLVideoElement): Promise<{ format: string; rawValue: string }[]>;
}
type DetectorWindow = typeof globalThis & { BarcodeDetector?: new () => BarcodeDetector };

const READ_EVERY_MS = 300;

export function BarcodeCamera({ onRead, onUnavailable }: BarcodeCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const reportRead = useLatestCallback(onRead);
  const reportUnavailable = useLatestCallback(onUnavailable);

  useEffect(() => {
    let isOver = false;
    let stream: MediaStream | undefined;
    let timer: ReturnType<typeof setTimeout>;
    const stop = () => stream?.getTracks().forEach((track) => track.stop());

    const start = async () => {
      const Detector = (globalThis as DetectorWindow).BarcodeDetector;
      if (!Detector) throw new Error('This browser reads no barcodes');
      const detector = new Detector();
      stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
      if (isOver || !video.current) return stop();
      video.current.srcObject = stream;
      await video.current.play();
      const read = async () => {
        const codes = video.current ? await detector.detect(video.current).catch(() => []) : [];
        if (isOver) return;
        for (const code of codes) reportRead({ type: code.format, data: code.rawValue });
        timer = setTimeout(read, READ_EVERY_MS);
      };
      return read();
    };
    start().catch(() => {
      if (!isOver) reportUnavailable();
    });
    return () => {
      isOver = true;
      clearTimeout(timer);
      stop();
    };
  }, [reportRead, reportUnavailable]);

  return <video ref={video} muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover' }} />;
}
