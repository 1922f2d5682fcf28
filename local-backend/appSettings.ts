import type * as api from '@/api/appSettings';
import { get, open, type Answers } from './server/router';
import { backendSettings } from './server/settings';
import { translationVersion } from './translation';

export const appSettingRoutes: Answers<typeof api> = {
  getAppSettings: get('/app-setting/app-version', () => {
    const { appVersion, forceUpdate, dashboardStructureTimeStamp } = backendSettings();
    return {
      itemInfo: { appVersion, forceUpdate, dashboardStructureTimeStamp, translationVersion: translationVersion() },
    };
  }),
  getBankStatus: open.get('/app-setting/banking-status', () => ({
    itemInfo: { isEnable: backendSettings().isBankEnabled },
  })),
  getReferralCampaignStatus: open.get('/app-setting/referral-status', () => ({
    itemInfo: { isEnable: backendSettings().isReferralEnabled },
  })),
};
