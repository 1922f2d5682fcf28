import type * as api from '@/api/appSettings';
import { get, open, type Answers } from './server/router';
import { backendSettings } from './server/settings';
import { translationVersion } from './translation';

export const appSettingRoutes: Answers<typeof api> = {
  getAppSettings: get('/app-setting/app-version', ({ user }) => {
    const { appVersion, forceUpdate, dashboardStructureTimeStamp } = backendSettings();
    return {
      itemInfo: {
        appVersion,
        forceUpdate,
        // The words in the slides are in the user's language.
        dashboardStructureTimeStamp:
          user.lang === 'en' ? `${dashboardStructureTimeStamp} en` : dashboardStructureTimeStamp,
        translationVersion: translationVersion(),
      },
    };
  }),
  getBankStatus: open.get('/app-setting/banking-status', () => ({
    itemInfo: { isEnable: backendSettings().isBankEnabled },
  })),
  getReferralCampaignStatus: open.get('/app-setting/referral-status', () => ({
    itemInfo: { isEnable: backendSettings().isReferralEnabled },
  })),
};
