import { accountingFields } from './accounting';
import { bankingFields } from './banking';
import { billFields } from './bills';
import { catalogueFields } from './catalogue';
import { customerFields } from './customers';
import { estimateFields } from './estimates';
import { gatewayFields } from './gateway';
import { invoiceFields } from './invoices';
import { paymentFields } from './payments';
import { purchaseFields } from './purchases';
import { reportFields } from './reports';
import { treasuryFields } from './treasury';

/**
 * What the areas keep in the business store, each in a file of its own: `common` is the same for all businesses of the
 * user, `ofBusiness` goes back to its defaults when another one is selected.
 */
const commonFields = () => ({
  ...accountingFields.common(),
  ...bankingFields.common(),
  ...billFields.common(),
  ...catalogueFields.common(),
  ...customerFields.common(),
  ...estimateFields.common(),
  ...gatewayFields.common(),
  ...invoiceFields.common(),
  ...paymentFields.common(),
  ...purchaseFields.common(),
  ...reportFields.common(),
  ...treasuryFields.common(),
});

export const fieldsOfBusiness = () => ({
  ...accountingFields.ofBusiness(),
  ...bankingFields.ofBusiness(),
  ...billFields.ofBusiness(),
  ...catalogueFields.ofBusiness(),
  ...customerFields.ofBusiness(),
  ...estimateFields.ofBusiness(),
  ...gatewayFields.ofBusiness(),
  ...invoiceFields.ofBusiness(),
  ...paymentFields.ofBusiness(),
  ...purchaseFields.ofBusiness(),
  ...reportFields.ofBusiness(),
  ...treasuryFields.ofBusiness(),
});

type Fields = ReturnType<typeof commonFields> & ReturnType<typeof fieldsOfBusiness>;

/** Each setter of the business store, and the field that it sets. */
const setters = {
  updateAccountTypes: 'accountTypes',
  updateAccountTypePrefixes: 'accountTypePrefixes',
  updateFinancialYears: 'financialYears',
  updateHasFetchedFinanchialYears: 'hasFetchedFinanchialYears',
  updateBankLoginCallback: 'bankLoginCallback',
  updateSelectedBankToken: 'selectedBankToken',
  updateSelectedBankDetailsObj: 'selectedBankDetailsObj',
  updateShouldRunBiometrics: 'shouldRunBiometrics',
  updateHasSavedTokenBiometrics: 'hasSavedTokenBiometrics',
  updateHasFetchedBankDataBefore: 'hasFetchedBankDataBefore',
  updateHasFetchedTolvarDataBefore: 'hasFetchedTolvarDataBefore',
  updateIsTolvarEnabled: 'isTolvarEnabled',
  updateBills: 'bills',
  updateHasFetchedBillsBefore: 'hasFetchedBillsBefore',
  updateCatalogList: 'catalogList',
  updateHasFetchedCatalogs: 'hasFetchedCatalogs',
  updateSelectedCatalogId: 'selectedCatalogId',
  updateSelectedCatalogData: 'selectedCatalogData',
  updateCustomerTypes: 'customerTypes',
  updateCustomerCategories: 'customerCategories',
  updateCrmGroupList: 'crmGroupList',
  updateHasFetchedCrmGroupList: 'hasFetchedCrmGroupList',
  updateEstimateState: 'estimateStates',
  updateHasFetchedPeloraPayDataBefore: 'hasFetchedPeloraPayDataBefore',
  updateSelectedTerminalId: 'selectedTerminalId',
  updatePayTerminals: 'payTerminals',
  updateInvoiceState: 'invoiceStates',
  updateTemplateSettings: 'templateSettings',
  updateHasFetchedTemplateSettings: 'hasFetchedTemplateSettings',
  updatePaymentGateways: 'paymentGateways',
  updateHasFetchedPaymentGateways: 'hasFetchedPaymentGateways',
  updatePurchaseInvoiceState: 'purchaseInvoiceStates',
  updateKPIData: 'kpiData',
  updateCheckReceivedStatus: 'checkReceivedStatus',
  updateCheckIssuedStatus: 'checkIssuedStatus',
} as const satisfies Record<string, keyof Fields>;

type Setters = { [Name in keyof typeof setters]: (value: Fields[(typeof setters)[Name]]) => void };

export type AreaFields = Fields & Setters;

/** Gives the store the areas' fields and their setters. */
export function addFields<T extends object>(store: T): T & AreaFields {
  const methods = Object.entries(setters).map(([name, field]) => [
    name,
    (value: unknown) => void Object.assign(store, { [field]: value }),
  ]);
  return Object.assign(store, commonFields(), fieldsOfBusiness(), Object.fromEntries(methods) as Setters);
}
