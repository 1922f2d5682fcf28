import { apiRequest } from '@/core/request/apiRequest';

/** What the server announces to every installed app. */
export interface AppSettings {
  /** The latest published version. */
  appVersion?: string;
  /** An older app must be updated before anything else. */
  forceUpdate?: boolean;
  /** Changes whenever the home structure changes. */
  dashboardStructureTimeStamp?: number | string;
  translationVersion?: number | string;
}

export const getAppSettings = () =>
  apiRequest<{ itemInfo: AppSettings }>('getAppSettings', { path: '/app-setting/app-version' });

/** Whether banking is available. */
export const getBankStatus = () =>
  apiRequest<{ itemInfo: { isEnable: boolean } }>('getBankStatus', {
    path: '/app-setting/banking-status',
    isPublic: true,
  });

/** Whether users can earn by inviting others. */
export const getReferralCampaignStatus = () =>
  apiRequest<{ itemInfo: { isEnable: boolean } }>('getReferralCampaignStatus', {
    path: '/app-setting/referral-status',
    isPublic: true,
  });
