import { BuildFlags } from '@/core/buildFlags';
import { settings } from '@/core/settings';
import { openAddress } from './openAddress';

/**
 * Opens the page where this build is updated: in its store, or else its download page. With "stores only" nothing
 * happens in a build that came from no store.
 */
export function openStorePage(reach?: 'stores only'): void {
  const page =
    (BuildFlags.isCafeBazarVersion && settings.cafeBazaarPage) ||
    (BuildFlags.isMyketVersion && settings.myketPage) ||
    (BuildFlags.isStaticVersion && reach !== 'stores only' && `${settings.websiteUrl}/download`);
  if (page) void openAddress(page);
}
