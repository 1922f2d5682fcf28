import { useRef } from 'react';
import type { TextKey } from '@/core/texts/tables';
import type { ApiEnvelope } from './apiRequest';

type Reply<P> = ApiEnvelope<P> | undefined;
type Send<P> = () => Promise<Reply<P>>;

/**
 * Loads the record or the list that a change is about, and tells whether the change is there, or what callers read of
 * its reply. Nothing when it could not be loaded.
 */
type Look<P> = () => Promise<P | boolean | undefined>;

const unknownResult = 'MAY_HAVE_BEEN_SAVED';

async function lookFor<P>(look: Look<P>): Promise<Reply<P>> {
  const found = await look();
  if (found === false) return undefined;
  const reply = found ? { success: true, ...(found as object) } : { success: false, message: unknownResult };
  return reply as ApiEnvelope<P>;
}

/**
 * Sends a change that does no harm when it is sent twice, such as a removal or a new value. Without an answer it may
 * have been made all the same, and a refusal may mean that somebody else was quicker: so whatever did not succeed is
 * looked for. The caller gets a success, a refusal with its message (`MAY_HAVE_BEEN_SAVED` when nobody knows), or
 * nothing: then it has not been made.
 */
export async function sendOrLook<P = unknown>(send: Send<P>, look: Look<P>): Promise<Reply<P>> {
  const reply = await send();
  if (reply?.success) return reply;
  const found = await lookFor(look);
  return found?.success ? found : (reply ?? found);
}

/**
 * The same for what must happen once, such as a new record or a payment: only what got no answer is looked for. A slow
 * server may finish after that, so the form's next press looks again before it sends. `look` has to tell the new record
 * from those that were there before.
 */
export function useSendOnce<P = unknown>() {
  const unanswered = useRef<Look<P>>(undefined);
  const lookAgain = async () => {
    const found = unanswered.current && (await lookFor(unanswered.current));
    if (found?.success) unanswered.current = undefined;
    return found;
  };
  return async (send: Send<P>, look: Look<P>): Promise<Reply<P>> => {
    const earlier = await lookAgain();
    if (earlier) return earlier;
    const reply = await send();
    unanswered.current = reply ? undefined : look;
    return reply ?? lookAgain();
  };
}

/** For callers that report a failure in words of their own, which don't fit what may have been made. */
export const failureText = (reply: ApiEnvelope | undefined, ownWords: TextKey): TextKey =>
  reply?.message === unknownResult ? unknownResult : ownWords;
