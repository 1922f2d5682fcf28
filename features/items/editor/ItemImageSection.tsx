/*
 * Wraps the picture picker in a collapsible section and connects it to two fields of the form
 * state. The upload flag is held by the parent and only passed through, so the rest of the form
 * can know that a picture is still on its way.
 */
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { ImageAttachmentPicker } from '@/ui/files/ImageAttachmentPicker';
import { AppText } from '@/ui/text/AppText';
import type { FormSectionProps } from './formSection';

interface ItemImageSectionProps extends FormSectionProps {
  /**
   * Comes from the parent together with its setter, so the flag doesn't depend on this section's
   * own state.
   */
  isUploadingImage: boolean;
  setIsUploadingImage: (isUploading: boolean) => void;
}

/** The item's picture in lists, which is sent as soon as it is chosen. */
export function ItemImageSection({
  isExpanded,
  onToggle,
  formState: { uploadedImageUrl },
  updateFormState,
  isUploadingImage,
  setIsUploadingImage,
}: ItemImageSectionProps) {
  // The picker reports two results: uploadedImageUrl takes the address that it shows, while
  // imageUrl takes the media id, not an address.
  const { t } = useTranslation();
  return (
    <CollapsibleSection title={t('uploadItemImage')} icon="image" isExpanded={isExpanded} onToggle={onToggle}>
      <AppText style={{ marginBottom: 16, fontSize: 12 }}>{t('ITEM_IMAGE_DESCRIPTION')}</AppText>
      <ImageAttachmentPicker
        mediaCategory="item-image"
        attachmentTitle={t('uploadItemImage')}
        url={uploadedImageUrl}
        setUrl={(url) => updateFormState({ uploadedImageUrl: url })}
        setMediaId={(id) => updateFormState({ imageUrl: id })}
        isUploading={isUploadingImage}
        setIsUploading={setIsUploadingImage}
      />
    </CollapsibleSection>
  );
}
