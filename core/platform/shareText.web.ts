import { copyText } from './copyText';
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
  if (!(await copyText(message))) throw new Error();
  return 'copied';
}
