import { runInAction } from 'mobx';
import { flagStore } from '@/core/flags';
import { removeShownMessages } from '@/core/platform/notifications';
import { appQueryClient } from '@/core/queryClient';
import { endRequestSession } from '@/core/request/session';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { bankSession } from './bankSession';
import { endBankSession } from './endBankSession';

/**
 * Forgets the signed-in user on this device, whoever ended the session: nothing of it may show to the next one. The
 * e-mail address and the chosen language stay for the sign-in screen.
 */
export function clearLocalSession(): void {
  endRequestSession();
  runInAction(() => {
    userAccountStore.updateId('');
    userAccountStore.updateMobile('');
    userAccountStore.updateFullname('');
    userAccountStore.updateFirstname('');
    userAccountStore.updateLastname('');
    userAccountStore.updateNationalId('');
    userAccountStore.updateReferralCode('');
    userAccountStore.updateAvatarUrl('');
    userAccountStore.updateAvatarBase64('');
    userAccountStore.updateLoyaltyPoint(0);
    userAccountStore.updateHasSkippedBefore(false);
    userAccountStore.updateBusinessInviteList([]);
    userAccountStore.updateHasInvitesPending(false);
    userAccountStore.updateRefreshToken('');
    userAccountStore.updateToken('');
    userAccountStore.updateHasSessionExpired(false);
    businessStore.updateProfileBusinessList([]);
    businessStore.updateBusinessData([]);
    businessStore.updateSelectedBusinessId('');
    preferencesStore.updateUseBiometrics(false);
    preferencesStore.updateShouldVerifyMobile(false);
  });
  void flagStore.setUser('');
  endBankSession();
  bankSession.clear();
  appQueryClient.clear();
  removeShownMessages();
}
