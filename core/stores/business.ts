import { makeAutoObservable, observableRef, reaction } from 'mobx';
import { persistStore } from '@/core/persistence/persistStore';
import { createMMKVStorage } from '@/core/persistence/storage';
import { keepOwnBusiness, readOwnBusiness } from '@/core/platform/window/ownBusiness';
import { clearAllCoaCacheGlobally } from '@/core/queryClient';
import { settings } from '@/core/settings';
import { fetchTable } from '@/core/texts/fetchTable';
import type { TranslationTable } from '@/core/texts/tables';
import type { Authority } from './authorities';
import { defaultBusinessSettings, defaultCurrency, defaultRolesList } from './businessDefaults';
import { addFields, fieldsOfBusiness, type AreaFields } from './businessFields/all';
import { translationStore } from './translations';
import type { BusinessRole, BusinessSettings, Company, RolesList } from './types';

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
  rolesList: RolesList = defaultRolesList;
  selectedFYId = '';

  // Offered by the forms of every business
  industryList: string[] = [];
  currencyList: Currency[] = [{ code: defaultCurrency.code, symbol: defaultCurrency.symbol }];
  availableLanguages: CompanyLanguage[] = [];

  private readonly restored: Promise<void>;

  constructor() {
    const store = addFields(this);
    makeAutoObservable<this & AreaFields, 'restored'>(store, {
      restored: false,
      // A catalogue may hold every item of the business: it is only ever replaced as a whole.
      catalogList: observableRef,
      selectedCatalogData: observableRef,
    });
    this.restored = persistStore(store, {
      name: 'businessStore',
      properties: [
        'businessData',
        'profileBusinessList',
        'selectedBusinessId',
        'selectedFYId',
        'selectedCatalogId',
        'selectedTerminalId',
      ],
      storage: createMMKVStorage(),
    }).then(() => this.endInitialLoad());
    reaction(
      () => this.selectedBusinessSettings.lang,
      (language) => void this.fetchTranslations(language),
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
  updateRolesList(roles: RolesList) {
    this.rolesList = roles;
  }
  updateSelectedFYId(id: string) {
    this.selectedFYId = id;
  }
  updateIndustryList(value: string[]) {
    this.industryList = value;
  }
  updateCurrencyList(value: Currency[]) {
    this.currencyList = value;
  }
  updateAvailableLanguages(value: CompanyLanguage[]) {
    this.availableLanguages = value;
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
  /** Many pages are open to managers and accountants alone. */
  get isManagerOrAccountant(): boolean {
    return this.role === 'MANAGER' || this.role === 'ACCOUNTANT';
  }
  /** The books and the gateway are open to managers and accountants, and to users without a business. */
  get mayKeepBooks(): boolean {
    return this.isManagerOrAccountant || this.businessData.length === 0;
  }
  get authorities(): string[] | null | undefined {
    return this.role ? this.rolesList[this.role] : null;
  }
  /** Whether the user's role allows one of these. */
  hasAuthority(...codes: Authority[]): boolean {
    return codes.some((code) => this.hasAuthorityByBusinessId(this.selectedBusinessId, code));
  }
  hasAuthorityByBusinessId(id: string, code: Authority): boolean {
    return this.rolesList[this.getRoleByBusinessId(id)]?.includes(code) ?? false;
  }

  /** Takes over the financial years of the selected business. Ends its work before the first wait. */
  async getBusinessInitialData(_id: string): Promise<void> {
    const years = this.selectedBusiness?.accountingSetting?.financialYear?.filter(({ deleted }) => !deleted);
    if (years) {
      this.updateSelectedFYId((years.find((year) => year.default) ?? years[0])?._id ?? '');
      businessStore.updateFinancialYears(years);
    }
  }

  /** The server's texts in the language of the selected business's documents. */
  get businessTranslations(): TranslationTable {
    return translationStore.getTranslations(this.selectedBusinessSettings.lang);
  }
  /** Fetches the texts of a language that documents speak, unless they are at hand. */
  async fetchTranslations(language: string): Promise<void> {
    await translationStore.getStoredData();
    if (!language || translationStore.hasTranslations(language)) return;
    try {
      const table = await fetchTable(`${settings.apiHost}/api/v1`, language);
      if (table) translationStore.setTranslations(language, table);
    } catch {
      // The built-in texts serve.
    }
  }

  /** Resolves once the persisted record has been read. */
  getStoredData(): Promise<void> {
    return this.restored;
  }

  /** Puts back to its default whatever was loaded for one business. */
  resetBusinessCaches() {
    this.selectedFYId = '';
    clearAllCoaCacheGlobally();
    this.selectedBusinessSettings = defaultBusinessSettings();
    this.settingsBusinessId = '';
    Object.assign(this, fieldsOfBusiness());
  }
  private endInitialLoad() {
    this.isInitialLoad = false;
    const own = readOwnBusiness();
    if (own && this.businessData.some(({ _id }) => _id === own)) this.selectedBusinessId = own;
    keepOwnBusiness(this.selectedBusinessId);
  }
}

export const businessStore = new ObservableBusinessStore() as ObservableBusinessStore & AreaFields;

/**
 * Runs to its end inside the call that selects a business, unless that call stands in a larger store action: select
 * first, then write the business's settings and year.
 */
function handleSelectedBusinessChange(id: string) {
  if (businessStore.isInitialLoad) {
    if (id) businessStore.pendingBusinessIdForDataLoad = id;
    return;
  }
  keepOwnBusiness(id);
  businessStore.resetBusinessCaches();
  if (id) void businessStore.getBusinessInitialData(id);
}
