import type { ImagePart } from '@/core/platform/pictures/cropImage';

interface Size {
  width: number;
  height: number;
}

interface Box extends Size {
  x: number;
  y: number;
}

/** The least that a card's picture may measure, in pixels. */
const LEAST_PIXELS = 100;

/** The preview in the middle of the window, and the card's frame within it. `aspect` is the card's width to its height. */
export function layOutCardCamera(window: Size, aspect: number): { preview: Size; frame: Box } {
  // On a phone it is as wide as the window; a computer's window is too low for that.
  const previewWidth = Math.min(window.width, (window.height * 3) / 4);
  const preview = { width: previewWidth, height: (previewWidth * 4) / 3 };
  const height = Math.min((0.9 * preview.width) / aspect, 0.7 * preview.height);
  const width = height * aspect;
  return {
    preview,
    frame: { width, height, x: (preview.width - width) / 2, y: (preview.height - height) / 2 },
  };
}

/** What the frame showed of a photo that fills the preview and reaches beyond it on two sides. */
export function cardPart(photo: Size, preview: Size, frame: Box): ImagePart {
  const scale = Math.min(photo.width / preview.width, photo.height / preview.height);
  const hidden = {
    x: (photo.width / scale - preview.width) / 2,
    y: (photo.height / scale - preview.height) / 2,
  };
  const x = Math.max(0, (frame.x + hidden.x) * scale);
  const y = Math.max(0, (frame.y + hidden.y) * scale);
  const width = Math.min(frame.width * scale, photo.width - x);
  const height = Math.min(frame.height * scale, photo.height - y);
  if (width >= LEAST_PIXELS && height >= LEAST_PIXELS) return round(x, y, width, height);
  return middleOf(photo, frame.width / frame.height);
}

/** The largest part of that shape. */
function middleOf(photo: Size, aspect: number): ImagePart {
  const width = Math.min(photo.width, photo.height * aspect);
  const height = width / aspect;
  return round((photo.width - width) / 2, (photo.height - height) / 2, width, height);
}

const round = (x: number, y: number, width: number, height: number): ImagePart => ({
  originX: Math.round(x),
  originY: Math.round(y),
  width: Math.round(width),
  height: Math.round(height),
});
