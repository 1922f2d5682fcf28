import { shrinkImage, type ImageFormat } from '@/core/platform/pictures/shrinkImage';

/** The longest side, in pixels, of the pictures that are sent. */
const LONGEST_SIDE = 1000;

/** The address of the picture to send: the same one, or that of a smaller copy when either side is too long. */
export async function compressImage(
  address: string,
  width: number,
  height: number,
  format: ImageFormat,
  longestSide = LONGEST_SIDE,
): Promise<string> {
  if (width <= longestSide && height <= longestSide) return address;
  return shrinkImage(address, height > width ? { height: longestSide } : { width: longestSide }, format);
}
