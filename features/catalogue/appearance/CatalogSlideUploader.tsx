import { LayoutAnimation, View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PictureSourceTiles } from '@/ui/pictures/PictureSourceTiles';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';

const MOST_SLIDES = 5;
const LONGEST_SIDE = 2500;

interface CatalogSlideUploaderProps {
  /** The slides that the catalogue has. */
  currentAttachments: readonly string[];
  handleUploadSlide: (uri: string, name: string, type: string) => void;
}

/** Takes the picture of a new slide. */
export function CatalogSlideUploader({ currentAttachments, handleUploadSlide }: CatalogSlideUploaderProps) {
  const { t } = useTranslation();
  const canChoose = () => {
    const hasRoom = currentAttachments.length < MOST_SLIDES;
    if (!hasRoom) ToastItAlert(t('MAX_ATTACHMENT_COUNT_REACHED'));
    return hasRoom;
  };
  return (
    <View style={{ gap: 16 }}>
      <AppText style={{ fontSize: 12 }}>{`* ${t('IMAGE_DIMENSIONS_INSTRUCTIONS')}`}</AppText>
      <PictureSourceTiles
        sources={['camera', 'gallery', 'file']}
        size={80}
        fileIcon="connected-deposits"
        permissionAction={t('continue')}
        rules={{ longestSide: LONGEST_SIDE }}
        canChoose={canChoose}
        onChosen={(chosen) => {
          if (typeof chosen === 'string') return;
          LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
          handleUploadSlide(chosen.uri, chosen.fileName, chosen.type);
        }}
      />
    </View>
  );
}
