import type { FeatureFlag } from '@/core/flags';
import { collection } from './records';

/** What a developer or a test can change while the backend runs. */
export interface BackendSettings {
  _id: 'settings';
  accessTokenSeconds: number;
  /** How long a replaced refresh token is still taken, for calls that met the same expired token. */
  refreshGraceSeconds: number;
  codeMinutes: number;
  /** How long a user waits before a new code can be asked for. */
  codeWaitSeconds: number;
  appVersion: string;
  forceUpdate: boolean;
  dashboardStructureTimeStamp: number;
  isBankEnabled: boolean;
  isReferralEnabled: boolean;
  /** The national code of whoever proves their identity next: see sample/people.ts. */
  identityPerson: string;
  /** How long the bank works on a new customer. */
  definitionSeconds: number;
  flags: Record<FeatureFlag, boolean>;
  /** Texts by language that the server adds to the app's own tables, such as the code of a running campaign. */
  texts: Record<string, Record<string, string>>;
}

export const initialSettings = (): BackendSettings => ({
  _id: 'settings',
  accessTokenSeconds: 3600,
  refreshGraceSeconds: 30,
  codeMinutes: 2,
  codeWaitSeconds: 60,
  appVersion: '1.0.0',
  forceUpdate: false,
  dashboardStructureTimeStamp: 1,
  isBankEnabled: true,
  isReferralEnabled: true,
  identityPerson: '0081234562',
  definitionSeconds: 0,
  flags: {
    'should-check-internet-status': true,
    'should-check-banking-availability': true,
    merva: true,
    'bank-onboarding': true,
    'disable-bank-card-to-card': false,
    'disable-bank-bill-payment': false,
    'disable-bank-group-transaction': false,
    'disable-bank-open-deposit': false,
    'disable-bank-paya': false,
    'disable-bank-satna': false,
    'show-banking-campaign-code': true,
    'force-mobile-verification': false,
    'allow-inaugurate-deposit': true,
  },
  texts: {},
});

/** Holds a single row. */
export const settingsList = collection<BackendSettings>('settings');

export const backendSettings = () => settingsList[0];
