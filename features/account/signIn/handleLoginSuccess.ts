import { runInAction } from 'mobx';
import type { SignInPayload } from '@/api/account';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { logEvent } from '@/core/telemetry';
import { loadBusinesses, loadMissingRoles, loadPaymentGateways } from '@/session/businessData';
import { clearLocalSession } from '@/session/clearLocalSession';
import { storeUser } from '@/session/storeUser';

export type SignInReply = ApiEnvelope<{ data: Partial<SignInPayload>; info: Partial<SignInPayload> }>;
export type SignInMethod = 'email' | 'password' | 'googleAuth' | 'mobile_otp' | 'mobile_reconcile';

export const hasTokens = (user?: Partial<SignInPayload>): user is SignInPayload =>
  Boolean(user?.token && user.refreshToken);

/** Loads the data for the first screen, and tells whether the app may open it. */
export async function loadData(): Promise<boolean> {
  const [hasLoaded] = await Promise.all([
    loadBusinesses((companies) => companies.find(({ lastActiveCompany }) => lastActiveCompany)),
    loadMissingRoles(),
  ]);
  if (!hasLoaded) return false;
  if (businessStore.selectedBusinessId) void loadPaymentGateways(businessStore.selectedBusinessId);
  // Whoever has neither a business nor an invitation goes straight to the home screen.
  else if (userAccountStore.businessInviteList.length === 0) userAccountStore.updateHasSkippedBefore(true);
  return true;
}

/** Ends every way of signing in: puts the user of the reply into the stores and loads the data. */
export async function handleLoginSuccess(
  reply: SignInReply,
  key: 'data' | 'info' = 'data',
  method: SignInMethod = 'email',
): Promise<boolean> {
  const user = reply[key];
  if (!hasTokens(user)) return false;
  logEvent('login', { method });
  clearLocalSession();
  runInAction(() => {
    userAccountStore.updateId(user._id);
    userAccountStore.updateToken(user.token);
    userAccountStore.updateRefreshToken(user.refreshToken);
  });
  storeUser(user);
  return loadData();
}
