import type * as api from '@/api/company';
import type { BusinessSettings, Company, DocumentSettings } from '@/core/stores/types';
import { bankConnections } from './bank/connections';
import { customers } from './customers/customers';
import { invoices } from './documents/invoices';
import { listedItems } from './items';
import { languages } from './languages';
import { paymentGateways } from './documents/payments';
import { terminals } from './gateway/terminals';
import { removeBusiness } from './removeBusiness';
import { addCoffeeShop } from './sample/coffeeShop';
import { addExportShop } from './sample/exportShop';
import { jalaliYear } from './sample/jalaliYear';
import {
  activityLogs,
  addBusiness,
  businesses,
  memberOf,
  rowsOf,
  type ActivityKind,
  type Business,
} from './server/businesses';
import { now } from './server/clock';
import { filePath, storeFile } from './server/files';
import {
  colour,
  date,
  filled,
  flag,
  ignored,
  listOf,
  number,
  oneOf,
  optional,
  read,
  flat,
  record,
  text,
  upTo,
} from './server/input';
import { listPage } from './server/lists';
import { checkProof } from './server/proof';
import { newId, noteAfterwards, type Kept } from './server/records';
import { refuse } from './server/refusal';
import { allowed, del, get, own, post, put, type Answers } from './server/router';
import { users, type User } from './server/users';
import { staffRoutes } from './staff';

const industries = [
  'RETAIL_SHOP',
  'WHOLESALE',
  'FOOD_AND_DRINK',
  'CLOTHING_AND_FASHION',
  'BEAUTY_AND_HEALTH',
  'BUILDING_AND_DECORATION',
  'MANUFACTURING',
  'AGRICULTURE',
  'TRANSPORT',
  'TOURISM',
  'EDUCATION_AND_TRAINING',
  'SOFTWARE_AND_MEDIA',
  'CONSULTING_SERVICES',
  'OTHER',
];

const currencySymbols: Record<string, string> = { IRR: 'ریال', USD: '$', EUR: '€', GBP: '£', AED: 'د.إ', TRY: '₺' };

const taxTypes = ['PER_ITEM', 'OVERALL_BILL'];

/** A business as its members read it. */
export function companyOf(business: Kept<Business>, user: Kept<User>, origin: string): Company {
  const { logo, signature, seal, ...facts } = business;
  const { settings: _settings, invoiceHeader: _invoiceHeader, templateSettings: _look, ...company } = facts;
  const address = (path?: string) => (path ? origin + path : '');
  return {
    ...company,
    logoUrl: address(logo),
    signatureUrl: address(signature),
    sealUrl: address(seal),
    lastActiveCompany: user.lastActiveBusinessId === business._id,
  };
}

/** What its managers write of a business. */
const companyTexts = {
  name: filled,
  industry: optional(text),
  address: optional(text),
  postalCode: optional(text),
  phone: optional(text),
  mobile: optional(text),
  taxId: optional(text),
  nationalId: optional(text),
  website: optional(text),
  socialNetworks: optional(
    listOf((value): value is { title: string; link: string } => record(value) && text(value.title) && text(value.link)),
  ),
};

const isPercent = (value: unknown): value is number => number(value) && value >= 0 && value <= 100;
const isNumbering = (value: unknown): value is DocumentSettings['numbering'] =>
  record(value) &&
  Object.values(value).every(
    (kind) =>
      record(kind) &&
      flag(kind.enabled) &&
      number(kind.startingNumber) &&
      /^\d{1,15}$/.test(String(kind.startingNumber)),
  );

/** With the digits behind it, a number may have 50 letters. */
const prefix = upTo(30, filled);

/** Whatever is missing here would be missed by each document from then on. */
const settingsShape = {
  currencyCode: oneOf(...Object.keys(currencySymbols)),
  currencyDecimalPlaces: (value: unknown): value is string => text(value) && /^\d$/.test(value),
  currencyformat: (value: unknown): value is string => text(value) && value.length === 2,
  invoiceNumberPrefix: prefix,
  estimateNumberPrefix: prefix,
  expenseNumberPrefix: prefix,
  incomeNumberPrefix: prefix,
  equityNumberPrefix: prefix,
  assetNumberPrefix: prefix,
  liabilityNumberPrefix: prefix,
  invoiceDeliveryNumberPrefix: prefix,
  invoiceTerms: text,
  estimateTerms: text,
  deliveryTerms: text,
  paymentDescription: text,
  taxType: oneOf(...taxTypes),
  taxOverallBillPercent: isPercent,
  incomeTax: isPercent,
  brandColor: colour,
  documentSettings: optional(
    (value): value is DocumentSettings => record(value) && optional(isNumbering)(value.numbering),
  ),
  langDir: optional(oneOf('rtl', 'ltr')),
  // Goes by the code: it stands beside the total of each document, where any other text could name a card to pay to.
  currencySymbol: ignored,
  // These have requests of their own.
  ...{ lang: ignored, deliveryMethods: ignored },
};

const changeSettings = (business: Kept<Business>, changes: Partial<BusinessSettings>) =>
  businesses.put(business, { settings: { ...business.settings, ...changes } });

const saveSettings: Answers<typeof api>['updateBusinessSettings'] = allowed(
  'UPDATE_COMPANY_SETTINGS',
  put('/company/settings/:companyId', ({ business, body }) => {
    const { lang, deliveryMethods } = business.settings;
    const sent = read(body, settingsShape);
    const settings = { ...sent, currencySymbol: currencySymbols[sent.currencyCode], lang, deliveryMethods };
    businesses.put(business, { settings });
  }),
);

const savePrefix = (kind: string, field: keyof BusinessSettings): Answers<typeof api>['updateInvoicePrefix'] =>
  allowed(
    'UPDATE_COMPANY_SETTINGS',
    put(`/company/${kind}/:companyId`, ({ business, body }) => {
      changeSettings(business, read(body, { [field]: prefix }));
    }),
  );

const uploadImage = (kind: 'signature' | 'seal') =>
  allowed(
    'UPLOAD_COMPANY',
    post(`/upload/company-${kind}/:companyId`, ({ business, files }) => {
      businesses.put(business, { [kind]: filePath(storeFile(files.image?.[0])._id) });
    }),
  );

const deleteImage = (kind: 'signature' | 'seal') =>
  allowed(
    'UPLOAD_COMPANY',
    del(`/upload/company-${kind}/:companyId`, ({ business }) => {
      businesses.put(business, { [kind]: undefined });
    }),
  );

function calendarYear() {
  const year = new Date(now()).getFullYear();
  return { fromDate: new Date(year, 0).getTime(), toDate: new Date(year + 1, 0).getTime() - 1 };
}

const activityLog = (path: string, ...kinds: ActivityKind[]) =>
  allowed(
    'GET_COMPANY_USER',
    get(`${path}/:companyId`, ({ business, query }) => {
      const kind = kinds[query.isIncome === 'true' ? 1 : 0];
      const logs = rowsOf(business, activityLogs).filter((log) => log.kind === kind);
      const { rows, ...totals } = listPage(logs, query);
      return { items: rows, ...totals };
    }),
  );
const moneyLog = activityLog('/expenses-history', 'EXPENSE', 'INCOME');

export const companyRoutes: Answers<typeof api> = {
  getCompanyList: get('/company/list', ({ user, origin }) => ({
    items: businesses.filter(({ _id }) => memberOf(_id, user._id)).map((one) => companyOf(one, user, origin)),
  })),
  getIndustryList: get('/company/industries', () => ({ items: industries })),
  createCompany: own.post('/company/create', ({ user, body }) => {
    const sent = read(body, { ...companyTexts, accountingSetting: record });
    const accountingSetting = read(sent.accountingSetting, {
      financialYear: flat,
      inventoryManagementSystem: optional(text),
      inventoryValuationSystem: optional(text),
    });
    const { financialYear } = accountingSetting;
    // The books need a first and a last day. If they are missing, the current year is taken.
    const running = user.lang === 'en' ? calendarYear() : jalaliYear();
    const year = {
      ...financialYear,
      fromDate: date(financialYear.fromDate) ? financialYear.fromDate : running.fromDate,
      toDate: number(financialYear.toDate) ? financialYear.toDate : running.toDate,
      _id: newId(),
      default: true,
      deleted: false,
    };
    const business = addBusiness(user._id, {
      ...sent,
      accountingSetting: { ...accountingSetting, financialYear: [year] },
    });
    return { _id: business._id };
  }),
  updateCompany: allowed(
    'UPDATE_COMPANY',
    put('/company/update/:companyId', ({ business, body }) => {
      const changes = read(body, {
        ...companyTexts,
        ...{ lastActiveCompany: ignored, accountingSetting: ignored },
        // Pictures have requests of their own.
        ...{ logoUrl: ignored, signatureUrl: ignored, sealUrl: ignored },
      });
      businesses.put(business, changes);
      return { message: 'SERVER_BUSINESS_SAVED' };
    }),
  ),
  deleteCompany: own.del('/company/delete/:companyId', (call) => {
    const { business, user } = call;
    if (business.creatorUserId !== user._id) refuse('SERVER_ONLY_OWNER', 403);
    checkProof(call);
    removeBusiness(business._id);
  }),
  getCompanyDetails: get('/company/detail/:companyId', ({ business, user, origin }) => ({
    info: companyOf(business, user, origin),
  })),
  getCompanyStatistics: get('/company/statistics/:companyId', ({ business }) => ({
    data: {
      customersCount: rowsOf(business, customers).length,
      itemsCount: listedItems(business).length,
      invoicesCount: rowsOf(business, invoices).length,
      paymentMethodsCount: rowsOf(business, paymentGateways).length,
      neoBankACounts: bankConnections
        .filter(({ companyId }) => companyId === business._id)
        .flatMap(({ accountDepositNumbers }) => accountDepositNumbers).length,
      hasSharedPeloraPay: rowsOf(business, terminals).some(({ type }) => type === 'SHARED'),
      hasDedicatedPeloraPayPaymentGateway: rowsOf(business, terminals).some(({ type }) => type === 'DEDICATED'),
    },
  })),
  createSampleBusiness: get('/data-importer/create-sample-company', ({ user }) => ({
    _id: (user.lang === 'en' ? addExportShop(user) : addCoffeeShop(user))._id,
  })),
  getCompanySignatureUrl: get('/company/signature-url/:companyId', ({ business, origin }) => ({
    url: business.signature && origin + business.signature,
  })),
  uploadCompanySignature: uploadImage('signature'),
  deleteCompanySignature: deleteImage('signature'),
  uploadCompanySeal: uploadImage('seal'),
  deleteCompanySeal: deleteImage('seal'),

  getBusinessSettings: get('/company/settings/:companyId', ({ business, user }) => {
    const { _id: lastActiveBusinessId } = business;
    if (user.lastActiveBusinessId !== lastActiveBusinessId) {
      noteAfterwards(() => users.put(user, { lastActiveBusinessId }));
    }
    return { info: business.settings };
  }),
  updateBusinessSettings: saveSettings,
  setDefaultBusinessSettings: saveSettings,
  updateInvoicePrefix: savePrefix('invoice-number-prefix', 'invoiceNumberPrefix'),
  updateEstimatePrefix: savePrefix('estimate-number-prefix', 'estimateNumberPrefix'),
  updateExpensePrefix: savePrefix('expense-number-prefix', 'expenseNumberPrefix'),
  updateIncomePrefix: savePrefix('income-number-prefix', 'incomeNumberPrefix'),
  updateLiabilityPrefix: savePrefix('number-prefix/liability', 'liabilityNumberPrefix'),
  updateAssetPrefix: savePrefix('number-prefix/asset', 'assetNumberPrefix'),
  updateEquityPrefix: savePrefix('number-prefix/equity', 'equityNumberPrefix'),
  updateDeliveryNotePrefix: savePrefix('invoice-delivery-number-prefix', 'invoiceDeliveryNumberPrefix'),
  updateBusinessLanguage: allowed(
    'UPDATE_COMPANY_SETTINGS',
    put('/company/languages/:companyId', ({ business, body }) => {
      changeSettings(business, read(body, { lang: oneOf(...languages.map(({ lang }) => lang)) }));
    }),
  ),
  getCurrencySymbolsList: get('/company/currency-symbols', () => ({ currencySymbols })),
  getTaxTypes: get('/company/tax-types', () => ({ items: taxTypes })),

  ...staffRoutes,

  getInvoiceActivityLog: activityLog('/invoice-history/all', 'INVOICE'),
  getEstimateActivityLog: activityLog('/estimate-history', 'ESTIMATE'),
  getItemActivityLog: activityLog('/item-history', 'ITEM'),
  getCustomerActivityLog: activityLog('/customer-history', 'CUSTOMER'),
  getExpenseActivityLog: moneyLog,
  getIncomeActivityLog: moneyLog,
};
