import { openAddress } from '@/core/platform/openAddress';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { isImageUrl } from '@/ui/pictures/fileNames';

/** Shows a stored file: a picture in the viewer, beside the other ones of `files`, and anything else outside the app. */
export function openAttachment(
  navigation: Pick<AppNavigation, 'navigate'>,
  attachmentUrl: string,
  files: readonly string[],
) {
  if (isImageUrl(attachmentUrl)) {
    navigation.navigate('AttachmentViewerScreen', { attachmentUrl, attachments: files.filter(isImageUrl) });
  } else void openAddress(attachmentUrl);
}
