import type { ImagePickerOptions } from 'expo-image-picker';

export interface PickedImage {
  /** Its local address. */
  uri: string;
  width: number;
  height: number;
  /** What the platform knows of the file, for addresses that do not tell. */
  fileName?: string;
  type?: string;
}

/** The picker is loaded when it is first needed. */
const loadPicker = () => import('expo-image-picker');

export async function isCameraAllowed(): Promise<boolean> {
  return (await (await loadPicker()).getCameraPermissionsAsync()).granted;
}

export async function askForCamera(): Promise<boolean> {
  return (await (await loadPicker()).requestCameraPermissionsAsync()).granted;
}

export async function askForPhotos(): Promise<boolean> {
  return (await (await loadPicker()).requestMediaLibraryPermissionsAsync()).granted;
}

/**
 * One picture, which the user can crop first, to `aspect` (width and height) when given. Nothing when the user
 * cancelled; raises when the platform failed or gave no picture.
 */
export async function pickImage(
  source: 'camera' | 'gallery',
  aspect?: [number, number],
): Promise<PickedImage | undefined> {
  const { launchCameraAsync, launchImageLibraryAsync } = await loadPicker();
  const options: ImagePickerOptions = { mediaTypes: ['images'], allowsEditing: true, quality: 1, aspect };
  const { canceled, assets } = await (source === 'camera' ? launchCameraAsync : launchImageLibraryAsync)(options);
  if (canceled) return undefined;
  const image = assets[0];
  if (!image?.uri) throw new Error('no picture');
  const { uri, width, height, fileName, mimeType } = image;
  return { uri, width, height, fileName: fileName ?? undefined, type: mimeType };
}
