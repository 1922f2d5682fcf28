import { useState } from 'react';
import { askForCamera, isCameraAllowed } from '@/core/platform/pictures/pickImage';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PermissionModal } from '@/ui/dialogs/PermissionModal';
import { ToastItAlert } from '@/ui/toasts/toasts';

interface PermissionTexts {
  /** Why the camera is needed. */
  message: string;
  action: string;
  /** Told when the user refuses; the message without it. */
  refusal?: string;
}

/**
 * `withCamera` runs a task that needs the camera, at once when it is allowed, else after the user has been asked;
 * `permissionDialog` is to be drawn by the caller.
 */
export function useCameraPermission({ message, action, refusal = message }: PermissionTexts) {
  const { t } = useTranslation();
  const [waiting, setWaiting] = useState<() => void>();

  const withCamera = async (task: () => void) => {
    if (await isCameraAllowed().catch(() => false)) task();
    else setWaiting(() => task);
  };
  const ask = async () => {
    setWaiting(undefined);
    if (await askForCamera().catch(() => false)) waiting?.();
    else ToastItAlert(refusal);
  };

  const permissionDialog = (
    <PermissionModal
      isModalVisible={Boolean(waiting)}
      onModalClose={() => setWaiting(undefined)}
      modalMessage={message}
      actionButtonText={action}
      handleConfirm={() => void ask()}
      cancelButtonText={t('cancel')}
    />
  );
  return { withCamera, permissionDialog };
}
