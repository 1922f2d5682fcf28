import type * as api from '@/api/chartOfAccounts';
import type { QuickAccount } from '@/core/stores/types';
import { getTranslationFile, type TextKey } from '@/core/texts/tables';
import { chartDifferences } from '@/features/accounting/shared/chartDifferences';
import { childLists, childrenOf, findNode, slugsOf } from '@/features/accounting/shared/coaTree';
import {
  accountTypePrefixes,
  accountTypes,
  builtInAccountOf,
  builtInPaths,
  builtInTypeOf,
  bySlug,
  newNode,
  templates,
} from './chartTemplates';
import { chartOf, chartOfTemplate, chartOfYear, charts, isUsable, rolesOf, storedChart, yearOf } from './charts';
import type { Business } from '@/local-backend/server/businesses';
import {
  asSent,
  filled,
  number,
  oneOf,
  optional,
  read,
  readWhole,
  text,
  type Sent,
} from '@/local-backend/server/input';
import type { Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { allowedTo, get, type Answers, type SignedInCall } from '@/local-backend/server/router';
import { recordOf } from './subLedgers';
import { isTemporary, linesOf } from './vouchers';

/** The books are for everybody to read, and for managers and accountants to change. */
const { del, post, put } = allowedTo('UPDATE_COMPANY_SETTINGS');

interface ChartCall<Body = never> {
  business: Kept<Business>;
  /** The codes of a node's path, as far as it goes. */
  params: { yearId: string; general?: string; subsidiary?: string; detailed?: string; account?: string };
  body: Sent<Body>;
}

const slugsIn = ({ general, subsidiary, detailed, account }: ChartCall['params']) =>
  [general, subsidiary, detailed, account].filter(filled);

/** Stores what the change makes of a copy of the chart, and gives the chart as it is then. */
function changeChart({ business, params }: ChartCall, edit: (chart: api.CoaNode[]) => void) {
  const stored = storedChart(business._id, params.yearId);
  const generalTypes = structuredClone(stored.generalTypes) as api.CoaNode[];
  edit(generalTypes);
  charts.put(stored, { generalTypes });
  return { message: 'SAVED', itemInfo: { generalTypes } };
}

const nodeIn = (chart: api.CoaNode[], slugs: string[]) => findNode(chart, slugs) ?? refuse('SERVER_ACCOUNT_GONE', 404);

/** Whether something has been entered in an account, or below it. */
const isInUse = ({ business, params }: ChartCall, slugs: string[]) =>
  linesOf(business._id, params.yearId, (line) => slugs.every((slug, level) => slugsOf(line)[level] === slug)).length >
  0;

const side = oneOf('DEBIT', 'CREDIT');

/** The next free code, in steps that leave room for the levels below. */
function nextSlug(level: number, siblings: api.CoaNode[], parent?: api.CoaNode): string {
  const step = [1, 1000, 100, 1][level - 1];
  const start = level > 2 ? Number(parent?.slug) : 0;
  return String(Math.max(start, ...siblings.map(({ slug }) => Number(slug))) + step);
}

const create = (call: ChartCall<object>) =>
  changeChart(call, (chart) => {
    const slugs = slugsIn(call.params);
    const level = slugs.length + 1;
    const sent = read(call.body, {
      name: filled,
      debitCredit: side,
      accountType: optional(oneOf(...accountTypes)),
      slug: optional(text),
    });
    const parent = slugs.length > 0 ? nodeIn(chart, slugs) : undefined;
    const siblings = parent ? parent[childLists[level - 2]]! : chart;
    const slug = sent.slug?.trim() || nextSlug(level, siblings, parent);
    if (!/^\d{1,12}$/.test(slug)) refuse('SERVER_ACCOUNT_CODE_WRONG');
    if (siblings.some((sibling) => sibling.slug === slug)) refuse('SERVER_ACCOUNT_CODE_TAKEN');
    siblings.push(newNode(level, { ...sent, slug }));
    siblings.sort(bySlug);
  });

/** The roles whose documents would go where they can't be posted, or where nobody can tell whose they are. */
const unfitRoles = ({ business, params }: ChartCall, chart: api.CoaNode[]) =>
  Object.entries(storedChart(business._id, params.yearId).paths).filter(
    ([role, path]) => !isFit(business._id, chart, role as api.PostingRole, path),
  );

/** An update without a difference is no change. */
const update = (call: ChartCall<object>) =>
  changeChart(call, (chart) => {
    const slugs = slugsIn(call.params);
    const node = nodeIn(chart, slugs);
    const {
      name,
      debitCredit = node.debitCredit,
      accountType = node.accountType,
    } = read(call.body, {
      name: filled,
      debitCredit: optional(side),
      accountType: optional(oneOf(...accountTypes)),
    });
    const changesSide = debitCredit !== node.debitCredit;
    const changesType = slugs.length === 4 && accountType !== node.accountType;
    if (changesSide && node.lock) refuse('SERVER_ACCOUNT_BUILT_IN');
    if ((changesSide || changesType) && isInUse(call, slugs)) refuse('SERVER_ACCOUNT_IN_USE');
    const unfit = unfitRoles(call, chart).length;
    Object.assign(node, { name, debitCredit }, slugs.length === 4 && { accountType });
    if (unfitRoles(call, chart).length > unfit) refuse('SERVER_DEFAULT_ACCOUNT_TYPE');
  });

const togglePin = (call: ChartCall) =>
  changeChart(call, (chart) => {
    const node = nodeIn(chart, slugsIn(call.params));
    node.pin = !node.pin;
  });

const remove = (call: ChartCall<object>) =>
  changeChart(call, (chart) => {
    const { generalType, subsidiaryType, detailedType, accountSlug } = read(call.body, {
      generalType: filled,
      subsidiaryType: text,
      detailedType: text,
      accountSlug: text,
    });
    const sent = [generalType, subsidiaryType, detailedType, accountSlug];
    const slugs = sent.slice(0, sent.includes('') ? sent.indexOf('') : 4);
    const node = nodeIn(chart, slugs);
    if (node.lock) refuse('SERVER_ACCOUNT_BUILT_IN');
    if (isInUse(call, slugs)) refuse('SERVER_ACCOUNT_IN_USE');
    const siblings = slugs.length > 1 ? childrenOf(nodeIn(chart, slugs.slice(0, -1))) : chart;
    siblings.splice(siblings.indexOf(node), 1);
  });

const code = (value: unknown): value is string | number => text(value) || number(value);

/** A role's new account. Refuses unknown records, and drops the record's code for accounts without records. */
function readRolePath({ business, params }: ChartCall, role: string, sent: Sent<api.AccountPath>): api.AccountPath {
  const { accountSlug2, ...path } = read(sent, {
    generalType: filled,
    subsidiaryType: filled,
    detailedType: filled,
    accountSlug: text,
    accountSlug2: optional(code),
  });
  const chart = chartOf(business._id, params.yearId);
  if (role === 'CASH_AND_CASH_EQUIVALENTS') {
    nodeIn(chart, slugsOf(path).slice(0, 3));
    return path;
  }
  const { accountType } = nodeIn(chart, slugsOf(path));
  if (!accountSlug2 || accountType === 'ACCOUNT') return path;
  if (!recordOf(business._id, accountType, accountSlug2)) refuse('SERVER_SUB_LEDGER_GONE');
  return { ...path, accountSlug2: String(accountSlug2) };
}

/** Roles whose records must be told apart, beside those of debts, VAT and cheques. */
const rolesOfRecords: readonly api.PostingRole[] = [
  ...(['PAYMENT_CASH_MAIN', 'PAYMENT_BANK', 'PAYMENT_PETTY_CASH'] as const),
  ...(['OPENING_INVENTORY', 'OPENING_OWNER_EQUITY'] as const),
];

/** Whether debts, VAT, cheques or money would go where nobody can tell whose they are, or in which bank account. */
const losesRecords = (chart: api.CoaNode[], role: api.PostingRole, path: api.AccountPath) =>
  (rolesOfRecords.includes(role) || ['CUSTOMER', 'VAT', 'CHECK'].includes(builtInTypeOf(role) ?? '')) &&
  findNode(chart, slugsOf(path))?.accountType === 'ACCOUNT';

/** Roles of what lasts: the result of a year, without which it couldn't be closed, and money that comes in. */
const lastingRoles: readonly api.PostingRole[] = [
  ...(['CLOSING_PNL_CURRENT', 'CLOSING_PNL_DEPOSITED'] as const),
  ...(['DEFAULT_INCOME_TO', 'PAYMENT_ONLINE_GATEWAY_BANK', 'SETTLEMENT_SHAPARAK_BANK'] as const),
];

/** Whether it would stand among income and expenses, as if it had been spent. */
const isSpent = (role: api.PostingRole, path: api.AccountPath) => lastingRoles.includes(role) && isTemporary(path);

/** An unusable account would keep all documents out of the books, and a plain one forgets who owes. */
const isFit = (companyId: string, chart: api.CoaNode[], role: api.PostingRole, path: api.AccountPath) =>
  isUsable(companyId, chart, role, path) && !isSpent(role, path) && !losesRecords(chart, role, path);

function defaultAccountOf(
  companyId: string,
  yearId: string,
  role: api.PostingRole,
): (api.DefaultAccount & Pick<QuickAccount, 'accountSlug2'>) | undefined {
  const path = storedChart(companyId, yearId).paths[role];
  const account = findNode(chartOf(companyId, yearId), slugsOf(path));
  if (!account) return undefined;
  const { debitCredit, name: accountName, accountType } = account;
  const subLedger = path.accountSlug2 && recordOf(companyId, accountType, path.accountSlug2);
  return {
    ...path,
    accountSlug2: subLedger ? { id: path.accountSlug2, name: subLedger.title } : null,
    debitCredit,
    accountName,
    accountType,
  };
}

const defaultAccount = (kind: string, role: api.PostingRole) =>
  get(`/coa/default-${kind}/:companyId/:yearId`, ({ business, params }) => ({
    itemInfo: defaultAccountOf(business._id, params.yearId, role),
  }));

/** Whose accounts forms offer first: money, cheques, people and owners. */
const quickRoles = [
  ...(['PAYMENT_CASH_MAIN', 'PAYMENT_BANK', 'PAYMENT_PETTY_CASH', 'PAYMENT_CHECK', 'OPENING_CHECK_ISSUED'] as const),
  ...(['INVOICE_ACCOUNTS_RECEIVABLE', 'PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE', 'OPENING_OWNER_EQUITY'] as const),
];

const quickAccounts = get('/coa/quick-expense-from/:companyId/:yearId', ({ business, params }) => {
  const accounts = quickRoles.flatMap((role) => defaultAccountOf(business._id, params.yearId, role) ?? []);
  const paths = accounts.map((account) => slugsOf(account).join('/'));
  return {
    itemInfo: accounts
      // Two roles may lead to one account.
      .filter((_, place) => paths.indexOf(paths[place]) === place)
      .map(({ accountName: name, accountType = 'ACCOUNT', ...account }) => ({ ...account, name, accountType })),
  };
});

const isEmptyYear = (business: Kept<Business>, yearId: string) =>
  yearOf(business, yearId) && linesOf(business._id, yearId).length === 0;

/** The chart that a request names as the source of another one, with its default accounts. */
function readSource(
  { business, inBusiness, body }: SignedInCall<':companyId', api.CoaReplaceRequest>,
  { paths: before }: ReturnType<typeof storedChart>,
) {
  const { mode, ...sent } = read(body, {
    mode: oneOf('industry', 'copy_fy', 'copy_fy_other_company'),
    generalCategory: optional(filled),
    industryTemplateId: optional(text),
    copyFromFinancialYearId: optional(filled),
    sourceCompanyId: optional(filled),
  });
  if (mode === 'industry') {
    const template = chartOfTemplate(sent.generalCategory ?? refuse('SERVER_INPUT_WRONG'), sent.industryTemplateId);
    // It has no choices of its own, so the business's stay that also fit here.
    const chosen = Object.entries(before).filter(([role, path]) =>
      isUsable(business._id, template.generalTypes, role as api.PostingRole, path),
    );
    return { ...template, paths: { ...template.paths, ...Object.fromEntries(chosen) } };
  }
  const { copyFromFinancialYearId = refuse('SERVER_INPUT_WRONG'), sourceCompanyId } = sent;
  if (mode === 'copy_fy') return chartOfYear(business._id, copyFromFinancialYearId, false);
  const source = inBusiness(sourceCompanyId);
  return chartOfYear(source._id, copyFromFinancialYearId, source._id !== business._id);
}

const industryTemplates = get('/accounting/industry/get-all-sub-categories', ({ query }) => ({
  itemInfo: templates
    .filter(({ countryCode }) => query.allCountries === 'true' || countryCode === 'ALL')
    .map(({ rows: _rows, ...template }) => template),
}));

export const chartOfAccountsRoutes: Answers<typeof api, 'getCoADetails'> = {
  getCoAJson: get('/coa/json/:companyId/:yearId', ({ business, params }) => ({
    itemInfo: { generalTypes: chartOf(business._id, params.yearId) },
  })),
  getSuggestedSlug: get('/coa/suggest-slug/:companyId/:yearId/:level', ({ business, params, query }) => {
    const slugs = query.parentSlug?.split('/') ?? [];
    const chart = chartOf(business._id, params.yearId);
    const parent = slugs.length > 0 ? nodeIn(chart, slugs) : undefined;
    return { suggestedSlug: nextSlug(slugs.length + 1, parent ? childrenOf(parent) : chart, parent) };
  }),
  compareCoA: get('/coa/compare/:companyId/:yearId/:otherId', ({ business, params }) => {
    const [one, other] = [params.yearId, params.otherId].map((yearId) => chartOf(business._id, yearId));
    return { itemInfo: chartDifferences(one, other).length === 0 };
  }),

  createGeneralTypeFirstLevel: post('/coa/create-general-type/:companyId/:yearId', create),
  createSubsidiaryTypeSecondLevel: post('/coa/create-subsidary-type/:companyId/:yearId/:general', create),
  createDetailTypeThirdLevel: post('/coa/create-detail-type/:companyId/:yearId/:general/:subsidiary', create),
  createAccountSlugFourthLevel: post(
    '/coa/create-account-slug/:companyId/:yearId/:general/:subsidiary/:detailed',
    create,
  ),
  updateGeneralType: put('/coa/update-general-type/:companyId/:yearId/:general', update),
  updateSubsidiaryType: put('/coa/update-subsidiary-type/:companyId/:yearId/:general/:subsidiary', update),
  updateDetailType: put('/coa/update-detail-type/:companyId/:yearId/:general/:subsidiary/:detailed', update),
  updateAccountSlug: put('/coa/update-account-slug/:companyId/:yearId/:general/:subsidiary/:detailed/:account', update),
  toggleDetailTypePin: put('/coa/pinunpin-detail-type/:companyId/:yearId/:general/:subsidiary/:detailed', togglePin),
  toggleAccountSlugPin: put(
    '/coa/pinunpin-account-slug/:companyId/:yearId/:general/:subsidiary/:detailed/:account',
    togglePin,
  ),
  deleteCoAItem: del('/coa/delete/:companyId/:yearId', remove),

  getAccountTypes: get('/coa/account-types', () => ({ itemInfo: accountTypes })),
  getAccountTypePrefixes: get('/coa/account-type-prefixes', () => ({ itemInfo: accountTypePrefixes })),

  getPostingDefaultsHealth: get('/coa/posting-defaults-health/:companyId/:yearId', ({ business, params }) => {
    const roles = rolesOf(business._id, params.yearId);
    return { itemInfo: { postingAllowed: roles.every(({ ok }) => ok), roles } };
  }),
  // A broken role is told as it is: left out, the app would post to the built-in account instead.
  getResolvedPostingPaths: get('/coa/resolved-posting-paths/:companyId/:yearId', ({ business, params }) => ({
    itemInfo: { paths: storedChart(business._id, params.yearId).paths },
  })),
  updateDefaultAccountMappings: put('/coa/default-account-mappings/:companyId/:yearId', (call) => {
    const stored = storedChart(call.business._id, call.params.yearId);
    const chart = chartOf(call.business._id, call.params.yearId);
    const changes = Object.entries(readWhole(call.body)).map(([role, sent]) => {
      if (!Object.hasOwn(builtInPaths, role)) refuse('SERVER_INPUT_WRONG');
      const path = readRolePath(call, role, asSent(sent));
      if (!isFit(call.business._id, chart, role as api.PostingRole, path)) {
        const texts = getTranslationFile(call.user.lang || 'fa');
        const fitting = builtInAccountOf(role as api.PostingRole)!.name as TextKey;
        refuse(`${texts.SERVER_ACCOUNT_OF_WRONG_KIND}: ${texts[fitting]}`);
      }
      return [role, path];
    });
    charts.put(stored, { paths: { ...stored.paths, ...Object.fromEntries(changes) } });
    return { message: 'COA_POSTING_DEFAULT_SAVED' };
  }),
  getDefaultExpenseFrom: defaultAccount('expense-from', 'DEFAULT_EXPENSE_FROM'),
  getDefaultExpenseTo: defaultAccount('expense-to', 'DEFAULT_EXPENSE_TO'),
  getDefaultIncomeFrom: defaultAccount('income-from', 'DEFAULT_INCOME_FROM'),
  getDefaultIncomeTo: defaultAccount('income-to', 'DEFAULT_INCOME_TO'),
  getQuickExpenseFrom: quickAccounts,
  getQuickIncomeTo: quickAccounts,

  getCoaReplaceEligibility: get('/coa/replace-eligibility/:companyId/:yearId', ({ business, params }) => ({
    itemInfo: { canReplace: isEmptyYear(business, params.yearId) },
  })),
  postReplaceCoa: post('/coa/replace/:companyId/:yearId', (call) => {
    const { business, params } = call;
    if (!isEmptyYear(business, params.yearId)) refuse('SERVER_CHART_IN_USE');
    const stored = storedChart(business._id, params.yearId);
    const source = readSource(call, stored);
    charts.put(stored, source);
    return { message: 'SAVED', itemInfo: { generalTypes: source.generalTypes } };
  }),
  getAccountingIndustryAllSubCategories: industryTemplates,
  getAccountingIndustries: industryTemplates,
};
