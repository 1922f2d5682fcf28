import type { ImagePart } from './cropImage';
import { saveCanvas } from './drawing.web';

export async function cropImage(address: string, part: ImagePart, quality: number): Promise<string> {
  const image = new Image();
  image.src = address;
  await image.decode();
  const canvas = document.createElement('canvas');
  canvas.width = part.width;
  canvas.height = part.height;
  canvas.getContext('2d')!.drawImage(image, -part.originX, -part.originY);
  return saveCanvas(canvas, 'jpeg', quality);
}
