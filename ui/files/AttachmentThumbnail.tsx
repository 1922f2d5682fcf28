/*
 * Draws a pill-shaped button for one attachment: a small preview beside the translated word and a
 * number. The address alone decides the preview: isImageUrl either passes it on to FilePreview or
 * leaves the picture out, and then the document sign is drawn. The label adds one to the index, so
 * index 0 reads as 1. Opening the attachment is left to onPress.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { isImageUrl } from '@/ui/pictures/fileNames';
import { AppText } from '@/ui/text/AppText';
import { FilePreview } from './FilePreview';

interface AttachmentThumbnailProps {
  url: string;
  /** Counted from 0. */
  index: number;
  onPress: () => void;
  testID?: string;
  /**
   * Comes last in the style list, so it overrides the chip's own values and even the pressed
   * opacity.
   */
  style?: StyleProp<ViewStyle>;
}

/** The chip of one stored attachment on a detail screen. */
export const AttachmentThumbnail = observer(function AttachmentThumbnail({
  url,
  index,
  onPress,
  testID,
  style,
}: AttachmentThumbnailProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  return (
    <Pressable
      accessibilityRole="button"
      testID={testID}
      onPress={onPress}
      style={({ pressed }) => [
        {
          flexDirection: 'row',
          alignItems: 'center',
          gap: 8,
          minHeight: 44,
          paddingHorizontal: 12,
          borderWidth: 1,
          borderRadius: 22,
          borderColor: NEWCOLORS.border,
        },
        pressed && { opacity: 0.3 },
        style,
      ]}
    >
      <FilePreview picture={isImageUrl(url) ? url : undefined} size={24} iconSize={20} />
      <AppText>
        {t('ATTACHMENT')} {index + 1}
      </AppText>
    </Pressable>
  );
});
