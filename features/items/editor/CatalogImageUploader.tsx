/*
 * Shows two lists of pictures under one title, first the stored ones by key, then the new ones by
 * their local uri, and below them the tiles that add more. The parent owns both lists, and every
 * change hands it a whole new array through the matching setter. Stored pictures can be opened in
 * the viewer, while new ones can only be removed. A choice passes through canChoose first and
 * reaches add as a file afterwards.
 */
import { useNavigation } from '@react-navigation/native';
import { LayoutAnimation, View } from 'react-native';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { storedFileAddress } from '@/ui/files/storedFiles';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import type { ChosenFile } from '@/ui/pictures/choosePicture';
import { PictureSourceTiles } from '@/ui/pictures/PictureSourceTiles';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { AttachmentPreviewRow } from './AttachmentPreviewRow';

export interface CatalogImageUploaderProps {
  /** New pictures, which are sent when the item is saved. */
  attachments: PickedFile[];
  /**
   * Gets the complete list, not just the added file.
   */
  setAttachments: (files: PickedFile[]) => void;
  /** Keys of the stored pictures that stay. */
  currentAttachments: string[];
  setCurrentAttachments: (keys: string[]) => void;
  /** Already translated. */
  attachmentTitle?: string;
  /** Counts only new pictures. */
  maxAttachmentCount?: number;
}

/** Collects the pictures of an item in the catalogue. */
export function CatalogImageUploader({
  attachments,
  setAttachments,
  currentAttachments,
  setCurrentAttachments,
  attachmentTitle,
  maxAttachmentCount = 3,
}: CatalogImageUploaderProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  // Has to run before the list is set, because configureNext only animates the next layout change.
  const animateRows = () => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
  // A large picture takes a moment to shrink: what was added or removed meanwhile must not be lost.
  const add = useLatestCallback((chosen: ChosenFile) => {
    // A choice may also be a string, which has no place in a list of picked files.
    if (typeof chosen === 'string') return;
    animateRows();
    setAttachments([...attachments, chosen]);
  });
  const canChoose = () => {
    // With a limit of 3, two new pictures leave room for one more, and three bring up the toast
    // instead.
    const hasRoom = attachments.length < maxAttachmentCount;
    if (!hasRoom) ToastItAlert(t('MAX_ATTACHMENT_COUNT_REACHED'));
    return hasRoom;
  };
  return (
    <View style={{ gap: 8 }}>
      <AppText style={{ marginBottom: 8, fontWeight: '700' }}>{attachmentTitle ?? t('attachments')}</AppText>
      {currentAttachments.map((key, index) => (
        <AttachmentPreviewRow
          // The same picture can be listed twice.
          key={`${index} ${key}`}
          address={storedFileAddress(key)}
          onPress={() => navigation.navigate('AttachmentViewerScreen', { attachmentUrl: storedFileAddress(key) })}
          onDelete={() => {
            animateRows();
            // Goes by key, so a picture that is listed twice loses both rows at once: ['a', 'b',
            // 'a'] becomes ['b'].
            setCurrentAttachments(currentAttachments.filter((other) => other !== key));
          }}
        />
      ))}
      {attachments.map(({ uri }, place) => (
        <AttachmentPreviewRow
          key={`${place} ${uri}`}
          address={uri}
          onDelete={() => {
            animateRows();
            // Goes by place, so a file that was picked twice loses only the row that was pressed.
            setAttachments(attachments.filter((_, index) => index !== place));
          }}
        />
      ))}
      <PictureSourceTiles
        sources={['camera', 'gallery', 'file']}
        size={80}
        permissionAction={t('continue')}
        canChoose={canChoose}
        onChosen={add}
      />
    </View>
  );
}
