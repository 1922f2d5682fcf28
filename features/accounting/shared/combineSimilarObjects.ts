import type { VoucherItem } from '@/api/vouchers';
import { fixRounding } from '@/ui/amounts/fixRounding';

const sum = (one?: number | null, other?: number | null) =>
  one === undefined && other === undefined ? undefined : fixRounding((one ?? 0) + (other ?? 0), 2);

/**
 * Combines a voucher's lines that stand on the same account, at the place of the first. No code, an empty one and 0
 * count as the same. An amount that none of them has stays absent.
 */
export function combineSimilarObjects<Line extends VoucherItem>(lines: readonly Line[]): Line[] {
  const combined = new Map<string, Line>();
  for (const line of lines) {
    const { generalType, subsidiaryType, detailedType, accountSlug, accountSlug2 } = line;
    const account = [generalType, subsidiaryType, detailedType, accountSlug, Number(accountSlug2) || ''].join('/');
    const first = combined.get(account);
    if (!first) combined.set(account, line);
    else {
      const debitAmount = sum(first.debitAmount, line.debitAmount);
      const creditAmount = sum(first.creditAmount, line.creditAmount);
      combined.set(account, {
        ...first,
        ...(debitAmount !== undefined && { debitAmount }),
        ...(creditAmount !== undefined && { creditAmount }),
      });
    }
  }
  return [...combined.values()];
}
