import { apiRequest, type ApiEnvelope } from '@/core/request/apiRequest';
import { deletePicture, uploadPicture } from '@/core/request/pictureRequests';
import type { CompanyLanguage } from '@/core/stores/business';
import type { DeviceInfo } from '@/core/stores/device';
import type { UserProfile } from '@/core/stores/types';

/** Names a one-time code that was just sent. */
export interface OtpChallenge {
  verificationId: string;
  /** Minutes for which the code counts. */
  validInMinute: number;
}

/** What every way of signing in ends with. */
export interface SignInPayload extends UserProfile {
  token: string;
  refreshToken: string;
}

/** One of the accounts that share a mobile number. */
export interface ReconcileCandidate {
  userId: string;
  fullname: string;
  maskedEmail: string;
  avatarUrl?: string;
  companies: { companyId: string; name: string; role: string }[];
}

/** Several accounts share the mobile number: the user must choose the primary one before a session starts. */
export interface MobileReconciliation {
  needsMobileReconciliation: true;
  reconcileSessionId: string;
  candidates: ReconcileCandidate[];
  /** The number in the server's normal form. */
  mobile: string;
}

/** A way of receiving the e-mail sign-in code. */
export interface OtpMethod {
  type: string;
  /** Where the code would go. */
  to: string;
}

export interface LoyaltyHistoryEntry {
  _id: string;
  increase: number;
  decrease: number;
  createDate: number;
  transactionType?: string;
  description?: string;
}

/** A user who came by this user's invitation. */
export interface AcceptedReferral {
  email?: string;
  firstname?: string;
  createDate?: number;
}

export interface OtpLoginBody {
  verificationId: string;
  otp: string;
  device: DeviceInfo;
  email: string;
}

export interface MobileLoginBody {
  mobile: string;
  otp: string;
  verificationId: string;
  device: DeviceInfo;
}

export interface UserInfoBody {
  firstName: string;
  lastName: string;
  gender?: string;
  avatarUrl?: string;
}

export interface UserPreferences {
  lang: string;
  theme: 'dark' | 'light';
}

/** A refused deletion names its reason by a code instead of a text. */
export type AccountDeletionReply = Omit<ApiEnvelope, 'message'> & { message?: string | { code: string } };

// Signing in. These replies reach the caller whatever their status, so that a refusal can be explained.

const signIn = { method: 'POST', isPublic: true, on401: 'ignore', without: 'accept' } as const;

/** Only the device that asked for a code is told its id again, here and below. */
export const getLoginOtp = (email: string, deviceId: string, lang = 'fa', bySms = false) =>
  apiRequest<{ data: OtpChallenge }>('getLoginOtp', {
    ...signIn,
    path: '/otp',
    body: { email, lang, sendVia: bySms ? 'sms' : 'email', deviceId },
  });

export const loginWithOtp = (body: OtpLoginBody) =>
  apiRequest<{ data: SignInPayload }>('loginWithOtp', { ...signIn, path: '/auth/login-otp', body });

/** `mobile` is "0" and ten digits, here and below. */
export const publicMobileSignupOtp = (mobile: string, deviceId: string, lang = 'fa') =>
  apiRequest<{ data: OtpChallenge }>('publicMobileSignupOtp', {
    ...signIn,
    path: '/otp/sms/public',
    body: { mobile, lang, deviceId },
  });

export const loginRegisterOtpSms = (body: MobileLoginBody) =>
  apiRequest<{ data: SignInPayload | MobileReconciliation }>('loginRegisterOtpSms', {
    ...signIn,
    path: '/auth/login-register-otp-sms',
    body,
  });

export const loginWithPassword = (email: string, password: string, device: DeviceInfo) =>
  apiRequest<{ data: SignInPayload }>('loginWithPassword', {
    ...signIn,
    path: '/auth/login',
    body: { email, password, device },
  });

export const reconcileMobilePrimary = (reconcileSessionId: string, primaryUserId: string, device: DeviceInfo) =>
  apiRequest<{ data: SignInPayload }>('reconcileMobilePrimary', {
    ...signIn,
    path: '/auth/reconcile-mobile-primary',
    body: { reconcileSessionId, primaryUserId, device },
  });

/** `accessToken` carries the ID token that Google's sign-in returned. */
export const loginWithGoogle = (accessToken: string, device: DeviceInfo) =>
  apiRequest<{ info: SignInPayload }>('loginWithGoogle', {
    ...signIn,
    path: '/auth/login-google',
    body: { accessToken, device },
    on401: 'expire',
    timeout: 60_000,
  });

// The signed-in user

export const getUserProfile = () =>
  apiRequest<{ info: UserProfile }>('getUserProfile', {
    path: '/users/profile',
    timeoutText: 'getUserProfile fetch aborted',
  });

export const updateUserPreferences = (preferences: UserPreferences) =>
  apiRequest('updateUserPreferences', { method: 'PUT', path: '/users/preferences', body: preferences });

/** Signs out this device. */
export const logOut = () =>
  apiRequest('logOut', {
    method: 'DELETE',
    path: '/auth/devices/logout/current',
    timeoutText: 'logOut fetch aborted',
  });

export const logOutOther = (deviceId: string) =>
  apiRequest('logOutOther', {
    method: 'DELETE',
    path: '/auth/devices/logout',
    query: { deviceId },
    timeoutText: `"logOutOther fetch aborted" - deviceId: ${deviceId}`,
    without: 'noCache',
  });

/** Asked before sign-in, so a refusal doesn't mean that a session has expired. */
export const getOtpAvailableMethods = (email: string) =>
  apiRequest<{ data: OtpMethod[] }>('getOtpAvailableMethods', {
    path: '/otp/methods',
    query: { email },
    on401: 'quiet',
    timeoutText: 'getOtpAvailableMethods fetch aborted',
  });

export const getSmsOtp = (mobile: string, lang = 'fa') =>
  apiRequest<{ data: OtpChallenge }>('getSmsOtp', {
    method: 'POST',
    path: '/otp/sms',
    body: { mobile, lang },
  });

export const verifyMobileOtp = (mobile: string, otp: string, verificationId: string) =>
  apiRequest('verifyMobileOtp', {
    method: 'POST',
    path: '/auth/verify-mobile-otp',
    body: { mobile, otp, verificationId },
  });

export const requestProfileEmailChange = (email: string, lang = 'fa') =>
  apiRequest<{ data: OtpChallenge }>('requestProfileEmailChange', {
    method: 'POST',
    path: '/users/email-change/request',
    body: { email, lang },
  });

export const verifyProfileEmailChange = (email: string, verificationId: string, otp: string) =>
  apiRequest('verifyProfileEmailChange', {
    method: 'POST',
    path: '/users/email-change/verify',
    body: { email, verificationId, otp },
  });

/** The reply carries this session's new refresh token. */
export const setProfilePassword = (password: string, confirmPassword: string, deviceId: string) =>
  apiRequest<{ data: { refreshToken: string } }>('setProfilePassword', {
    method: 'PUT',
    path: '/users/password',
    body: { password, confirmPassword, deviceId },
  });

export const deleteUserAccount = (): Promise<AccountDeletionReply | undefined> =>
  apiRequest('deleteUserAccount', { method: 'DELETE', path: '/users/account' });

export const uploadUserAvatar = (uri: string, name: string, type: string) =>
  uploadPicture('uploadUserAvatar', '/upload/user-avatar', uri, name, type);

export const deleteUserAvatar = () => deletePicture('deleteUserAvatar', '/upload/user-avatar');

export const getUserAvatar = () =>
  apiRequest<{ url: string }>('getUserAvatar', {
    path: '/users/avatar',
    timeoutText: 'getUserAvatar fetch aborted',
  });

export const updateUserMobile = (mobile: string) =>
  apiRequest('updateUserMobile', { method: 'POST', path: '/users/update-mobile', body: { mobile } });

export const updateUserName = (body: Pick<UserInfoBody, 'firstName' | 'lastName'>) =>
  apiRequest('updateUserName', { method: 'PUT', version: 'v2', path: '/users/update/name', body });

export const updateUserInfo = (body: UserInfoBody) =>
  apiRequest('updateUserInfo', { method: 'PUT', version: 'v2', path: '/users/update/info', body });

export const updateUserNationalId = (nationalId: string) =>
  apiRequest('updateUserNationalId', {
    method: 'PUT',
    version: 'v2',
    path: '/users/update/national-id',
    body: { nationalId },
  });

// Lists

export const getLanguages = () =>
  apiRequest<{ items: CompanyLanguage[] }>('getLanguages', { path: '/company/languages' });

export const getLoyaltyPointHistory = (page = 0) =>
  apiRequest<{ data: { items: LoyaltyHistoryEntry[]; totalPages: number } }>('getLoyaltyPointHistory', {
    path: '/loyalty-balance/history',
    query: { page },
  });

export const getAcceptedReferralList = () =>
  apiRequest<{ items: AcceptedReferral[] }>('getAcceptedReferralList', { path: '/referral/accepted-invites-list' });
