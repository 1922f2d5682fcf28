import { makeAutoObservable } from 'mobx';
import { persistStore } from '@/core/persistence/persistStore';
import { createMMKVStorage } from '@/core/persistence/storage';
import { settings } from '@/core/settings';
import { darkColours, lightColours, type ThemeColours } from './themeColours';

/** Device-wide preferences, the addresses of the services the app links to, and the flags of the server's app settings. */
export class ObservablePreferencesStore {
  useBiometrics = false;
  isDarkmode = false;
  rateUsItems: string[] = [];
  readonly rfiProjectLink = settings.rfiProjectLink;
  readonly invoiceLink = `${settings.webHost}/inv`;
  readonly estimateLink = settings.webHost;
  readonly websiteUrl = settings.websiteUrl;
  readonly minioUrl = settings.minioUrl;
  readonly crispUrl = settings.crispUrl;
  readonly customerClubLink = settings.customerClubLink;
  readonly catalogLink = settings.catalogLink;
  readonly peloraPayLink = settings.peloraPayLink;
  readonly mervaLink = settings.mervaLink;
  readonly unleashUrl = settings.unleashUrl;
  readonly unleasClientKey = settings.unleasClientKey;
  shouldForceUpdate = false;
  isBankEnabled = false;
  isReferralCampaignEnabled = false;
  shouldVerifyMobile = false;

  private readonly restored: Promise<void>;

  constructor() {
    makeAutoObservable<this, 'restored'>(this, { restored: false });
    this.restored = persistStore<ObservablePreferencesStore>(this, {
      name: 'preferencesStore',
      properties: ['useBiometrics', 'isDarkmode'],
      storage: createMMKVStorage(),
    });
  }

  get NEWCOLORS(): ThemeColours {
    return this.isDarkmode ? darkColours : lightColours;
  }

  updateUseBiometrics(value: boolean) {
    this.useBiometrics = value;
  }
  /** "dark" or "light"; any other word changes nothing. */
  updateIsDarkmode(mode: string | undefined) {
    if (mode === 'dark' || mode === 'light') this.isDarkmode = mode === 'dark';
  }
  toggleTheme() {
    this.isDarkmode = !this.isDarkmode;
  }
  updateRateUsItems(items: string[]) {
    this.rateUsItems = items;
  }
  updateShouldForceUpdate(value: boolean) {
    this.shouldForceUpdate = value;
  }
  updateIsBankEnabled(value: boolean) {
    this.isBankEnabled = value;
  }
  updateIsReferralCampaignEnabled(value: boolean) {
    this.isReferralCampaignEnabled = value;
  }
  updateShouldVerifyMobile(value: boolean) {
    this.shouldVerifyMobile = value;
  }

  /** Resolves once the persisted record has been read. */
  getStoredData(): Promise<void> {
    return this.restored;
  }
}

export const preferencesStore = new ObservablePreferencesStore();
