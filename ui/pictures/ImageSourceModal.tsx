import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';

interface ImageSourceModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  /** A text key or a plain text. */
  title: string;
  handleSelectPhoto: () => void;
  handleTakePhoto: () => void;
  /** Also offers the drawing pad. */
  hasDoodleOption?: boolean;
  handleDoodle?: () => void;
}

/** Offers the sources of one picture. */
export const ImageSourceModal = whileOpen(function ImageSourceModal({
  setIsModalVisible,
  title,
  handleSelectPhoto,
  handleTakePhoto,
  hasDoodleOption = false,
  handleDoodle,
}: ImageSourceModalProps) {
  const { t } = useTranslation();
  return (
    <ActionSheet
      onClose={() => setIsModalVisible(false)}
      title={t(title)}
      actions={[
        { label: t('GALLERY'), icon: 'image', onPress: handleSelectPhoto },
        { label: t('CAMERA'), icon: 'camera', onPress: handleTakePhoto },
        hasDoodleOption && { label: t('draw'), icon: 'doodle', onPress: () => handleDoodle?.() },
      ]}
    />
  );
});
