import { getCreditorsPaginated, getDebitorsPaginated, type PersonBalance } from '@/api/payments';
import type { VoucherItem } from '@/api/vouchers';
import { expectSuccess } from '@/core/request/apiRequest';
import { ALL_PEOPLE } from '@/features/balances/shared/peopleBalanceQueries';
import { isOfKind, openingKinds, type OpeningAccounts } from './openingLines';

const sides = { ar: 'debitAmount', ap: 'creditAmount' } as const;
type Debts = Record<keyof typeof sides, PersonBalance[]>;

/**
 * The lines that an opening balance lacks for what people owed and were owed before. Whoever stands in it, with whatever
 * amount, was thought of; who has paid too much stands on the other account.
 */
export function leftOutDebts(lines: readonly VoucherItem[], debts: Debts, accounts: OpeningAccounts): VoucherItem[] {
  const isOf = { ar: isOfKind('ar', accounts), ap: isOfKind('ap', accounts) };
  return (['ar', 'ap'] as const).flatMap((kind) => {
    const side = sides[kind];
    const isThere = (line: VoucherItem) =>
      isOf[kind](line) || (isOf[kind === 'ar' ? 'ap' : 'ar'](line) && Number(line[side]) > 0);
    const known = new Set(lines.filter(isThere).map(({ accountSlug2 }) => String(accountSlug2)));
    return debts[kind]
      .filter(({ _id }) => !known.has(_id))
      .map(({ _id, currentBalance }) => ({
        ...openingKinds[kind].pathOf(accounts.resolved),
        accountSlug2: _id,
        defaultDebitCredit: openingKinds[kind].side,
        ...{ debitAmount: 0, creditAmount: 0, [side]: currentBalance },
      }));
  });
}

/** What people owed and were owed at the end of a year. */
export async function loadDebts(companyId: string, fyId: string): Promise<Debts> {
  const [ar, ap] = await Promise.all(
    [getDebitorsPaginated, getCreditorsPaginated].map((load) =>
      expectSuccess(load(companyId, fyId, 0, ALL_PEOPLE)).then(({ itemInfo }) => itemInfo?.items ?? []),
    ),
  );
  return { ar, ap };
}
