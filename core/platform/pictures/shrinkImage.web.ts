import { saveCanvas } from './drawing.web';
import type { ImageFormat, ImageSide } from './shrinkImage';

export async function shrinkImage(address: string, side: ImageSide, format: ImageFormat): Promise<string> {
  const image = new Image();
  image.src = address;
  await image.decode();
  const scale = 'width' in side ? side.width / image.naturalWidth : side.height / image.naturalHeight;
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(image.naturalWidth * scale);
  canvas.height = Math.round(image.naturalHeight * scale);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('no canvas');
  if (format === 'jpeg') {
    // It has no transparency: without a ground, what is clear would be black.
    context.fillStyle = '#ffffff';
    context.fillRect(0, 0, canvas.width, canvas.height);
  }
  context.imageSmoothingQuality = 'high';
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  return saveCanvas(canvas, format, 1);
}
