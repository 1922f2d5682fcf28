import { useTranslation } from '@/core/translations/LanguageProvider';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { ImageAttachmentPicker } from '@/ui/files/ImageAttachmentPicker';
import { storedFileAddress } from '@/ui/files/storedFiles';
import { AppText } from '@/ui/text/AppText';
import type { FormSectionProps } from './formSection';

interface ClientImageSectionProps extends FormSectionProps {
  isUploadingImage: boolean;
  setIsUploadingImage: (isUploading: boolean) => void;
}

/** The person's picture, which is sent as soon as it is chosen. */
export function ClientImageSection({
  isExpanded,
  onToggle,
  formState: { uploadedImageUrl },
  updateFormState,
  isUploadingImage,
  setIsUploadingImage,
}: ClientImageSectionProps) {
  const { t } = useTranslation();
  return (
    <CollapsibleSection title={t('UPLOAD_IMAGE')} icon="image" isExpanded={isExpanded} onToggle={onToggle}>
      <AppText style={{ marginBottom: 16 }}>{t('UPLOAD_PEOPLE_IMAGE_DESCRIPTION')}</AppText>
      <ImageAttachmentPicker
        mediaCategory="customer-avatar"
        attachmentTitle={t('UPLOAD_PEOPLE_IMAGE')}
        url={uploadedImageUrl && storedFileAddress(uploadedImageUrl)}
        setUrl={(url) => updateFormState({ uploadedImageUrl: url })}
        setMediaId={(id) => updateFormState({ avatarUrl: id })}
        isUploading={isUploadingImage}
        setIsUploading={setIsUploadingImage}
      />
    </CollapsibleSection>
  );
}
