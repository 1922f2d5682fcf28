import { useEffect } from 'react';
import type { DestinationType } from '@/api/bankTransfers';
import { readClipboard } from '@/core/platform/clipboard';
import { useLatestCallback } from '@/core/useLatestCallback';
import { findNumber } from '@/features/transfers/shared/copiedNumber';

/** Android tells what was copied only to a page that has been shown. */
const OPENING_MS = 300;

/** Hands on the number that the user copied before opening the screen, if there is one; `onFound` keeps what is typed. */
export function useCopiedNumber(type: DestinationType, isWanted: boolean, onFound: (number: string) => void) {
  const look = useLatestCallback(async () => {
    const number = isWanted ? findNumber(type, await readClipboard()) : '';
    if (number) onFound(number);
  });
  useEffect(() => {
    const timer = setTimeout(() => void look(), OPENING_MS);
    return () => clearTimeout(timer);
  }, [look]);
}
