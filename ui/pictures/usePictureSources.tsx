import { deviceStore } from '@/core/stores/device';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { chooseFile, choosePhoto, takePhoto, type ChosenFile, type PictureRules } from './choosePicture';
import { useCameraPermission } from './useCameraPermission';

export type PictureSource = 'gallery' | 'camera' | 'file';

/**
 * `choose` lets the user take a picture from one of the sources and hands over what came of it; `withCamera` runs a
 * task of the caller's own that needs the camera; `permissionDialog` is to be drawn by the caller.
 */
export function usePictureSources(
  onChosen: (chosen: ChosenFile, source: PictureSource) => void,
  rules?: PictureRules,
  permissionAction?: string,
) {
  const { t } = useTranslation();
  const { withCamera, permissionDialog } = useCameraPermission({
    message: t('cameraPermissionTitle'),
    action: permissionAction ?? t('allow'),
  });
  const hand = (source: PictureSource) => (chosen: ChosenFile) => onChosen(chosen, source);
  const choose = (source: PictureSource) => {
    // The gallery of these devices gives no picture back; their document picker does.
    const isGalleryBroken = deviceStore.deviceInfo.deviceBrand.toLowerCase().includes('huawei');
    if (source === 'camera') void withCamera(() => void takePhoto(rules).then(hand('camera')));
    else if (source === 'file' || isGalleryBroken) void chooseFile(undefined, rules).then(hand('file'));
    else void choosePhoto(rules).then(hand('gallery'));
  };
  return { choose, withCamera, permissionDialog };
}
