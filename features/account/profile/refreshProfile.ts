import { runInAction } from 'mobx';
import { getUserProfile } from '@/api/account';
import type { UserProfile } from '@/core/stores/types';
import { userAccountStore } from '@/core/stores/userAccount';
import { latestAnswer } from '@/features/account/shared/latestAnswer';
import { refreshAvatar } from '@/features/account/shared/refreshAvatar';

const askForFacts = latestAnswer();

interface LoadedProfile {
  /** Where the server keeps the picture; empty when the user has none. */
  avatarUrl?: string;
  profile?: UserProfile;
}

/** Brings the user's picture and facts up to date in the stores. What could not be loaded stays as it was. */
export async function refreshProfile(): Promise<LoadedProfile> {
  const [avatarUrl, profile] = await Promise.all([refreshAvatar(), refreshFacts()]);
  return { avatarUrl, profile };
}

async function refreshFacts(): Promise<UserProfile | undefined> {
  const { id } = userAccountStore;
  const isLatest = askForFacts();
  const reply = await getUserProfile();
  // An answer that comes after a sign-out must not show to the next user.
  if (!reply?.success || !reply.info || userAccountStore.id !== id) return undefined;
  if (!isLatest()) return reply.info;
  const { firstname, lastname, fullname, nationalId, mobile, loyaltyPoint, _id } = reply.info;
  runInAction(() => {
    if (firstname) userAccountStore.updateFirstname(firstname);
    if (lastname) userAccountStore.updateLastname(lastname);
    userAccountStore.updateFullname(firstname && lastname ? `${firstname} ${lastname}` : (fullname ?? ''));
    if (nationalId) userAccountStore.updateNationalId(nationalId);
    userAccountStore.updateId(_id);
    if (mobile) userAccountStore.updateMobile(mobile);
    if (typeof loyaltyPoint === 'number') userAccountStore.updateLoyaltyPoint(loyaltyPoint);
  });
  return reply.info;
}
