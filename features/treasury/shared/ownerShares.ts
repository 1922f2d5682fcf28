import { fixRounding } from '@/ui/amounts/fixRounding';

/** Shares come from the server, and what is no number counts as nothing. */
interface Share {
  percent?: unknown;
}

/** Three shares of a third, or 35.6 beside 64.4, would else miss 100 by a hair. */
const exactPercent = (percent: number) => fixRounding(percent, 6);

/** What all owners have together, in percent. */
export const ownersPercentTotal = (owners: readonly Share[] = []): number =>
  exactPercent(owners.reduce((total, { percent }) => total + (Number(percent) || 0), 0));

/**
 * What is left to give away once an owner has the typed share; below 0 when it is too much. `edited` is the owner who has
 * a share already, and not among others.
 */
export const remainingShare = (owners: readonly Share[], typed: string | number, edited?: Share): number =>
  exactPercent(100 - ownersPercentTotal(owners) + (Number(edited?.percent) || 0) - (Number(typed) || 0));
