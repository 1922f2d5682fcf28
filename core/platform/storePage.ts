import { BuildFlags } from '@/core/buildFlags';
import { settings } from '@/core/settings';
import { openAddress } from './openAddress';

/** Opens the app's page in the store that this build came from; does nothing in a build that came from none. */
export function openStorePage(): void {
  const page =
    (BuildFlags.isCafeBazarVersion && settings.cafeBazaarPage) ||
    (BuildFlags.isMyketVersion && settings.myketPage) ||
    (BuildFlags.isStaticVersion && `${settings.websiteUrl}/download`);
  if (page) void openAddress(page);
}
