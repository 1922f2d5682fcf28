import { makeAutoObservable, observableRef, reaction } from 'mobx';
import { persistStore } from '@/core/persistence/persistStore';
import { createMMKVStorage } from '@/core/persistence/storage';
import { clearAllCoaCacheGlobally } from '@/core/queryClient';
import { settings } from '@/core/settings';
import { fetchTable } from '@/core/texts/fetchTable';
import { getTranslationFile, type TranslationTable } from '@/core/texts/tables';
import type { Authority } from './authorities';
import {
  defaultBusinessSettings,
  defaultCurrency,
  defaultRolesList,
  defaultTemplateSettings,
} from './businessDefaults';
import type {
  BusinessRole,
  BusinessSettings,
  Company,
  FinancialYear,
  RolesList,
  ServerRecord,
  TemplateSettings,
} from './types';

export interface Currency {
  code: string;
  symbol: string;
}

/** A language that a business's documents can speak. */
export interface CompanyLanguage {
  name: string;
  lang: string;
  dir: 'rtl' | 'ltr';
}

/**
 * Everything that belongs to the user's businesses: their list, the user's role in each, and the selected one with
 * its settings, financial year and caches. Selecting another business empties every cache of the old one.
 */
export class ObservableBusinessStore {
  businessData: Company[] = [];
  selectedBusinessId = '';
  isInitialLoad = true;
  /** A business restored at start, whose data waits for the session check. */
  pendingBusinessIdForDataLoad: string | null = null;
  profileBusinessList: BusinessRole[] = [];
  selectedBusinessSettings = defaultBusinessSettings();
  /** The business whose server settings `selectedBusinessSettings` holds; empty while it holds the defaults. */
  settingsBusinessId = '';
  businessTranslations: TranslationTable = {};
  rolesList: RolesList = defaultRolesList;
  selectedFYId = '';
  isLoadingBusinessData = false;
  _selectedBankToken = '';

  // Lists of the server that several screens share
  industryList: string[] = [];
  customerTypes: string[] = [];
  customerCategories: ServerRecord[] = [];
  crmGroupList: ServerRecord[] = [];
  hasFetchedCrmGroupList = false;
  itemTypes: string[] = [];
  invoiceTypes: string[] = [];
  estimateListFirstPage: ServerRecord[] = [];
  hasFetchedEstimatesBefore = false;
  paymentMethods: ServerRecord[] = [];
  paymentGateways: ServerRecord[] = [];
  hasFetchedPaymentGateways = false;
  expenseNotificationTypes: string[] = [];
  expensePaymentTypes: string[] = [];
  expenseFrequencyTypes: string[] = [];
  expenseDefaultCategories: ServerRecord[] = [];
  expenseListFirstPage: ServerRecord[] = [];
  hasFetchedExpensesBefore = false;
  incomeNotificationTypes: string[] = [];
  incomePaymentTypes: string[] = [];
  incomeFrequencyTypes: string[] = [];
  incomeDefaultCategories: ServerRecord[] = [];
  incomeListFirstPage: ServerRecord[] = [];
  hasFetchedIncomesBefore = false;
  estimateStates: string[] = [];
  invoiceStates: string[] = [];
  purchaseInvoiceStates: string[] = [];
  currencyList: Currency[] = [{ code: defaultCurrency.code, symbol: defaultCurrency.symbol }];
  availableLanguages: CompanyLanguage[] = [];
  reportData: ServerRecord[] = [];
  kpiData: ServerRecord[] = [];
  financialYears: FinancialYear[] = [];
  hasFetchedFinanchialYears = false;
  accountTypes: ServerRecord[] = [];
  accountTypePrefixes: ServerRecord[] = [];
  quickExpenseFrom: ServerRecord[] = [];
  quickIncomeTo: ServerRecord[] = [];
  expenseLabels: ServerRecord[] = [];
  incomeLabels: ServerRecord[] = [];
  shouldFetchTodayInvoice = true;
  templateSettings: TemplateSettings = defaultTemplateSettings();
  hasFetchedTemplateSettings = false;
  catalogList: ServerRecord[] = [];
  hasFetchedCatalogs = false;
  selectedCatalogId = '';
  selectedCatalogData: ServerRecord = {};
  checkReceivedStatus: string[] = [];
  checkIssuedStatus: string[] = [];

  // The bank session of the selected business, in memory only
  selectedBankDetailsObj: ServerRecord = {};
  bankLoginCallback: (() => void) | null = null;
  shouldRunBiometrics = true;
  hasSavedTokenBiometrics = false;
  hasFetchedBankDataBefore = false;
  hasFetchedTolvarDataBefore = false;
  isTolvarEnabled = false;
  bills: ServerRecord[] = [];
  hasFetchedBillsBefore = false;

  // Payment-gateway terminals
  hasFetchedPeloraPayDataBefore = false;
  selectedTerminalId = '';
  payTerminals: ServerRecord[] = [];

  private readonly restored: Promise<void>;

  constructor() {
    makeAutoObservable<this, 'restored'>(this, { restored: false, businessTranslations: observableRef });
    this.restored = persistStore<ObservableBusinessStore>(this, {
      name: 'businessStore',
      properties: [
        'selectedBusinessId',
        'selectedFYId',
        'selectedCatalogId',
        'businessTranslations',
        'selectedTerminalId',
      ],
      storage: createMMKVStorage(),
    }).then(() => this.endInitialLoad());
    reaction(
      () => this.selectedBusinessSettings.lang,
      (language) => void this.fetchTranslations(language),
    );
    reaction(
      () => this.selectedFYId,
      () => this.forgetQuickAccounts(),
    );
    reaction(() => this.selectedBusinessId, handleSelectedBusinessChange);
  }

  updateBusinessData(companies: Company[]) {
    this.businessData = companies;
  }
  updateSelectedBusinessId(id: string) {
    this.selectedBusinessId = id;
  }
  updateProfileBusinessList(roles: BusinessRole[]) {
    this.profileBusinessList = roles;
  }
  /** `businessId` is given with settings that come from the server. */
  updateSelectedBusinessSettings(value: BusinessSettings, businessId = this.settingsBusinessId) {
    this.selectedBusinessSettings = value;
    this.settingsBusinessId = businessId;
  }
  updateBusinessTranslations(table: TranslationTable) {
    this.businessTranslations = table;
  }
  updateRolesList(roles: RolesList) {
    this.rolesList = roles;
  }
  updateSelectedFYId(id: string) {
    this.selectedFYId = id;
  }
  setIsLoadingBusinessData(value: boolean) {
    this.isLoadingBusinessData = value;
  }
  /** The bank session token, already enciphered by its owner. */
  updateSelectedBankToken(token: string) {
    this._selectedBankToken = token;
  }
  get selectedBankToken(): string {
    return this._selectedBankToken;
  }

  // Lists of the server that several screens share
  updateIndustryList(value: string[]) {
    this.industryList = value;
  }
  updateCustomerTypes(value: string[]) {
    this.customerTypes = value;
  }
  updateCustomerCategories(value: ServerRecord[]) {
    this.customerCategories = value;
  }
  updateCrmGroupList(value: ServerRecord[]) {
    this.crmGroupList = value;
  }
  updateHasFetchedCrmGroupList(value: boolean) {
    this.hasFetchedCrmGroupList = value;
  }
  updateItemTypes(value: string[]) {
    this.itemTypes = value;
  }
  updateInvoiceTypes(value: string[]) {
    this.invoiceTypes = value;
  }
  updateEstimateListFirstPage(value: ServerRecord[]) {
    this.estimateListFirstPage = value;
  }
  updateHasFetchedEstimatesBefore(value: boolean) {
    this.hasFetchedEstimatesBefore = value;
  }
  updatePaymentMethods(value: ServerRecord[]) {
    this.paymentMethods = value;
  }
  updatePaymentGateways(value: ServerRecord[]) {
    this.paymentGateways = value;
  }
  updateHasFetchedPaymentGateways(value: boolean) {
    this.hasFetchedPaymentGateways = value;
  }
  updateExpenseNotificationTypes(value: string[]) {
    this.expenseNotificationTypes = value;
  }
  updateExpensePaymentTypes(value: string[]) {
    this.expensePaymentTypes = value;
  }
  updateExpenseFrequencyTypes(value: string[]) {
    this.expenseFrequencyTypes = value;
  }
  updateExpenseDefaultCategories(value: ServerRecord[]) {
    this.expenseDefaultCategories = value;
  }
  updateExpenseListFirstPage(value: ServerRecord[]) {
    this.expenseListFirstPage = value;
  }
  updateHasFetchedExpensesBefore(value: boolean) {
    this.hasFetchedExpensesBefore = value;
  }
  updateIncomeNotificationTypes(value: string[]) {
    this.incomeNotificationTypes = value;
  }
  updateIncomePaymentTypes(value: string[]) {
    this.incomePaymentTypes = value;
  }
  updateIncomeFrequencyTypes(value: string[]) {
    this.incomeFrequencyTypes = value;
  }
  updateIncomeDefaultCategories(value: ServerRecord[]) {
    this.incomeDefaultCategories = value;
  }
  updateIncomeListFirstPage(value: ServerRecord[]) {
    this.incomeListFirstPage = value;
  }
  updateHasFetchedIncomesBefore(value: boolean) {
    this.hasFetchedIncomesBefore = value;
  }
  updateEstimateState(value: string[]) {
    this.estimateStates = value;
  }
  updateInvoiceState(value: string[]) {
    this.invoiceStates = value;
  }
  updatePurchaseInvoiceState(value: string[]) {
    this.purchaseInvoiceStates = value;
  }
  updateCurrencyList(value: Currency[]) {
    this.currencyList = value;
  }
  updateAvailableLanguages(value: CompanyLanguage[]) {
    this.availableLanguages = value;
  }
  updateRerportData(value: ServerRecord[]) {
    this.reportData = value;
  }
  updateKPIData(value: ServerRecord[]) {
    this.kpiData = value;
  }
  updateFinancialYears(value: FinancialYear[]) {
    this.financialYears = value;
  }
  updateHasFetchedFinanchialYears(value: boolean) {
    this.hasFetchedFinanchialYears = value;
  }
  updateAccountTypes(value: ServerRecord[]) {
    this.accountTypes = value;
  }
  updateAccountTypePrefixes(value: ServerRecord[]) {
    this.accountTypePrefixes = value;
  }
  updateQuickExpenseFrom(value: ServerRecord[]) {
    this.quickExpenseFrom = value;
  }
  updateQuickIncomeTo(value: ServerRecord[]) {
    this.quickIncomeTo = value;
  }
  updateExpenseLabels(value: ServerRecord[]) {
    this.expenseLabels = value;
  }
  updateIncomeLabels(value: ServerRecord[]) {
    this.incomeLabels = value;
  }
  updateShouldFetchTodayInvoice(value: boolean) {
    this.shouldFetchTodayInvoice = value;
  }
  updateTemplateSettings(value: TemplateSettings) {
    this.templateSettings = value;
  }
  updateHasFetchedTemplateSettings(value: boolean) {
    this.hasFetchedTemplateSettings = value;
  }
  updateCatalogList(value: ServerRecord[]) {
    this.catalogList = value;
  }
  updateHasFetchedCatalogs(value: boolean) {
    this.hasFetchedCatalogs = value;
  }
  updateSelectedCatalogId(value: string) {
    this.selectedCatalogId = value;
  }
  updateSelectedCatalogData(value: ServerRecord) {
    this.selectedCatalogData = value;
  }
  updateCheckReceivedStatus(value: string[]) {
    this.checkReceivedStatus = value;
  }
  updateCheckIssuedStatus(value: string[]) {
    this.checkIssuedStatus = value;
  }

  // The bank session of the selected business, in memory only
  updateSelectedBankDetailsObj(value: ServerRecord) {
    this.selectedBankDetailsObj = value;
  }
  updateBankLoginCallback(value: (() => void) | null) {
    this.bankLoginCallback = value;
  }
  updateShouldRunBiometrics(value: boolean) {
    this.shouldRunBiometrics = value;
  }
  updateHasSavedTokenBiometrics(value: boolean) {
    this.hasSavedTokenBiometrics = value;
  }
  updateHasFetchedBankDataBefore(value: boolean) {
    this.hasFetchedBankDataBefore = value;
  }
  updateHasFetchedTolvarDataBefore(value: boolean) {
    this.hasFetchedTolvarDataBefore = value;
  }
  updateIsTolvarEnabled(value: boolean) {
    this.isTolvarEnabled = value;
  }
  updateBills(value: ServerRecord[]) {
    this.bills = value;
  }
  updateHasFetchedBillsBefore(value: boolean) {
    this.hasFetchedBillsBefore = value;
  }

  // Payment-gateway terminals
  updateHasFetchedPeloraPayDataBefore(value: boolean) {
    this.hasFetchedPeloraPayDataBefore = value;
  }
  updateSelectedTerminalId(value: string) {
    this.selectedTerminalId = value;
  }
  updatePayTerminals(value: ServerRecord[]) {
    this.payTerminals = value;
  }

  updateSingleBusinessInPlace(id: string, patch: Partial<Company>) {
    const company = this.businessData.find(({ _id }) => _id === id);
    if (company) Object.assign(company, patch);
  }
  /** Brings the list in line with the server's, keeping the records that views hold. */
  refreshBusinessDataSilently(list: Company[] | undefined) {
    if (!Array.isArray(list)) return;
    for (const fetched of list) {
      const company = this.businessData.find(({ _id }) => _id === fetched._id);
      if (company) Object.assign(company, fetched);
      else this.businessData.push(fetched);
    }
    for (let index = this.businessData.length - 1; index >= 0; index -= 1) {
      if (!list.some(({ _id }) => _id === this.businessData[index]._id)) this.businessData.splice(index, 1);
    }
  }

  get selectedBusiness(): Company | null | undefined {
    return this.selectedBusinessId ? this.businessData.find(({ _id }) => _id === this.selectedBusinessId) : null;
  }
  get selectedBusinessData(): Company | null {
    return this.selectedBusiness ?? null;
  }

  get hasSelectedBusiness(): boolean {
    return this.businessData.length > 0 && Boolean(this.selectedBusinessId);
  }

  getRoleByBusinessId(id: string): string {
    return this.profileBusinessList.find(({ companyId }) => companyId === id)?.role ?? '';
  }
  /** The user's role in the selected business. */
  get role(): string | null {
    return this.getRoleByBusinessId(this.selectedBusinessId) || null;
  }
  /** Much is open to managers and accountants alone. */
  get isManagerOrAccountant(): boolean {
    return this.role === 'MANAGER' || this.role === 'ACCOUNTANT';
  }
  get authorities(): string[] | null | undefined {
    return this.role ? this.rolesList[this.role] : null;
  }
  hasAuthority(code: Authority): boolean {
    return this.hasAuthorityByBusinessId(this.selectedBusinessId, code);
  }
  hasAuthorityByBusinessId(id: string, code: Authority): boolean {
    return this.rolesList[this.getRoleByBusinessId(id)]?.includes(code) ?? false;
  }

  /** Selects the default financial year of the selected business. Ends its work before the first wait. */
  async getBusinessInitialData(_id: string): Promise<void> {
    const years = this.selectedBusiness?.accountingSetting?.financialYear;
    if (years) this.updateSelectedFYId((years.find((year) => year.default) ?? years[0])?._id ?? '');
    this.setIsLoadingBusinessData(false);
  }

  /** Fetches the texts of the selected business's documents. A table that comes after the language changed is dropped. */
  async fetchTranslations(language: string): Promise<void> {
    if (!language) return;
    let table: TranslationTable | null = null;
    try {
      table = await fetchTable(`${settings.apiHost}/api/v1`, language);
    } catch {
      // The table at hand, or the built-in one, serves.
    }
    if (this.selectedBusinessSettings.lang !== language) return;
    if (table) this.updateBusinessTranslations(table);
    else if (Object.keys(this.businessTranslations).length === 0) {
      this.updateBusinessTranslations(getTranslationFile(language));
    }
  }

  /** Ends when the persisted record has been read. */
  getStoredData(): Promise<void> {
    return this.restored;
  }

  /** Puts back to its default whatever was loaded for one business. */
  resetBusinessCaches() {
    this.selectedFYId = '';
    this.financialYears = [];
    this.hasFetchedFinanchialYears = false;
    clearAllCoaCacheGlobally();
    this.estimateListFirstPage = [];
    this.hasFetchedEstimatesBefore = false;
    this.expenseListFirstPage = [];
    this.hasFetchedExpensesBefore = false;
    this.incomeListFirstPage = [];
    this.hasFetchedIncomesBefore = false;
    this.paymentGateways = [];
    this.hasFetchedPaymentGateways = false;
    this.expenseLabels = [];
    this.incomeLabels = [];
    this.hasFetchedPeloraPayDataBefore = false;
    this.selectedTerminalId = '';
    this.payTerminals = [];
    this.bills = [];
    this.hasFetchedBillsBefore = false;
    this.selectedBusinessSettings = defaultBusinessSettings();
    this.settingsBusinessId = '';
    this.reportData = [];
    this.kpiData = [];
    this.crmGroupList = [];
    this.hasFetchedCrmGroupList = false;
    this.templateSettings = defaultTemplateSettings();
    this.hasFetchedTemplateSettings = false;
    this.shouldFetchTodayInvoice = true;
    this.catalogList = [];
    this.hasFetchedCatalogs = false;
    this.selectedCatalogId = '';
    this.selectedCatalogData = {};
    this._selectedBankToken = '';
    this.selectedBankDetailsObj = {};
    this.shouldRunBiometrics = true;
    this.hasSavedTokenBiometrics = false;
    this.hasFetchedBankDataBefore = false;
    this.hasFetchedTolvarDataBefore = false;
    this.isTolvarEnabled = false;
    this.forgetQuickAccounts();
  }
  /** The accounts offered first belong to one business and one financial year. */
  private forgetQuickAccounts() {
    this.quickExpenseFrom = [];
    this.quickIncomeTo = [];
  }
  private endInitialLoad() {
    this.isInitialLoad = false;
  }
}

export const businessStore = new ObservableBusinessStore();

/**
 * Runs to its end inside the call that selects a business, unless that call stands in a larger store action: select
 * first, then write the business's settings and year.
 */
function handleSelectedBusinessChange(id: string) {
  if (businessStore.isInitialLoad) {
    if (id) businessStore.pendingBusinessIdForDataLoad = id;
    return;
  }
  businessStore.resetBusinessCaches();
  if (id) void businessStore.getBusinessInitialData(id);
}
