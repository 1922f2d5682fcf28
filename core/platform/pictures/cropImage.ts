/** A part of a picture, in its pixels. */
export interface ImagePart {
  originX: number;
  originY: number;
  width: number;
  height: number;
}

/** Writes a copy of that part alone, as a JPEG of a quality from 0 to 1, and gives its local address. */
export async function cropImage(address: string, part: ImagePart, quality: number): Promise<string> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const image = await ImageManipulator.manipulate(address).crop(part).renderAsync();
  return (await image.saveAsync({ format: SaveFormat.JPEG, compress: quality })).uri;
}
