import { runInAction } from 'mobx';
import { getUserProfile } from '@/api/account';
import { getBusinessInviteList, getCompanyList } from '@/api/company';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { askTwice, loadBusinessSettings, loadMissingRoles } from '@/session/businessData';

let asked = 0;
let shown = 0;

/**
 * Loads the user's roles, invitations and businesses again. Whatever can't be loaded stays as it is, and an answer that
 * a later one has overtaken is dropped. Tells whether the businesses could be loaded.
 */
export async function reloadLists(): Promise<boolean> {
  const turn = ++asked;
  const [profile, invitations, companies] = await Promise.all([
    askTwice(getUserProfile),
    askTwice(getBusinessInviteList),
    askTwice(getCompanyList),
  ]);
  if (turn < shown) return true;
  if (companies?.success) shown = turn;
  // Stored in one step: otherwise a screen could for a moment show neither an invitation nor the business that it led
  // to.
  runInAction(() => {
    if (profile?.success && profile.info?.companies) businessStore.updateProfileBusinessList(profile.info.companies);
    // An accepted invitation is gone from its list. Without the business that it led to, the user would be asked to
    // create one.
    if (companies?.success || businessStore.businessData.length > 0) storeInvitations(invitations);
    if (companies?.success && companies.items) {
      businessStore.updateBusinessData(companies.items);
      // While a user without a business has invitations, the app asks about them first.
      const isWaiting = companies.items.length === 0 && userAccountStore.businessInviteList.length > 0;
      if (!isWaiting) userAccountStore.updateHasSkippedBefore(true);
    }
  });
  await loadMissingRoles();
  return Boolean(companies?.success && companies.items);
}

/** An invitation that is gone may have led into a business, of which a user without one doesn't know yet. */
export async function reloadInvitations(): Promise<void> {
  const known = userAccountStore.businessInviteList;
  const reply = await getBusinessInviteList();
  const isOneGone = reply?.success && known.some(({ _id }) => !reply.itemInfo?.some((other) => other._id === _id));
  if (isOneGone && businessStore.businessData.length === 0) await reloadBusinesses();
  else storeInvitations(reply);
}

function storeInvitations(reply: Awaited<ReturnType<typeof getBusinessInviteList>>) {
  if (!reply?.success) return;
  userAccountStore.updateBusinessInviteList(reply.itemInfo ?? []);
  userAccountStore.updateHasInvitesPending(false);
}

/**
 * The same lists, and the settings of the selected business. When the user has lost the selected one, the first that is
 * left takes its place, or none.
 */
export async function reloadBusinesses(): Promise<void> {
  if (!(await reloadLists())) return;
  const { businessData, selectedBusinessData } = businessStore;
  if (!selectedBusinessData) businessStore.updateSelectedBusinessId(businessData[0]?._id ?? '');
  if (businessStore.selectedBusinessId) await loadBusinessSettings(businessStore.selectedBusinessId);
}
