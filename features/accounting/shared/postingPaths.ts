import type { AccountLevels, AccountPath, CoaNode, PostingRole, ResolvedPostingPaths } from '@/api/chartOfAccounts';
import { accountsIn, findNode, slugsOf } from './coaTree';

/** Nothing while they are being loaded. */
type Paths = ResolvedPostingPaths | null | undefined;

const levels = (
  generalType: string,
  subsidiaryType: string,
  detailedType: string,
  accountSlug: string,
): AccountLevels => ({ generalType, subsidiaryType, detailedType, accountSlug });

// The built-in accounts, for roles that the business has no path for.
const ownerEquity = levels('3', '5000', '5100', '5101');
const returnedGoods = levels('6', '11000', '11100', '11103');
const outputVat = levels('2', '3000', '3300', '3301');
const inputVat = levels('1', '1000', '1600', '1601');

/** The account that retained earnings have beside the owners' equity. */
const RETAINED_EARNINGS_SLUG = '5103';

const levelsOf = ({ generalType, subsidiaryType, detailedType, accountSlug }: AccountLevels) =>
  levels(generalType, subsidiaryType, detailedType, accountSlug);

const asTexts = (path: AccountLevels) => {
  const [generalType, subsidiaryType, detailedType, accountSlug] = slugsOf(path);
  return levels(generalType, subsidiaryType, detailedType, accountSlug);
};

/** Where a role leads to, with the record that it names. */
export const getResolvedPath = (resolved: Paths, role: PostingRole): AccountPath | undefined => resolved?.paths?.[role];

/** The account of a role without its record, or the built-in one if the role has none. */
export function voucherPathBase(resolved: Paths, role: PostingRole, builtIn: AccountLevels): AccountLevels {
  const path = getResolvedPath(resolved, role);
  return levelsOf(path?.generalType ? path : builtIn);
}

/** Whether a voucher's line stands on an account. Some lines hold their codes as numbers. */
export const voucherPathMatches = (line: AccountLevels | null | undefined, path: AccountLevels | null | undefined) =>
  Boolean(line && path?.generalType) && slugsOf(line!).join() === slugsOf(path!).join();

export const getOpeningOwnerEquityPath = (resolved: Paths) =>
  asTexts(voucherPathBase(resolved, 'OPENING_OWNER_EQUITY', ownerEquity));

export const getOpeningRetainedEarningsPath = (resolved: Paths) => ({
  ...getOpeningOwnerEquityPath(resolved),
  accountSlug: RETAINED_EARNINGS_SLUG,
});

/** The account on which the VAT stands that the business has paid. */
export const getInputVatPath = (resolved: Paths) => asTexts(voucherPathBase(resolved, 'PURCHASE_INPUT_VAT', inputVat));

/** The account on which the VAT stands that the business owes. */
export const getOutputVatPath = (resolved: Paths) =>
  asTexts(voucherPathBase(resolved, 'INVOICE_OUTPUT_VAT', outputVat));

/** The accounts of a built-in one's kind: of its type, on its side, and among accounts of the same side. */
function accountsLike(builtIn: AccountLevels, chart: readonly CoaNode[]): AccountLevels[] {
  const kindOf = ({ accountType, debitCredit }: CoaNode, slugs: readonly string[]) =>
    [accountType, debitCredit, findNode(chart, slugs.slice(0, 3))?.debitCredit].join();
  const node = findNode(chart, slugsOf(builtIn));
  if (!node) return [builtIn];
  return accountsIn(chart)
    .filter(([other, slugs]) => kindOf(other, slugs) === kindOf(node, slugsOf(builtIn)))
    .map(([, [generalType, subsidiaryType, detailedType, accountSlug]]) =>
      levels(generalType, subsidiaryType, detailedType, accountSlug),
    );
}

/**
 * The accounts whose lines stand first in a voucher, last of the debits and last of the credits: those to which the roles
 * lead, and all others of their kind, as a voucher may be older than the roles.
 */
export function getJournalReorderAnchors(resolved: Paths, chart: readonly CoaNode[]) {
  const anchor = (role: PostingRole, builtIn: AccountLevels) => [
    voucherPathBase(resolved, role, builtIn),
    ...accountsLike(builtIn, chart),
  ];
  return {
    returnMatch: anchor('RETURN_PRODUCT_SALE_REVERSAL', returnedGoods),
    debitEnd: anchor('INVOICE_OUTPUT_VAT', outputVat),
    creditEnd: anchor('PURCHASE_INPUT_VAT', inputVat),
  };
}
