import { useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { BackArrowButton } from '@/ui/buttons/BackArrowButton';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import { PicturePage } from '@/ui/pictures/PicturePage';
import { PicturePager } from '@/ui/pictures/PicturePager';

export interface AttachmentViewerParams {
  /** The picture to show, or the one of the list that is shown first. */
  attachmentUrl?: string;
  attachments?: string[];
  hasDeleteBtn?: boolean;
}

/** One stored picture, or several to be swiped through, on the whole screen. */
export function AttachmentViewerScreen() {
  const navigation = useNavigation();
  const { attachmentUrl, attachments } = (useRoute().params ?? {}) as AttachmentViewerParams;
  return (
    <SafeScreen>
      <View style={{ padding: 16, paddingBottom: 6 }}>
        <BackArrowButton navigation={navigation} />
      </View>
      {Array.isArray(attachments) ? (
        <PicturePager addresses={attachments} initialIndex={Math.max(0, attachments.indexOf(attachmentUrl ?? ''))} />
      ) : (
        <PicturePage address={attachmentUrl ?? ''} />
      )}
    </SafeScreen>
  );
}
