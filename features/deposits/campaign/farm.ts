import type { ReferralStatus } from '@/api/bankServices';

export type Cell = 'empty' | 'invited' | 'eligible' | 'claimed';

export const CELLS_IN_ROW = 4;
const CELLS_ON_PAGE = 12;

/** The bank may tell counts and amounts as texts, or not at all. */
export const countOf = (value: number | string | undefined) => Math.max(0, Math.trunc(Number(value) || 0));

/** A cell for each invited user, on pages that are filled up with empty ones; those who have brought a prize come first. */
export function farmPages(status: Omit<ReferralStatus, 'claimedPrizesAmount'>): Cell[][] {
  const invited = countOf(status.invitedUsersCount);
  const claimed = countOf(status.claimedPrizesCount);
  const eligible = countOf(status.eligiblePrizesCount);
  const stateOf = (cell: number): Cell => {
    if (cell < claimed) return 'claimed';
    if (cell < claimed + eligible) return 'eligible';
    return cell < invited ? 'invited' : 'empty';
  };
  return Array.from({ length: Math.ceil(invited / CELLS_ON_PAGE) }, (_, page) =>
    Array.from({ length: CELLS_ON_PAGE }, (__, cell) => stateOf(page * CELLS_ON_PAGE + cell)),
  );
}

/** The first page where something can be claimed, else the first. */
export const pageToOpen = (pages: Cell[][]) =>
  Math.max(
    0,
    pages.findIndex((page) => page.includes('eligible')),
  );
