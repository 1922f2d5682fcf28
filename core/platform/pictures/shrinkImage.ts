/** One side of the wanted size; the other follows the proportions. */
export type ImageSide = { width: number } | { height: number };

/** A PNG keeps what is transparent, and sharp lines. */
export type ImageFormat = 'jpeg' | 'png';

/** Writes a resized copy and gives its local address. */
export async function shrinkImage(address: string, side: ImageSide, format: ImageFormat): Promise<string> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const image = await ImageManipulator.manipulate(address).resize(side).renderAsync();
  return (await image.saveAsync({ format: format === 'png' ? SaveFormat.PNG : SaveFormat.JPEG, compress: 1 })).uri;
}
