import { fixRounding } from '@/ui/amounts/fixRounding';

/** Shares come from the server, and what is no number counts as nothing. */
interface Share {
  percent?: unknown;
}

/** Removes rounding errors: three thirds would otherwise miss 100. */
const exactPercent = (percent: number) => fixRounding(percent, 6);

/** What all owners have together, in percent. */
export const ownersPercentTotal = (owners: readonly Share[] = []): number =>
  exactPercent(owners.reduce((total, { percent }) => total + (Number(percent) || 0), 0));

/**
 * What is left for others once an owner has the typed share; below 0 when it is too much. `edited` is that owner's
 * stored share.
 */
export const remainingShare = (owners: readonly Share[], typed: string | number, edited?: Share): number =>
  exactPercent(100 - ownersPercentTotal(owners) + (Number(edited?.percent) || 0) - (Number(typed) || 0));
