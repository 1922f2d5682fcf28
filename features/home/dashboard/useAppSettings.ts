import { useEffect, useState } from 'react';
import { observable, runInAction } from 'mobx';
import { getAppSettings, type AppSettings } from '@/api/appSettings';
import { BuildFlags } from '@/core/buildFlags';
import { flagStore } from '@/core/flags';
import { getAppVersion } from '@/core/platform/deviceFacts';
import { deviceStore } from '@/core/stores/device';
import { preferencesStore } from '@/core/stores/preferences';
import { needsMobileVerification } from '@/features/home/prompts/needsMobileVerification';
import { compareVersions } from '@/features/home/prompts/versions';
import { sessionKnown } from '@/session/startupCheck';
import { refreshDashboard } from './refreshDashboard';
import { refreshTexts } from './refreshTexts';

/** What the app asks by itself, one question at a time. */
export type HomePrompt = 'update' | 'verifyMobile' | 'bankCampaign';

/** What the check at the start has found. */
export interface HomeNews {
  prompt?: HomePrompt;
  /** The server's settings are known, or could not be had. */
  isChecked: boolean;
}

/** The text tables are looked at once in a run of the app. */
let hasCheckedTexts = false;

/**
 * Brings what the server keeps for every app up to date when the home screen is shown. Nothing waits for it, and what
 * fails is tried again later. What it finds is observable, so that only those who use it are drawn again.
 */
export function useAppSettings(): HomeNews {
  const [news] = useState(() => observable<HomeNews>({ prompt: undefined, isChecked: false }));
  useEffect(() => {
    const offer = (prompt: HomePrompt) => runInAction(() => (news.prompt = prompt));
    void fetchAppSettings(offer)
      // A newer server may answer in an unknown form, which is no reason to disturb the user.
      .catch(() => undefined)
      .finally(() => runInAction(() => (news.isChecked = true)));
  }, [news]);
  return news;
}

async function fetchAppSettings(offer: (prompt: HomePrompt) => void): Promise<void> {
  // Home's own data come first.
  await sessionKnown();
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
    offer('update');
  }
  // Each of these runs even if another one fails.
  await Promise.allSettled([
    refreshDashboard(dashboardStructureTimeStamp),
    refreshTextsOnce(translationVersion),
    askForVerification(() => !isUpdateAvailable && offer('verifyMobile')),
  ]);
}

async function refreshTextsOnce(version: AppSettings['translationVersion']): Promise<void> {
  if (hasCheckedTexts) return;
  hasCheckedTexts = true;
  await refreshTexts(version);
}

async function askForVerification(offer: () => void): Promise<void> {
  if (!(await needsMobileVerification())) return;
  if (flagStore.isEnabled('force-mobile-verification')) preferencesStore.updateShouldVerifyMobile(true);
  else offer();
}
