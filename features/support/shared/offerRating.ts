import { userAccountStore } from '@/core/stores/userAccount';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

/** Asks the user to rate the app, right after something went well: once on a device, whatever comes of it. Tells whether it did. */
export function offerRating(navigation: AppNavigation): boolean {
  if (userAccountStore.hasShownRateUs) return false;
  navigation.navigate('RateUsScreen');
  userAccountStore.updateHasSHownRateUs(true);
  return true;
}
