import { Share } from 'react-native';

/** "copied": there is no share sheet, and the text lies on the clipboard. */
export type ShareResult = 'shared' | 'dismissed' | 'copied';

/** Hands a text to the share sheet. Raises when it cannot be shared. */
export async function shareText(message: string): Promise<ShareResult> {
  const { action } = await Share.share({ message });
  return action === Share.dismissedAction ? 'dismissed' : 'shared';
}
