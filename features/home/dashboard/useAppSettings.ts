import { useEffect, useState } from 'react';
import { getAppSettings } from '@/api/appSettings';
import { BuildFlags } from '@/core/buildFlags';
import { flagStore } from '@/core/flags';
import { getAppVersion } from '@/core/platform/deviceFacts';
import { deviceStore } from '@/core/stores/device';
import { preferencesStore } from '@/core/stores/preferences';
import { needsMobileVerification } from '@/features/home/prompts/needsMobileVerification';
import { compareVersions } from '@/features/home/prompts/versions';
import { refreshDashboard } from './refreshDashboard';
import { refreshTexts } from './refreshTexts';

/** What the app asks of the user by itself, one thing at a time. */
export type HomePrompt = 'update' | 'verifyMobile' | 'bankCampaign';

/** The text tables are looked at once in a run of the app. */
let hasCheckedTexts = false;

/**
 * Brings what the server keeps for every app up to date when the home screen is shown. Nothing waits for it, and what
 * fails is tried again later.
 */
export function useAppSettings() {
  const [prompt, setPrompt] = useState<HomePrompt>();
  const [isChecked, setIsChecked] = useState(false);
  useEffect(() => {
    void fetchAppSettings(setPrompt)
      // An answer in a form that this version doesn't know is no reason to disturb the user.
      .catch(() => undefined)
      .finally(() => setIsChecked(true));
  }, []);
  return { prompt, setPrompt, isChecked };
}

async function fetchAppSettings(setPrompt: (prompt: HomePrompt) => void): Promise<void> {
  const reply = await getAppSettings();
  if (!reply?.success) return;
  const { appVersion, forceUpdate, dashboardStructureTimeStamp, translationVersion } = reply.itemInfo ?? {};
  const isUpdateAvailable = !BuildFlags.isTestFlightVersion && compareVersions(getAppVersion(), appVersion);
  if (isUpdateAvailable) {
    deviceStore.updateIsUpdateAvailable(true);
    if (forceUpdate) {
      preferencesStore.updateShouldForceUpdate(true);
      return;
    }
    setPrompt('update');
  }
  await refreshDashboard(dashboardStructureTimeStamp);
  if (!hasCheckedTexts) {
    hasCheckedTexts = true;
    await refreshTexts(translationVersion);
  }
  if (!(await needsMobileVerification())) return;
  if (flagStore.isEnabled('force-mobile-verification')) preferencesStore.updateShouldVerifyMobile(true);
  else if (!isUpdateAvailable) setPrompt('verifyMobile');
}
