import { makeAutoObservable, observableRef, reaction } from 'mobx';
import { persistStore } from '@/core/persistence/persistStore';
import { createMMKVStorage, deviceStorage } from '@/core/persistence/storage';
import { settings } from '@/core/settings';
import { fetchTable } from '@/core/texts/fetchTable';
import { effectiveLanguage, type Language } from '@/core/texts/language';
import type { TranslationTable } from '@/core/texts/tables';
import { translationStore } from './translations';
import type { BusinessInvitation } from './types';

/** A bank card that was ordered on this device. */
interface OrderedCard {
  /** The bank's process. */
  id: string;
  depositNumber: string;
  /** Who ordered it: the list outlives a sign-out, and others must not see it. */
  userId: string;
  /** How many cards the deposit had when this one was ordered. Once it has more, the order is complete. */
  cardsBefore?: number;
}

/** The signed-in user, the flags that raise the start-up gates, and the interface's language. */
export class ObservableUserAccountStore {
  id = '';
  token = '';
  refreshToken = '';
  firstName = '';
  lastName = '';
  fullname = '';
  email = '';
  mobile = '';
  selectedLang = '';
  avatarUrl = '';
  avatarBase64 = '';
  nationalId = '';
  hasSkippedBefore = false;
  hasNetworkProblems = false;
  hasSessionExpired = false;
  hasInvitesPending = false;
  businessInviteList: BusinessInvitation[] = [];
  baseUrl = `${settings.apiHost}/api/v1`;
  baseUrlv2 = `${settings.apiHost}/api/v2`;
  webBaseUrl = settings.webHost;
  networkProblemMessage = 'Not Set';
  referralCode = '';
  loyaltyPoint = 0;
  dashboardTimestamp: number | string | null = null;
  dashboardStructure: unknown[] = [];
  campaigns: unknown[] = [];
  /** Ids of businesses that home needn't lead any more. */
  businessesWithAllSteps: string[] = [];
  showBusinessSteps = true;
  showBusinessVideo = true;
  hasShownRateUs = false;
  showIranAccess = false;
  cardRequests: OrderedCard[] = [];
  cardActivations: string[] = [];

  private readonly restored: Promise<void>;

  constructor() {
    makeAutoObservable<this, 'restored'>(this, {
      restored: false,
      dashboardStructure: observableRef,
      campaigns: observableRef,
    });
    const record = persistStore<ObservableUserAccountStore>(this, {
      name: 'userAccountStore',
      properties: [
        'id',
        'token',
        'refreshToken',
        'hasSkippedBefore',
        'email',
        'selectedLang',
        'showBusinessSteps',
        'showBusinessVideo',
        'cardRequests',
        'hasShownRateUs',
      ],
      storage: createMMKVStorage(),
      isShared: true,
    });
    // Kept apart from the user's secrets, as it needs no cipher, and needn't be written with every new token.
    const home = persistStore<ObservableUserAccountStore>(this, {
      name: 'home',
      properties: ['dashboardStructure', 'dashboardTimestamp', 'campaigns', 'businessesWithAllSteps'],
      storage: deviceStorage,
    });
    this.restored = Promise.all([record, home]).then(() => undefined);
    reaction(
      () => this.selectedLang,
      (language, previous) => {
        // At the start the language is only restored, and its table is here already.
        if (previous) void this.fetchTranslations(language);
      },
    );
  }

  updateId(value: string) {
    this.id = value;
  }
  updateToken(value: string) {
    this.token = value;
  }
  updateRefreshToken(value: string) {
    this.refreshToken = value;
  }
  updateFirstname(value: string) {
    this.firstName = value;
  }
  updateLastname(value: string) {
    this.lastName = value;
  }
  updateFullname(value: string) {
    this.fullname = value;
  }
  updateEmail(value: string) {
    this.email = value;
  }
  updateMobile(value: string) {
    this.mobile = value;
  }
  updateSelectedLang(value: string) {
    this.selectedLang = value;
  }
  updateAvatarUrl(value: string) {
    this.avatarUrl = value;
  }
  updateAvatarBase64(value: string) {
    this.avatarBase64 = value;
  }
  updateNationalId(value: string) {
    this.nationalId = value;
  }
  updateHasSkippedBefore(value: boolean) {
    this.hasSkippedBefore = value;
  }
  updateHasNetworkProblems(value: boolean) {
    this.hasNetworkProblems = value;
  }
  updateHasSessionExpired(value: boolean) {
    this.hasSessionExpired = value;
  }
  updateHasInvitesPending(value: boolean) {
    this.hasInvitesPending = value;
  }
  updateBusinessInviteList(value: BusinessInvitation[]) {
    this.businessInviteList = value;
  }
  updateBaseUrl(value: string) {
    this.baseUrl = value;
  }
  updateBaseUrlV2(value: string) {
    this.baseUrlv2 = value;
  }
  updateWebBaseUrl(value: string) {
    this.webBaseUrl = value;
  }
  updateNetworkProblemMessage(value: string) {
    this.networkProblemMessage = value;
  }
  updateReferralCode(value: string) {
    this.referralCode = value;
  }
  updateLoyaltyPoint(value: number) {
    this.loyaltyPoint = value;
  }
  updateDashboardTimestamp(value: number | string | null) {
    this.dashboardTimestamp = value;
  }
  updateDashboardStructue(value: unknown[]) {
    this.dashboardStructure = value;
  }
  updateCampaigns(value: unknown[]) {
    this.campaigns = value;
  }
  updateShowBusinessSteps(value: boolean) {
    this.showBusinessSteps = value;
  }
  noteAllSteps(businessId: string) {
    this.businessesWithAllSteps = [...this.businessesWithAllSteps, businessId];
  }
  updateShowBusinessVideo(value: boolean) {
    this.showBusinessVideo = value;
  }
  updateHasSHownRateUs(value: boolean) {
    this.hasShownRateUs = value;
  }
  updateShowIranAccess(value: boolean) {
    this.showIranAccess = value;
  }
  updateCardRequests(entry: OrderedCard) {
    this.cardRequests = [...this.cardRequests, entry];
  }
  updateCardActivations(cardNumber: string) {
    this.cardActivations = [...this.cardActivations, cardNumber];
  }

  /** The language the interface speaks: the chosen one, else the build's own. */
  get language(): Language {
    return effectiveLanguage(this.selectedLang);
  }
  /** The direction belongs to the language. Empty while none is chosen. */
  get selectedLangDir(): 'rtl' | 'ltr' | '' {
    return this.selectedLang && (this.isPersian ? 'rtl' : 'ltr');
  }
  /** Persian font, Jalali dates, amounts in toman words. */
  get isPersian(): boolean {
    return this.language === 'fa';
  }

  get translations(): TranslationTable {
    return translationStore.getTranslations(this.language);
  }
  get translationVersion(): string {
    return translationStore.getTranslationVersion();
  }
  updateTranslations(table: TranslationTable) {
    translationStore.setTranslations(this.language, table);
  }
  updateTranslationVersion(version: string | number) {
    translationStore.setTranslationVersion(version);
  }
  /**
   * Fetches the interface texts of a language. A table that arrives after another language was chosen is kept
   * for its own language.
   */
  async fetchTranslations(language: string): Promise<{ success: boolean } | undefined> {
    try {
      const table = await fetchTable(this.baseUrl, language);
      if (table) translationStore.setTranslations(language || this.language, table);
      return { success: true };
    } catch {
      // The built-in table stands in, so there is always something to show.
      return undefined;
    }
  }

  /** Resolves once the persisted record has been read. */
  getStoredData(): Promise<void> {
    return this.restored;
  }
}

export const userAccountStore = new ObservableUserAccountStore();
