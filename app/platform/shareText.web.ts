/*
 * Offers text to the browser's share sheet, and copies it to the clipboard when there is no sheet
 * or sharing fails for a reason other than the user's cancelling.
 */
import type { ShareResult } from './shareText';

export async function shareText(message: string): Promise<ShareResult> {
  if (navigator.share) {
    try {
      await navigator.share({ text: message });
      return 'shared';
    } catch (error) {
      if (error instanceof DOMException && error.name === 'AbortError') return 'dismissed';
    }
  }
  await navigator.clipboard.writeText(message);
  return 'copied';
}
