import type { DestinationType } from '@/api/bankTransfers';
import { findNumber } from '@/features/transfers/shared/copiedNumber';
import { useCopiedText } from '@/ui/fields/useCopiedText';

/** Hands on the number that the user copied before opening the screen, if there is one; `onFound` keeps what is typed. */
export function useCopiedNumber(type: DestinationType, isWanted: boolean, onFound: (number: string) => void) {
  useCopiedText(isWanted, (copied) => {
    const number = findNumber(type, copied);
    if (number) onFound(number);
  });
}
