import type * as api from '@/api/account';
import { readableEmail } from '@/features/account/shared/contact';
import { languages } from './languages';
import { removeBusiness } from './removeBusiness';
import { businesses, members, rowsOf } from './server/businesses';
import { part } from './staff';
import { MINUTE, now } from './server/clock';
import { endSignInCodes, sendCode, sendNotice, redeemCode } from './server/codes';
import { filePath, storeFile } from './server/files';
import { checkGuess, forgetGuesses } from './server/guesses';
import { asSent, email, filled, ignored, mobile, oneOf, optional, read, text } from './server/input';
import { listPage } from './server/lists';
import { loyaltyEntries } from './server/loyalty';
import { collection, newId, type Kept } from './server/records';
import { checkProof } from './server/proof';
import { refuse } from './server/refusal';
import { get, open, own, type Answers, type AnyRoute, type Call } from './server/router';
import { areOf, device, endSessions, keepOnly, renewTokens, sessions, startSession, tokenIn } from './server/sessions';
import {
  addUser,
  findUserByEmail,
  fullnameOf,
  hashPassword,
  isPasswordOf,
  profileOf,
  users,
  type User,
} from './server/users';

const { del, post, put } = own;

/** The choice among the accounts that share a mobile number. */
interface Reconciliation {
  _id: string;
  mobile: string;
  userIds: string[];
  /** Which of them has the number now. */
  chosenId?: string;
  expires: number;
}

const reconciliations = collection<Reconciliation>('reconciliations');

/** Only this made-up token is accepted, as the local backend can't check a real one. */
const SAMPLE_GOOGLE_TOKEN = /^sample-google-token:(\S+@\S+)$/;

const language = oneOf('fa', 'en');

/** A new user, whose language is the one in which they sign up. */
const signUp = (headers: Call['headers'], facts: Partial<User>) =>
  addUser({ ...facts, lang: (['fa', 'en'] as const).find((one) => headers['accept-language']?.startsWith(one)) ?? '' });

type WithDevice = Pick<api.OtpLoginBody, 'device'>;

const signIn = (user: Kept<User>, on: Parameters<typeof startSession>[1]) => {
  const tokens = startSession(user._id, on);
  return { ...profileOf(user), ...tokens };
};

const verifiedUsersOf = (number: string) => users.filter((user) => user.mobileVerifiedAt && user.mobile === number);

function mask(value: string, shown: number): string {
  return `${value.slice(0, shown)}•••${value.slice(value.includes('@') ? value.indexOf('@') : -3)}`;
}

const candidate = (user: Kept<User>): api.ReconcileCandidate => ({
  userId: user._id,
  fullname: fullnameOf(user),
  maskedEmail: mask(user.email, 2),
  companies: members
    .filter(({ userId }) => userId === user._id)
    .map(({ companyId, role }) => ({
      companyId,
      role,
      name: businesses.get(companyId)?.name ?? '',
    })),
});

/** Why the account may not go yet: some business would be left without a manager. */
function deletionObstacle(user: Kept<User>): string | undefined {
  const isLeftAlone = ({ companyId, role }: (typeof members)[number]) => {
    const others = members.filter((member) => member.companyId === companyId && member.userId !== user._id);
    return role === 'MANAGER' && others.length > 0 && !others.some((other) => other.role === 'MANAGER');
  };
  const left = members.find((member) => member.userId === user._id && isLeftAlone(member));
  if (!left) return undefined;
  const isCreator = businesses.get(left.companyId)?.creatorUserId === user._id;
  return isCreator ? 'ACCOUNT_DELETE_NO_OTHER_MANAGER_FOR_CREATOR' : 'ACCOUNT_DELETE_SOLE_MANAGER';
}

/** Tells the owner of an account about a change of it, where they could be reached until now. */
function tellOwner({ email: address, mobile: number }: Kept<User>, what: string) {
  for (const to of [readableEmail(address), number]) if (to) sendNotice(to, what);
}

/**
 * Changes what leads into an account. Nobody comes in any more by a code, or by a choice among accounts, that they had asked for
 * before.
 */
function changeAccess(user: Kept<User>, changes: Partial<User>, what: string) {
  tellOwner(user, what);
  endSignInCodes(user.email, user.mobile);
  reconciliations.remove(({ userIds }) => userIds.includes(user._id));
  users.put(user, changes);
}

const isStrongPassword = (password: string) =>
  password.length >= 8 && [/[a-z]/, /[A-Z]/, /[0-9]/, /[$@!%*#.?&]/].every((kind) => kind.test(password));

export const accountRoutes: Answers<typeof api> = {
  getLoginOtp: open.post('/otp', ({ body }) => {
    const address = read(
      body,
      { email, lang: language, sendVia: oneOf('email', 'sms'), deviceId: filled },
      'SERVER_EMAIL_WRONG',
    );
    if (address.sendVia === 'email') return sendCode('sign-in', address.email, address.deviceId);
    const user = findUserByEmail(address.email);
    if (!user?.mobileVerifiedAt) refuse('SERVER_NO_MOBILE');
    return sendCode('sign-in', address.email, address.deviceId, user.mobile);
  }),
  loginWithOtp: open.post('/auth/login-otp', ({ body, headers }) => {
    const sent = read(body, { email, otp: filled, verificationId: filled, device });
    redeemCode('sign-in', sent.email, sent.verificationId, sent.otp);
    return { data: signIn(findUserByEmail(sent.email) ?? signUp(headers, { email: sent.email }), sent.device) };
  }),
  publicMobileSignupOtp: open.post('/otp/sms/public', ({ body }) => {
    const sent = read(body, { mobile, lang: language, deviceId: filled }, 'SERVER_MOBILE_WRONG');
    return sendCode('sign-in', sent.mobile, sent.deviceId);
  }),
  loginRegisterOtpSms: open.post('/auth/login-register-otp-sms', ({ body, headers }) => {
    const sent = read(body, { mobile, otp: filled, verificationId: filled, device });
    redeemCode('sign-in', sent.mobile, sent.verificationId, sent.otp);
    const matches = verifiedUsersOf(sent.mobile);
    if (matches.length < 2) {
      const user = matches[0] ?? signUp(headers, { mobile: sent.mobile, mobileVerifiedAt: now() });
      return { data: signIn(user, sent.device) };
    }
    const reconciliation = reconciliations.put({
      _id: newId(),
      mobile: sent.mobile,
      userIds: matches.map(({ _id }) => _id),
      expires: now() + 10 * MINUTE,
    });
    return {
      data: {
        needsMobileReconciliation: true,
        reconcileSessionId: reconciliation._id,
        candidates: matches.map(candidate),
        mobile: `98${sent.mobile.slice(1)}`,
      },
    };
  }),
  reconcileMobilePrimary: open.post('/auth/reconcile-mobile-primary', ({ body }) => {
    const sent = read(asSent<WithDevice>(body), { reconcileSessionId: filled, primaryUserId: filled, device });
    const found = reconciliations.get(sent.reconcileSessionId);
    const user = users.get(sent.primaryUserId);
    if (!found || found.expires < now() || !user || !found.userIds.includes(user._id)) {
      refuse('SERVER_CHOICE_EXPIRED');
    }
    // The same choice may be sent again, as its answer may have got lost.
    if (found.chosenId && found.chosenId !== user._id) refuse('SERVER_CHOICE_EXPIRED');
    reconciliations.put(found, { chosenId: user._id });
    // Nobody could ever open an account again that has no address.
    const others = users.filter((one) => found.userIds.includes(one._id) && one !== user && readableEmail(one.email));
    for (const one of others) users.put(one, { mobile: '', mobileVerifiedAt: undefined });
    return { data: signIn(user, sent.device) };
  }),
  loginWithPassword: open.post('/auth/login', ({ body }) => {
    const sent = read(asSent<WithDevice>(body), { email: filled, password: filled, device });
    const user = findUserByEmail(sent.email);
    const isOwnDevice = user && sessions.some(areOf({ userId: user._id, deviceId: sent.device.deviceId }));
    // Strangers who guess don't slow down the device that its user has signed in on.
    const whose = [user?._id ?? sent.email.trim().toLowerCase(), ...(isOwnDevice ? [sent.device.deviceId] : [])];
    checkGuess(['account', ...whose], () => Boolean(user && isPasswordOf(user, sent.password)));
    return { data: signIn(user!, sent.device) };
  }),
  loginWithGoogle: open.post('/auth/login-google', ({ body, headers }) => {
    const sent = read(asSent<WithDevice>(body), { accessToken: filled, device });
    const address = SAMPLE_GOOGLE_TOKEN.exec(sent.accessToken)?.[1];
    if (!address) refuse('SERVER_GOOGLE_REFUSED');
    return { info: signIn(findUserByEmail(address) ?? signUp(headers, { email: address }), sent.device) };
  }),

  getUserProfile: get('/users/profile', ({ user }) => ({ info: profileOf(user) })),
  updateUserPreferences: put('/users/preferences', ({ user, body }) => {
    users.put(user, read(body, { lang: language, theme: oneOf('dark', 'light') }));
  }),
  logOut: del('/auth/devices/logout/current', ({ session }) => {
    endSessions(areOf(session));
  }),
  logOutOther: del('/auth/devices/logout', ({ user, query }) => {
    const ended = endSessions(areOf({ userId: user._id, deviceId: query.deviceId ?? '' }));
    if (!ended) refuse('SERVER_DEVICE_UNKNOWN', 404);
  }),
  // Shows only a part of each address, as anybody can ask without a session.
  getOtpAvailableMethods: open.get('/otp/methods', ({ query }) => {
    const user = findUserByEmail(query.email ?? '');
    const methods = [{ type: 'email', to: mask(query.email ?? '', 2) }];
    if (user?.mobileVerifiedAt) methods.push({ type: 'sms', to: mask(user.mobile, 4) });
    return { data: methods };
  }),
  getSmsOtp: post('/otp/sms', ({ user, body }) =>
    sendCode('change-mobile', read(body, { mobile, lang: language }, 'SERVER_MOBILE_WRONG').mobile, user._id),
  ),
  verifyMobileOtp: post('/auth/verify-mobile-otp', (call) => {
    const { user, body } = call;
    checkProof(call);
    const sent = read(body, { mobile, otp: filled, verificationId: filled });
    redeemCode('change-mobile', sent.mobile, sent.verificationId, sent.otp);
    changeAccess(user, { mobile: sent.mobile, mobileVerifiedAt: now() }, 'The account has another mobile number.');
  }),
  requestProfileEmailChange: post('/users/email-change/request', ({ user, body }) => {
    const address = read(body, { email, lang: language }, 'SERVER_EMAIL_WRONG').email;
    if ((findUserByEmail(address) ?? user)._id !== user._id) refuse('SERVER_EMAIL_IN_USE');
    return sendCode('change-email', address, user._id);
  }),
  verifyProfileEmailChange: post('/users/email-change/verify', (call) => {
    const { user, body } = call;
    checkProof(call);
    const sent = read(body, { email, otp: filled, verificationId: filled });
    redeemCode('change-email', sent.email, sent.verificationId, sent.otp);
    if ((findUserByEmail(sent.email) ?? user)._id !== user._id) refuse('SERVER_EMAIL_IN_USE');
    changeAccess(user, { email: sent.email }, 'The account has another e-mail address.');
  }),
  setProfilePassword: put('/users/password', (call) => {
    const { user, session, headers, body } = call;
    const { password, confirmPassword } = read(body, { password: filled, confirmPassword: filled, deviceId: filled });
    if (password !== confirmPassword || !isStrongPassword(password)) refuse('SERVER_PASSWORD_WEAK');
    checkProof(call);
    changeAccess(user, { passwordHash: hashPassword(password) }, 'The account has a new password.');
    forgetGuesses('account', user._id);
    return { data: { refreshToken: keepOnly(session, tokenIn(headers)) } };
  }),
  deleteUserAccount: del('/users/account', (call) => {
    const { user } = call;
    const code = deletionObstacle(user);
    if (code) refuse({ code });
    checkProof(call);
    for (const member of members.filter(({ userId }) => userId === user._id)) {
      // A business that nobody else belongs to goes with its owner.
      if (rowsOf({ _id: member.companyId }, members).length === 1) removeBusiness(member.companyId);
      else part(member);
    }
    tellOwner(user, 'The account is deleted.');
    endSessions(({ userId }) => userId === user._id);
    users.remove(user);
  }),

  uploadUserAvatar: post('/upload/user-avatar', ({ user, files }) => {
    users.put(user, { avatar: filePath(storeFile(files.image?.[0])._id) });
  }),
  deleteUserAvatar: del('/upload/user-avatar', ({ user }) => {
    users.put(user, { avatar: '' });
  }),
  getUserAvatar: get('/users/avatar', ({ user, origin }) => ({ url: user.avatar && origin + user.avatar })),
  updateUserMobile: post('/users/update-mobile', (call) => {
    const { user, body } = call;
    const changes = read(body, { mobile }, 'SERVER_MOBILE_WRONG');
    // By it colleagues know who somebody is, who may have taken their money.
    if (user.mobileVerifiedAt) refuse('SERVER_MOBILE_NOT_PROVEN');
    checkProof(call);
    users.put(user, changes);
  }),
  updateUserName: put('/v2/users/update/name', ({ user, body }) => {
    const { firstName, lastName } = read(body, { firstName: filled, lastName: filled });
    users.put(user, { firstname: firstName, lastname: lastName });
  }),
  updateUserInfo: put('/v2/users/update/info', ({ user, body }) => {
    const { firstName, lastName, gender } = read(body, {
      firstName: filled,
      lastName: filled,
      // Left out by users who don't want to say.
      gender: optional(oneOf('MALE', 'FEMALE')),
      // `uploadUserAvatar` changes the picture.
      avatarUrl: ignored,
    });
    users.put(user, { firstname: firstName, lastname: lastName, gender });
  }),
  updateUserNationalId: put('/v2/users/update/national-id', ({ user, body }) => {
    users.put(user, read(body, { nationalId: filled }));
  }),

  getLanguages: get('/company/languages', () => ({ items: languages })),
  getLoyaltyPointHistory: get('/loyalty-balance/history', ({ user, query }) => {
    const entries = loyaltyEntries.filter(({ userId }) => userId === user._id);
    const { rows, totalPages } = listPage(entries, query);
    return { data: { items: rows, totalPages } };
  }),
  getAcceptedReferralList: get('/referral/accepted-invites-list', ({ user }) => ({
    items: users
      .filter(({ invitedBy }) => invitedBy === user._id)
      .map(({ firstname, createDate, email: address }) => ({ firstname, createDate, email: mask(address, 2) })),
  })),
};

/** The requests that the app sends by itself. */
export const sessionRoutes: AnyRoute[] = [
  open.put('/auth/refresh-tokens', ({ body }) => {
    const { refreshToken, deviceId } = read(body, { refreshToken: text, deviceId: text });
    const info = renewTokens(refreshToken, deviceId);
    if (!info) refuse('SERVER_SESSION_ENDED', 401);
    return { info };
  }),
];
