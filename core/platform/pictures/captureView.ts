import type { RefObject } from 'react';
import type { View } from 'react-native';

export interface CaptureOptions {
  format: 'png' | 'jpg';
  /** From 0 to 1, for "jpg". */
  quality?: number;
  /** Pixels; the height follows the proportions. The size on the screen without it. */
  width?: number;
  /** What the file's name begins with, where files have names. */
  fileName?: string;
}

/** Draws a view as it stands on the screen into a picture file and gives its local address. */
export async function captureView(ref: RefObject<View | null>, options: CaptureOptions): Promise<string> {
  const view = ref.current;
  if (!view) throw new Error('nothing to capture');
  const { captureRef } = await import('react-native-view-shot');
  const { width, ...rest } = options;
  if (!width) return captureRef(ref, rest);
  const ratio = await new Promise<number>((resolve) => {
    view.measure((_x, _y, viewWidth, viewHeight) => resolve(viewHeight / viewWidth));
  });
  return captureRef(ref, { ...rest, width, height: Math.round(width * ratio) });
}
