import type { AccountLevels, AccountPath, CoaNode } from '@/api/chartOfAccounts';
import type { Voucher, VoucherItem } from '@/api/vouchers';
import type { t as translate } from '@/core/translations/LanguageProvider';
import { findNode, slugsOf } from '@/features/accounting/shared/coaTree';
import { voucherPathMatches, type getJournalReorderAnchors } from '@/features/accounting/shared/postingPaths';

/**
 * How a line names its account: its code with the account's name, and the names of all four levels that lead there. While
 * there is no chart, as when it couldn't be loaded, codes stand for all names.
 */
export function getAccountName(line: AccountPath, coaJson: readonly CoaNode[], t: typeof translate) {
  const slugs = slugsOf(line);
  const code = line.accountSlug2 || line.accountSlug;
  if (!coaJson.length) return { title: String(code ?? ''), tooltipMsg: slugs.join(' > ') };
  const names = slugs.flatMap((_slug, level) => findNode(coaJson, slugs.slice(0, level + 1))?.name ?? []);
  const isComplete = names.length === slugs.length;
  return {
    title: isComplete ? `${code}-${t(names.at(-1))}` : '',
    tooltipMsg: names.map((name) => t(name)).join(' > ') + (isComplete || names.length === 0 ? '' : ' > '),
  };
}

/**
 * A voucher's lines as they are shown: what was returned first, then debits, lines with both amounts and credits, with
 * the VAT at the end of its side. Lines without an amount are left out.
 */
export function reorderJournalVoucherItems<
  Line extends AccountPath & Pick<VoucherItem, 'debitAmount' | 'creditAmount'>,
>(items: readonly Line[], { returnMatch, debitEnd, creditEnd }: ReturnType<typeof getJournalReorderAnchors>): Line[] {
  const place = (line: Line): number => {
    const isOn = (accounts: readonly AccountLevels[]) => accounts.some((account) => voucherPathMatches(line, account));
    const last = line.debitAmount ? debitEnd : creditEnd;
    const side = line.debitAmount ? 0 : 4;
    const group = line.debitAmount && line.creditAmount ? 2 : side + Number(isOn(last));
    return isOn(returnMatch) ? group - 10 : group;
  };
  return items
    .filter(({ debitAmount, creditAmount }) => debitAmount || creditAmount)
    .map((line) => ({ line, at: place(line) }))
    .sort((one, other) => one.at - other.at)
    .map(({ line }) => line);
}

/**
 * The lines of a voucher that is shown for the sake of a person or a cheque. What opens or closes a year has lines for all
 * others too, under which theirs would be lost.
 */
export const linesAbout = ({ voucherKind, voucherItems }: Voucher, accCode: string | undefined): VoucherItem[] =>
  accCode && /^(OPENNING|CLOSING)/.test(voucherKind)
    ? voucherItems.filter(({ accountSlug2 }) => String(accountSlug2) === accCode)
    : voucherItems;
