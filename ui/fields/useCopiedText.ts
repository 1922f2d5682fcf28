import { useEffect } from 'react';
import { readClipboard } from '@/core/platform/clipboard';
import { useLatestCallback } from '@/core/useLatestCallback';

/** Android tells what was copied only to a page that has been shown. */
const OPENING_MS = 300;

/** Hands on the text that the user copied before opening the screen; an empty one if the platform doesn't tell. */
export function useCopiedText(isWanted: boolean, onRead: (copied: string) => void) {
  const look = useLatestCallback(async () => {
    if (isWanted) onRead(await readClipboard());
  });
  useEffect(() => {
    const timer = setTimeout(() => void look(), OPENING_MS);
    return () => clearTimeout(timer);
  }, [look]);
}
