import type { CoaNode, IndustryTemplateRow, PostingRole } from '@/api/chartOfAccounts';
import type { AccountSide, AccountType, AccountTypePrefix } from '@/core/stores/types';
import type { TextKey } from '@/core/texts/tables';
import { childLists, findNode } from '@/features/accounting/shared/coaTree';
import { newId } from '@/local-backend/server/records';

/** A node by its path. Its side is its parent's, and its type "ACCOUNT", unless it says otherwise. */
type Row = [path: string, name: TextKey, type?: AccountType, side?: AccountSide];

/** What every chart has: the app and the documents of every area count on these accounts, so they are locked. */
const skeleton: Row[] = [
  ['1', 'COA_ASSETS', undefined, 'DEBIT'],
  ['1/1000', 'COA_CURRENT_ASSETS'],
  ['1/1000/1100', 'COA_MONEY'],
  ['1/1000/1100/1101', 'COA_CASH_BOXES', 'CASH'],
  ['1/1000/1100/1102', 'COA_BANK_ACCOUNTS', 'BANK'],
  ['1/1000/1100/1103', 'COA_PETTY_CASH', 'PETTY_CASH'],
  ['1/1000/1200', 'COA_RECEIVABLES'],
  ['1/1000/1200/1201', 'COA_ACCOUNTS_RECEIVABLE', 'CUSTOMER'],
  ['1/1000/1200/1202', 'COA_CHEQUES_RECEIVABLE', 'CHECK'],
  ['1/1000/1300', 'COA_INVENTORY'],
  ['1/1000/1300/1301', 'COA_GOODS_IN_STOCK', 'ITEM'],
  ['1/1000/1500', 'COA_OTHER_CURRENT_ASSETS'],
  ['1/1000/1500/1501', 'COA_OTHER_CURRENT_ASSETS'],
  ['1/1000/1600', 'COA_INPUT_VAT'],
  ['1/1000/1600/1601', 'COA_INPUT_VAT', 'VAT'],
  ['2', 'COA_LIABILITIES', undefined, 'CREDIT'],
  ['2/3000', 'COA_CURRENT_LIABILITIES'],
  ['2/3000/3100', 'COA_PAYABLES'],
  ['2/3000/3100/3101', 'COA_ACCOUNTS_PAYABLE', 'CUSTOMER'],
  ['2/3000/3100/3102', 'COA_CHEQUES_PAYABLE', 'CHECK'],
  ['2/3000/3300', 'COA_OUTPUT_VAT'],
  ['2/3000/3300/3301', 'COA_OUTPUT_VAT', 'VAT'],
  ['3', 'COA_EQUITY', undefined, 'CREDIT'],
  ['3/5000', 'COA_CAPITAL_AND_PROFIT'],
  ['3/5000/5100', 'COA_CAPITAL_AND_PROFIT'],
  ['3/5000/5100/5101', 'COA_OWNERS_EQUITY', 'OWNERS_EQUITY'],
  ['3/5000/5100/5102', 'COA_PROFIT_OF_THE_YEAR'],
  ['3/5000/5100/5103', 'COA_RETAINED_EARNINGS'],
  ['4', 'COA_INCOME', undefined, 'CREDIT'],
  ['4/7000', 'COA_OPERATING_INCOME'],
  ['4/7000/7100', 'COA_SERVICES'],
  ['4/7000/7100/7101', 'COA_SHIPPING_REVENUE'],
  ['4/7000/7100/7102', 'COA_SERVICE_REVENUE', 'ITEM'],
  ['4/7000/7100/7103', 'COA_OTHER_INCOME'],
  ['4/7000/7100/7104', 'COA_SERVICE_DISCOUNTS', 'ACCOUNT', 'DEBIT'],
  ['5', 'COA_EXPENSES', undefined, 'DEBIT'],
  ['5/9000', 'COA_OPERATING_EXPENSES'],
  ['5/9000/9100', 'COA_GENERAL_EXPENSES'],
  ['5/9000/9100/9101', 'COA_OTHER_EXPENSES'],
  ['5/9000/9100/9102', 'COA_BANK_FEES'],
  ['6', 'COA_GOODS', undefined, 'CREDIT'],
  ['6/11000', 'COA_SALES'],
  ['6/11000/11100', 'COA_SALES_OF_GOODS'],
  ['6/11000/11100/11101', 'COA_PRODUCT_REVENUE', 'ITEM'],
  ['6/11000/11100/11102', 'COA_PRODUCT_DISCOUNTS', 'ACCOUNT', 'DEBIT'],
  ['6/11000/11100/11103', 'COA_PRODUCT_RETURNS', 'ITEM', 'DEBIT'],
  ['6/12000', 'COA_PURCHASES', undefined, 'DEBIT'],
  ['6/12000/12100', 'COA_PURCHASES_OF_GOODS'],
  ['6/12000/12100/12101', 'COA_GOODS_BOUGHT', 'ITEM'],
];

const usualExpenses: Row[] = [
  ['5/9000/9100/9103', 'COA_RENT'],
  ['5/9000/9100/9104', 'COA_WAGES'],
  ['5/9000/9100/9105', 'COA_UTILITIES'],
];

const payroll: Row[] = [
  ['2/3000/3200', 'COA_STAFF_LIABILITIES'],
  ['2/3000/3200/3201', 'COA_WAGES_PAYABLE'],
  ['2/3000/3200/3202', 'COA_INSURANCE_PAYABLE'],
];

const equipment: Row[] = [
  ['1/2000', 'COA_FIXED_ASSETS'],
  ['1/2000/2100', 'COA_PROPERTY_AND_EQUIPMENT'],
  ['1/2000/2100/2101', 'COA_EQUIPMENT'],
  ['1/2000/2100/2102', 'COA_ACCUMULATED_DEPRECIATION', 'ACCOUNT', 'CREDIT'],
  ['5/9000/9100/9106', 'COA_DEPRECIATION'],
];

interface Template extends IndustryTemplateRow {
  /** Its accounts besides those that every chart has. */
  rows: Row[];
}

export const templates: Template[] = [
  {
    generalCategory: 'GENERAL',
    subCategory: 'COA_TEMPLATE_GENERAL',
    industryId: 'chart-general',
    countryCode: 'ALL',
    rows: [
      ...usualExpenses,
      ...payroll,
      ...equipment,
      ['1/1000/1400', 'COA_PREPAYMENTS'],
      ['1/1000/1400/1401', 'COA_PREPAID_EXPENSES'],
      ['2/4000', 'COA_LONG_TERM_LIABILITIES'],
      ['2/4000/4100', 'COA_LOANS'],
      ['2/4000/4100/4101', 'COA_BANK_LOANS'],
      ['5/9000/9100/9107', 'COA_TRANSPORT'],
    ],
  },
  {
    generalCategory: 'TRADE',
    subCategory: 'COA_TEMPLATE_SHOP',
    industryId: 'chart-shop',
    countryCode: 'ALL',
    rows: [
      ...usualExpenses,
      ...payroll,
      ...equipment,
      ['1/2000/2100/2103', 'COA_SHOP_FITTINGS'],
      ['5/9000/9100/9107', 'COA_TRANSPORT'],
      ['5/9000/9100/9108', 'COA_PACKAGING'],
    ],
  },
  {
    generalCategory: 'SERVICES',
    subCategory: 'COA_TEMPLATE_SERVICES',
    industryId: 'chart-services',
    countryCode: 'IR',
    rows: [
      ...usualExpenses,
      ...payroll,
      ['5/9000/9100/9107', 'COA_SUBCONTRACTORS'],
      ['5/9000/9100/9108', 'COA_TRAVEL'],
    ],
  },
  // The app offers no chart made for this country.
  {
    generalCategory: 'NL_GENERAL',
    subCategory: 'NL_GENERAL',
    industryId: 'chart-nl',
    countryCode: 'NL',
    rows: usualExpenses,
  },
];

/** The chart with this id, else the first of the category, else the one for any business. */
export const templateOf = (category: string | undefined, industryId?: string) =>
  templates.find((template) => template.industryId === industryId) ??
  templates.find(({ generalCategory }) => generalCategory === category) ??
  templates[0];

export const newNode = (
  level: number,
  node: Pick<CoaNode, 'slug' | 'name' | 'debitCredit' | 'lock' | 'accountType'>,
): CoaNode => {
  const { accountType = 'ACCOUNT', ...facts } = node;
  return { _id: newId(), ...facts, ...(level < 4 ? { [childLists[level - 1]]: [] } : { accountType }) };
};

export const bySlug = (one: CoaNode, other: CoaNode) => Number(one.slug) - Number(other.slug);

/** Parents stand before their children. */
function grow(rows: Row[], isLocked: boolean, chart: CoaNode[] = []): CoaNode[] {
  for (const [path, name, accountType, side] of rows) {
    const slugs = path.split('/');
    const slug = slugs.pop()!;
    const parent = findNode(chart, slugs);
    const debitCredit = side ?? parent!.debitCredit;
    const siblings = parent ? parent[childLists[slugs.length - 1]]! : chart;
    siblings.push(newNode(slugs.length + 1, { slug, name, debitCredit, lock: isLocked, accountType }));
    siblings.sort(bySlug);
  }
  return chart;
}

export const chartFrom = ({ rows }: Template): CoaNode[] => grow(rows, false, grow(skeleton, true));

const skeletonChart = grow(skeleton, true);

/** The account to which each role leads until the business chooses another one. */
export const builtInPaths: Record<PostingRole, string> = {
  INVOICE_SERVICE_SALE_REVENUE: '4/7000/7100/7102',
  INVOICE_PRODUCT_SALE_REVENUE: '6/11000/11100/11101',
  INVOICE_SERVICE_SALE_DISCOUNT: '4/7000/7100/7104',
  INVOICE_PRODUCT_SALE_DISCOUNT: '6/11000/11100/11102',
  INVOICE_OUTPUT_VAT: '2/3000/3300/3301',
  INVOICE_SHIPPING_REVENUE: '4/7000/7100/7101',
  INVOICE_ACCOUNTS_RECEIVABLE: '1/1000/1200/1201',
  INVOICE_PRODUCT_BUY: '6/12000/12100/12101',
  PURCHASE_INPUT_VAT: '1/1000/1600/1601',
  PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE: '2/3000/3100/3101',
  PAYMENT_CASH_MAIN: '1/1000/1100/1101',
  PAYMENT_PETTY_CASH: '1/1000/1100/1103',
  PAYMENT_BANK: '1/1000/1100/1102',
  // Stands for all accounts of its detailed type.
  CASH_AND_CASH_EQUIVALENTS: '1/1000/1100/',
  PAYMENT_CHECK: '1/1000/1200/1202',
  SALES_INVOICE_PAYMENT_ACCOUNT_RECEIVABLE: '1/1000/1200/1201',
  PAYMENT_ONLINE_GATEWAY_BANK: '1/1000/1100/1102',
  RETURN_PRODUCT_SALE_REVERSAL: '6/11000/11100/11103',
  RETURN_OUTPUT_VAT: '2/3000/3300/3301',
  RETURN_ACCOUNTS_RECEIVABLE: '1/1000/1200/1201',
  CLOSING_PNL_CURRENT: '3/5000/5100/5102',
  CLOSING_PNL_DEPOSITED: '3/5000/5100/5103',
  DEFAULT_INCOME_FROM: '4/7000/7100/7103',
  DEFAULT_EXPENSE_TO: '5/9000/9100/9101',
  DEFAULT_INCOME_TO: '1/1000/1100/1101',
  DEFAULT_EXPENSE_FROM: '1/1000/1100/1101',
  SETTLEMENT_SHAPARAK_BANK: '1/1000/1100/1102',
  SETTLEMENT_SHAPARAK_EXPENSE: '5/9000/9100/9102',
  PELORA_PAY_PLATFORM_FEE_REVENUE: '4/7000/7100/7103',
  OPENING_OWNER_EQUITY: '3/5000/5100/5101',
  OPENING_CHECK_ISSUED: '2/3000/3100/3102',
  OPENING_INVENTORY: '1/1000/1300/1301',
  OPENING_OTHER_ASSET: '1/1000/1500/1501',
};

/** The account to which a role leads at first: what takes its place must be of its kind. */
export const builtInAccountOf = (role: PostingRole) => findNode(skeletonChart, builtInPaths[role].split('/'));
export const builtInTypeOf = (role: PostingRole) => builtInAccountOf(role)?.accountType;

export const accountTypes: AccountType[] = [
  'ACCOUNT',
  'CASH',
  'BANK',
  'PETTY_CASH',
  'ITEM',
  'CUSTOMER',
  'CHECK',
  'OWNERS_EQUITY',
  'VAT',
];

/** If a type has several accounts, the first one counts. */
export const accountTypePrefixes = accountTypes.slice(1).map((name): AccountTypePrefix => {
  const [value] = skeleton.find(([, , type]) => type === name)!;
  return { name, value };
});
