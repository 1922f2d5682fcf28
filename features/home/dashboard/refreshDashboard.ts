import { runInAction } from 'mobx';
import type { AppSettings } from '@/api/appSettings';
import { getDashboardStructure, getPeloraDashboardStructure, getPublicCampaigns } from '@/api/home';
import { BuildFlags } from '@/core/buildFlags';
import { userAccountStore } from '@/core/stores/userAccount';

/** Loads the entries of the home screen and the campaigns when the server announces others than those at hand. */
export async function refreshDashboard(stamp: AppSettings['dashboardStructureTimeStamp']): Promise<void> {
  const { dashboardTimestamp } = userAccountStore;
  if (dashboardTimestamp !== null && (!stamp || stamp === dashboardTimestamp)) return;
  const loadEntries = async () => {
    const reply = await (BuildFlags.isDevelopmentVersion ? getDashboardStructure() : getPeloraDashboardStructure());
    // The stamp is only kept with the entries, or they would never be loaded again.
    if (!reply?.success) return;
    runInAction(() => {
      userAccountStore.updateDashboardStructue(Array.isArray(reply.itemInfo) ? reply.itemInfo : []);
      userAccountStore.updateDashboardTimestamp(stamp ?? null);
    });
  };
  await Promise.all([loadEntries(), fetchPublicCampaigns()]);
}

async function fetchPublicCampaigns(): Promise<void> {
  const reply = await getPublicCampaigns();
  if (reply?.success && Array.isArray(reply.itemInfo)) userAccountStore.updateCampaigns(reply.itemInfo);
}
