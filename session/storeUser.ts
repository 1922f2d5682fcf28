import { runInAction } from 'mobx';
import { updateUserPreferences } from '@/api/account';
import { flagStore } from '@/core/flags';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import type { UserProfile } from '@/core/stores/types';
import { userAccountStore } from '@/core/stores/userAccount';

/**
 * Puts the user, as a sign-in or the profile describes them, into the stores. A user without a language is given
 * Persian, on the server as well.
 */
export function storeUser(user: UserProfile): void {
  const { firstname, lastname, preferences } = user;
  preferencesStore.updateIsDarkmode(preferences?.theme);
  if (!preferences?.lang) {
    // Not awaited: if the user signed out meanwhile, the code below would store their data for the next one.
    void updateUserPreferences({ lang: 'fa', theme: preferencesStore.isDarkmode ? 'dark' : 'light' });
  }
  runInAction(() => {
    if (firstname && lastname) {
      userAccountStore.updateFirstname(firstname);
      userAccountStore.updateLastname(lastname);
    }
    userAccountStore.updateFullname(firstname && lastname ? `${firstname} ${lastname}` : (user.fullname ?? ''));
    userAccountStore.updateId(user._id);
    // Written even when empty, so that the previous user's address doesn't stay.
    userAccountStore.updateEmail(user.email ?? '');
    if (user.mobile) userAccountStore.updateMobile(user.mobile);
    if (user.nationalId) userAccountStore.updateNationalId(user.nationalId);
    if (user.referralCode) userAccountStore.updateReferralCode(user.referralCode);
    if (typeof user.loyaltyPoint === 'number') userAccountStore.updateLoyaltyPoint(user.loyaltyPoint);
    if (user.companies) businessStore.updateProfileBusinessList(user.companies);
    userAccountStore.updateSelectedLang(preferences?.lang || 'fa');
  });
  void flagStore.setUser(user.email ?? '');
}
