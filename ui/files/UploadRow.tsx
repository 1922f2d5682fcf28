/*
 * Lists one file with a preview, its name, and buttons to view and delete it. Whether it counts as
 * a picture steers the whole row: pictures show a thumbnail without a name and open in the app,
 * while other files show their name and go to downloadOrShareAttachment.
 */
import { useState, type Ref } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { useIsInWindow } from '@/ui/dialogs/ModalWindow';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { fileNameFromUri, isImageAttachment } from '@/ui/pictures/fileNames';
import { PicturePage } from '@/ui/pictures/PicturePage';
import { AppText } from '@/ui/text/AppText';
import { downloadOrShareAttachment } from './downloadOrShareAttachment';
import { FilePreview } from './FilePreview';

interface UploadRowProps {
  /**
   * AttachmentUploader gives the same ref to each of its new files, so that it ends up on the last
   * row and can be scrolled to.
   */
  ref?: Ref<View>;
  address: string;
  /** What a new file tells beside its address. */
  fileName?: string;
  type?: string;
  /**
   * The row drops nothing itself; the owner takes the file out of its list.
   */
  onDelete: () => void;
}

/** One file of a record that is being edited. */
export const UploadRow = observer(function UploadRow({ ref, address, fileName, type, onDelete }: UploadRowProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { NEWCOLORS } = preferencesStore;
  // A stored file comes with its address alone, so the type may be undefined here.
  const isPicture = isImageAttachment(address, type);
  // An empty file name also falls back to the one taken from the address.
  const name = fileName || fileNameFromUri(address);
  const isInWindow = useIsInWindow();
  const [isViewing, setIsViewing] = useState(false);
  const view = () => {
    // Inside a window the row opens its own ModalPage over the content and leaves the navigation
    // as it is. Elsewhere the picture gets a screen, which receives only attachmentUrl and so
    // shows a single page without swiping.
    if (isPicture && isInWindow) setIsViewing(true);
    else if (isPicture) navigation.navigate('AttachmentViewerScreen', { attachmentUrl: address });
    else void downloadOrShareAttachment(address, name);
  };
  return (
    <View
      ref={ref}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 8,
        height: 56,
        paddingHorizontal: 8,
        borderWidth: 1,
        borderRadius: 12,
        borderColor: NEWCOLORS.border,
      }}
    >
      <FilePreview picture={isPicture ? address : undefined} size={40} iconSize={22} />
      <AppText numberOfLines={1} ellipsizeMode="middle" style={{ flex: 1, fontSize: 12 }}>
        {isPicture ? null : name}
      </AppText>
      <IconButton icon="eye" label={t('viewFile')} onPress={view} />
      <IconButton icon="delete" label={t('delete')} onPress={onDelete} />
      {isViewing ? (
        <ModalPage hasFlatlist title={t('ATTACHMENT')} onClose={() => setIsViewing(false)}>
          <PicturePage address={address} />
        </ModalPage>
      ) : null}
    </View>
  );
});
