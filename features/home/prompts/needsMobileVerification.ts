import { getUserProfile } from '@/api/account';
import { userAccountStore } from '@/core/stores/userAccount';
import { DAY_MS } from '@/ui/dates/calendars';

const isMoreThan24HoursAfterCreation = (createDate: number | string = NaN) =>
  Date.now() - new Date(createDate).getTime() > DAY_MS;

/** Whether the signed-in user has had a day to confirm a mobile number and has not done it. */
export async function needsMobileVerification(): Promise<boolean> {
  const profile = (await getUserProfile())?.info;
  // The user may have signed out meanwhile, and another one in.
  if (!profile || profile._id !== userAccountStore.id) return false;
  return !profile.mobileVerifiedAt && isMoreThan24HoursAfterCreation(profile.createDate);
}
