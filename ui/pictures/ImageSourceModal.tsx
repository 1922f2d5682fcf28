import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';

interface ImageSourceModalProps {
  isModalVisible: boolean;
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
export const ImageSourceModal = observer(function ImageSourceModal({
  isModalVisible,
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
      isVisible={isModalVisible}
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
