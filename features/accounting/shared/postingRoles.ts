import type { AccountPath, CoaNode, PostingRole } from '@/api/chartOfAccounts';
import type { TextKey } from '@/core/texts/tables';
import { childrenOf, findNode, slugsOf } from './coaTree';

interface RoleGroup {
  labelKey: TextKey;
  roles: readonly PostingRole[];
}

/** All posting roles, in the order in which they are shown. */
export const ROLE_GROUPS: readonly RoleGroup[] = [
  {
    labelKey: 'GL_GROUP_SALES',
    roles: [
      'INVOICE_SERVICE_SALE_REVENUE',
      'INVOICE_PRODUCT_SALE_REVENUE',
      'INVOICE_SERVICE_SALE_DISCOUNT',
      'INVOICE_PRODUCT_SALE_DISCOUNT',
      'INVOICE_OUTPUT_VAT',
      'INVOICE_SHIPPING_REVENUE',
      'INVOICE_ACCOUNTS_RECEIVABLE',
    ],
  },
  {
    labelKey: 'GL_GROUP_PURCHASES',
    roles: ['INVOICE_PRODUCT_BUY', 'PURCHASE_INPUT_VAT', 'PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE'],
  },
  {
    labelKey: 'GL_GROUP_PAYMENTS',
    roles: [
      'PAYMENT_CASH_MAIN',
      'PAYMENT_PETTY_CASH',
      'PAYMENT_BANK',
      'CASH_AND_CASH_EQUIVALENTS',
      'PAYMENT_CHECK',
      'SALES_INVOICE_PAYMENT_ACCOUNT_RECEIVABLE',
      'PAYMENT_ONLINE_GATEWAY_BANK',
    ],
  },
  {
    labelKey: 'GL_GROUP_RETURNS',
    roles: ['RETURN_PRODUCT_SALE_REVERSAL', 'RETURN_OUTPUT_VAT', 'RETURN_ACCOUNTS_RECEIVABLE'],
  },
  { labelKey: 'GL_GROUP_CLOSING', roles: ['CLOSING_PNL_CURRENT', 'CLOSING_PNL_DEPOSITED'] },
  {
    labelKey: 'GL_GROUP_DEFAULTS',
    roles: ['DEFAULT_INCOME_FROM', 'DEFAULT_EXPENSE_TO', 'DEFAULT_INCOME_TO', 'DEFAULT_EXPENSE_FROM'],
  },
  {
    labelKey: 'GL_GROUP_SETTLEMENT',
    roles: ['SETTLEMENT_SHAPARAK_BANK', 'SETTLEMENT_SHAPARAK_EXPENSE', 'PELORA_PAY_PLATFORM_FEE_REVENUE'],
  },
  {
    labelKey: 'GL_GROUP_OPENING',
    roles: ['OPENING_OWNER_EQUITY', 'OPENING_CHECK_ISSUED', 'OPENING_INVENTORY', 'OPENING_OTHER_ASSET'],
  },
];

/** Roles whose record (the customer, the item, the cheque…) comes from each document, so nobody chooses one. */
export const ROLES_SUBLEDGER_FILLED_AT_TRANSACTION_TIME: ReadonlySet<PostingRole> = new Set<PostingRole>([
  'INVOICE_SERVICE_SALE_REVENUE',
  'INVOICE_PRODUCT_SALE_REVENUE',
  'INVOICE_PRODUCT_SALE_DISCOUNT',
  'INVOICE_OUTPUT_VAT',
  'INVOICE_ACCOUNTS_RECEIVABLE',
  'INVOICE_PRODUCT_BUY',
  'PURCHASE_INPUT_VAT',
  'PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE',
  'PAYMENT_CHECK',
  'SALES_INVOICE_PAYMENT_ACCOUNT_RECEIVABLE',
  'RETURN_PRODUCT_SALE_REVERSAL',
  'RETURN_OUTPUT_VAT',
  'RETURN_ACCOUNTS_RECEIVABLE',
  'OPENING_OWNER_EQUITY',
  'OPENING_CHECK_ISSUED',
  'OPENING_INVENTORY',
]);

/** Means all accounts of a detailed type, so it is chosen only as far as that. */
export const CASH_AND_CASH_EQUIVALENTS_ROLE = 'CASH_AND_CASH_EQUIVALENTS';

export const friendlyRoleKey = (role: PostingRole) => `GL_ROLE_${role}` as const;

/** An account path while it is edited: what is missing is empty. */
export type PathDraft = Record<keyof AccountPath, string>;

/** The account that a path leads to, as far as its type goes. */
export function findAccountSlugRow(coaJson: readonly CoaNode[], path: AccountPath | undefined) {
  const account = path && findNode(coaJson, slugsOf(path));
  return account && { accountType: account.accountType };
}

/** The first plain account of a detailed type. */
export function deriveCashEquivalentsAccountSlugFromDetailed(
  coaJson: readonly CoaNode[],
  ...detailedPath: [generalType: string, subsidiaryType: string, detailedType: string]
) {
  const detailedType = findNode(coaJson, detailedPath);
  const account = detailedType && childrenOf(detailedType).find(({ accountType }) => accountType === 'ACCOUNT');
  return account ? { accountSlug: account.slug, accountSlug2: '' } : null;
}

export function mergeCashEquivalentsDraft(coaJson: readonly CoaNode[], draft: PathDraft): PathDraft | null {
  const { generalType, subsidiaryType, detailedType } = draft;
  if (!generalType || !subsidiaryType || !detailedType) return null;
  const derived = deriveCashEquivalentsAccountSlugFromDetailed(coaJson, generalType, subsidiaryType, detailedType);
  return derived && { ...draft, ...derived };
}

/** With a chart at hand, the code of a plain account is left out: it has no records. */
export function pathDraftFromResolved(path: AccountPath | undefined, coaJson: readonly CoaNode[] = []): PathDraft {
  const textOf = (value: string | number | null | undefined) => String(value ?? '');
  const isPlain = findAccountSlugRow(coaJson, path)?.accountType === 'ACCOUNT';
  return {
    generalType: textOf(path?.generalType),
    subsidiaryType: textOf(path?.subsidiaryType),
    detailedType: textOf(path?.detailedType),
    accountSlug: textOf(path?.accountSlug),
    accountSlug2: isPlain ? '' : textOf(path?.accountSlug2),
  };
}
