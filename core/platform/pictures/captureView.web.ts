import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { CaptureOptions } from './captureView';

export async function captureView(ref: RefObject<View | null>, options: CaptureOptions): Promise<string> {
  // The web renderer's views are the page's elements.
  const element = ref.current as unknown as HTMLElement | null;
  if (!element) throw new Error('nothing to capture');
  const { default: html2canvas } = await import('html2canvas');
  const { format, quality = 1, width } = options;
  const scale = width ? width / element.offsetWidth : window.devicePixelRatio;
  const canvas = await html2canvas(element, { useCORS: true, logging: false, scale });
  const content = await new Promise<Blob | null>((resolve) => {
    canvas.toBlob(resolve, format === 'jpg' ? 'image/jpeg' : 'image/png', quality);
  });
  if (!content) throw new Error('no picture');
  return URL.createObjectURL(content);
}
