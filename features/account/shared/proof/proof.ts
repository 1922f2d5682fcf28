import { runInAction } from 'mobx';
import type { SignInPayload } from '@/api/account';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { whenSessionEnds } from '@/core/request/session';
import { serverNow } from '@/core/serverClock';
import type { UserProfile } from '@/core/stores/types';
import { userAccountStore } from '@/core/stores/userAccount';

/** For how long the server takes a sign-in as a proof, less the time in which a request reaches it. */
const HOLDS_MS = 9 * 60_000;
/** Less what a user may take to write the change, where that begins only after the proof. */
const HOLDS_BEFORE_FORM_MS = 5 * 60_000;
/** The same for whoever has just signed up: setting up a business takes an hour, and has many such changes. */
const HOLDS_AT_FIRST_MS = 59 * 60_000;

const noProof = { token: '', at: 0, signedUpAt: 0 };
let proof = noProof;
whenSessionEnds(() => (proof = noProof));

/** The user has signed in on this device just now, by the clock that the server goes by: the phone's may be put right meanwhile. */
export const noteSignIn = ({ createDate = 0 }: Pick<UserProfile, 'createDate'> = {}) =>
  void (proof = { token: userAccountStore.token, at: serverNow(), signedUpAt: createDate });

/**
 * Whether that was so short ago that nobody else can hold the device by now. After a renewal the session may be the one
 * before that sign-in.
 */
export function isProven(isSentAtOnce = false): boolean {
  const isWithin = (span: number, start: number) => Math.abs(serverNow() - start) < span;
  return (
    proof.token === userAccountStore.token &&
    (isWithin(isSentAtOnce ? HOLDS_MS : HOLDS_BEFORE_FORM_MS, proof.at) ||
      (isSentAtOnce && isWithin(HOLDS_AT_FIRST_MS, proof.signedUpAt)))
  );
}

/**
 * Signing in once more proves who holds the device, and the server goes by that. The new session takes the place of the
 * one before. Answers the refusal, if it is one.
 */
export function takeProof(reply: ApiEnvelope<{ data: SignInPayload }> | undefined): ApiEnvelope | true | undefined {
  if (!reply?.success) return reply;
  const { _id, token, refreshToken, createDate } = reply.data ?? {};
  if (_id !== userAccountStore.id || !token || !refreshToken) return undefined;
  runInAction(() => {
    userAccountStore.updateToken(token);
    userAccountStore.updateRefreshToken(refreshToken);
  });
  noteSignIn({ createDate });
  return true;
}
