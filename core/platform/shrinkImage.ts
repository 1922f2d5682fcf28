/** One side of the wanted size; the other follows the proportions. */
export type ImageSide = { width: number } | { height: number };

/** Writes a resized copy as a JPEG file and gives its local address. */
export async function shrinkImage(address: string, side: ImageSide): Promise<string> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const image = await ImageManipulator.manipulate(address).resize(side).renderAsync();
  return (await image.saveAsync({ format: SaveFormat.JPEG, compress: 1 })).uri;
}
