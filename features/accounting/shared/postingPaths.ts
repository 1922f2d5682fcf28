import type { AccountLevels, AccountPath, PostingRole, ResolvedPostingPaths } from '@/api/chartOfAccounts';
import { slugsOf } from './coaTree';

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

/** The accounts whose lines stand first in a voucher, last of the debits and last of the credits. */
export const getJournalReorderAnchors = (resolved: Paths) => ({
  returnMatch: voucherPathBase(resolved, 'RETURN_PRODUCT_SALE_REVERSAL', returnedGoods),
  debitEnd: voucherPathBase(resolved, 'INVOICE_OUTPUT_VAT', outputVat),
  creditEnd: voucherPathBase(resolved, 'PURCHASE_INPUT_VAT', inputVat),
});
