import { Image } from 'react-native';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { askForPhotos, pickImage, type PickedImage } from '@/core/platform/pictures/pickImage';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { compressImage } from './compressImage';
import { extensionOf, fileNameFromUri, nameImage } from './fileNames';
import { pickFile } from './pickFile';

export interface PictureRules {
  /** Width and height to which the user crops the picture. */
  aspectRatio?: [number, number];
  /** In pixels; longer pictures are sent smaller. */
  longestSide?: number;
}

/** The chosen file, ready to be sent. "failed" means that the user has been told why. */
export type ChosenFile = PickedFile | 'cancelled' | 'failed';

export const PICTURE_TYPES = ['jpg', 'jpeg', 'png'];

/** Takes a picture with the camera, which must be allowed already (see `useCameraPermission`). */
export async function takePhoto(rules: PictureRules = {}): Promise<ChosenFile> {
  try {
    const image = await pickImage('camera', rules.aspectRatio);
    return image ? await prepare(image, rules) : 'cancelled';
  } catch {
    return 'failed';
  }
}

/** Lets the user choose from the gallery. */
export async function choosePhoto(rules: PictureRules = {}): Promise<ChosenFile> {
  try {
    if (!(await askForPhotos())) {
      ToastItAlert('We need your permission to access your photos');
      return 'failed';
    }
    const image = await pickImage('gallery', rules.aspectRatio);
    if (!image) return 'cancelled';
    // Browsers let the user pick any file. If they can't draw it, it has no size, and reading that fails too.
    const size = image.width > 0 ? undefined : await sizeOf(image.uri);
    return await prepare({ ...image, ...size }, rules);
  } catch {
    return refuse();
  }
}

/** Lets the user choose a file of one of the given extensions; only pictures without them. */
export async function chooseFile(allowedTypes?: readonly string[], rules: PictureRules = {}): Promise<ChosenFile> {
  try {
    const file = await pickFile();
    if (!file) return 'cancelled';
    const { uri, fileName, type } = file;
    // A browser's address has no extension, the file's name does.
    const extension = extensionOf(fileNameFromUri(uri)) || extensionOf(fileName);
    const isAllowed = (allowedTypes ?? PICTURE_TYPES).some((allowed) => allowed.toLowerCase() === extension);
    if (!type || uri.length <= 4 || !isAllowed) return refuse();
    if (type.includes('image')) return await prepare({ ...file, type, ...(await sizeOf(uri)) }, rules);
    return allowedTypes ? { uri, fileName: fileName || fileNameFromUri(uri), type } : refuse();
  } catch {
    return refuse();
  }
}

function refuse(): 'failed' {
  ToastItAlert(t('cantUpload'));
  return 'failed';
}

const sizeOf = (address: string) =>
  new Promise<{ width: number; height: number }>((resolve, reject) => {
    Image.getSize(address, (width, height) => resolve({ width, height }), reject);
  });

async function prepare({ uri, width, height, ...known }: PickedImage, rules: PictureRules): Promise<PickedFile> {
  const name = known.fileName || fileNameFromUri(uri);
  // A logo, a seal or a signature may be transparent.
  const isPng = known.type === 'image/png' || extensionOf(name) === 'png';
  const address = await compressImage(uri, width, height, isPng ? 'png' : 'jpeg', rules.longestSide);
  if (address === uri) return nameImage(uri, known);
  const title = known.fileName?.replace(/\.\w+$/, '') || 'picture';
  return nameImage(address, { fileName: `${title}.${isPng ? 'png' : 'jpg'}` });
}
