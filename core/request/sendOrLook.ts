import { useId, useRef } from 'react';
import { onlineManager } from '@tanstack/react-query';
import type { TextKey } from '@/core/texts/tables';
import type { ApiEnvelope } from './apiRequest';
import { whenSessionEnds } from './session';

type Reply<P> = ApiEnvelope<P> | undefined;
type Send<P> = () => Promise<Reply<P>>;

/** Loads the record or the list that a change is about. */
type Load<L> = () => Promise<L | undefined>;

/** Whether the loaded data show the change. May also return what callers read of the change's reply. */
type Find<L, P> = (loaded: L) => P | boolean | undefined;

const unknownResult = 'MAY_HAVE_BEEN_SAVED';

/** A device that was offline has sent nothing, so there is nothing to warn of. */
async function look<L extends { success?: boolean }, P>(
  load: Load<L>,
  find: Find<L, P>,
  wasOnline: boolean,
): Promise<Reply<P>> {
  const loaded = await load();
  if (!loaded?.success) return wasOnline ? ({ success: false, message: unknownResult } as ApiEnvelope<P>) : undefined;
  const found = find(loaded);
  return found ? ({ success: true, ...(found as object) } as ApiEnvelope<P>) : undefined;
}

/**
 * Sends a change that does no harm when it is sent twice, such as a new value. Without an answer it may have been made
 * all the same, so it is looked for. The caller gets a success, a refusal with its message (`MAY_HAVE_BEEN_SAVED` when
 * nobody knows), or nothing: then it has not been made.
 *
 *     const reply = await sendOrLook(
 *       () => updateItem(id, item),
 *       () => getItem(id),
 *       ({ info }) => info?.name === item.name,
 *     );
 *     if (!reply?.success) ToastItAlert(t(reply?.message || 'problem'));
 */
export async function sendOrLook<L extends { success?: boolean }, P = unknown>(
  send: Send<P>,
  load: Load<L>,
  find: Find<L, Partial<NoInfer<P>>>,
): Promise<Reply<P>> {
  const wasOnline = onlineManager.isOnline();
  return (await send()) ?? look(load, find, wasOnline);
}

/**
 * The same for a removal. A refusal is looked into as well: it may only mean that somebody else was quicker, and what is
 * gone is done.
 */
export async function removeOrLook<L extends { success?: boolean }, P = unknown>(
  remove: Send<P>,
  load: Load<L>,
  find: Find<L, Partial<NoInfer<P>>>,
): Promise<Reply<P>> {
  const wasOnline = onlineManager.isOnline();
  const reply = await remove();
  if (reply?.success) return reply;
  const found = await look(load, find, wasOnline);
  return found?.success ? found : (reply ?? found);
}

/** The same for what can't be looked for, such as a picture: without an answer it is sent again, and that answer counts. */
export const sendAgain = async <P>(send: Send<P>): Promise<Reply<P>> => (await send()) ?? send();

/** Something that was sent and whose outcome nobody knows. */
interface Attempt {
  input: unknown;
  /** Waits for the answer. If it gets lost, looks for what was sent. */
  find: () => Promise<Reply<unknown>>;
}

const attempts = new Map<string, Attempt>();
whenSessionEnds(() => attempts.clear());

/** Whether the next thing that is sent for this subject first looks for an earlier one, as its outcome is unknown. */
export const isLookedFor = (subject: string): boolean => attempts.has(subject);

/**
 * The same for what must happen once, such as a new record or a payment. A slow server may finish after the look, so the
 * next press looks again before it sends. `find` has to tell the new record from those that were there before; `input` is
 * what the user has written.
 *
 * A form that was left has forgotten, and a next press with other input is a record of its own. Not so with `subject`,
 * which names what is done to which document, such as `return/${invoiceId}`: whichever screen sends it next looks for the
 * earlier one first, and where that turns up with other input the user is told, as what was written now isn't saved.
 */
export function useSendOnce<P = unknown>(subject?: string) {
  const form = useId();
  const key = subject ?? form;
  return async <L extends { success?: boolean }>(
    send: Send<P>,
    load: Load<L>,
    find: Find<L, P>,
    input?: unknown,
  ): Promise<Reply<P>> => {
    const earlier = attempts.get(key);
    const isSame = isWritten(input, earlier?.input);
    if (earlier && (subject || isSame)) {
      const reply = (await earlier.find()) as Reply<P>;
      if (reply?.success) attempts.delete(key);
      if (reply?.success && !isSame) return { success: false, message: unknownResult } as ApiEnvelope<P>;
      if (reply?.success || reply?.message === unknownResult) return reply;
    }
    const wasOnline = onlineManager.isOnline();
    const lookFor = () => look(load, find, wasOnline);
    const answer = send().then((reply) => {
      attempt.find = lookFor;
      return reply ?? lookFor();
    });
    const attempt: Attempt = { input, find: () => answer };
    attempts.set(key, attempt);
    const reply = await answer;
    if (reply && reply.message !== unknownResult) attempts.delete(key);
    return reply;
  };
}

/**
 * The same for a record that is written in a form, which may be changed between two presses. Where the first one turns out
 * to have worked, `update` writes the record as the form has it now; `input` is what it can't write.
 */
export function useCreateOnce<P>() {
  const sendOnce = useSendOnce<P>();
  const outdated = useRef<ApiEnvelope<P>>(undefined);
  return async <L extends { success?: boolean }>(
    create: Send<P>,
    load: Load<L>,
    find: Find<L, P>,
    update: (created: ApiEnvelope<P>) => Promise<Reply<unknown>>,
    input?: unknown,
  ): Promise<Reply<P>> => {
    let isSent = false;
    const send = () => {
      isSent = true;
      return create();
    };
    const reply = outdated.current ?? (await sendOnce(send, load, find, input));
    if (isSent || !reply?.success) return reply;
    const updated = await update(reply);
    outdated.current = updated?.success ? undefined : reply;
    return updated?.success ? reply : { ...reply, success: false, message: updated?.message || unknownResult };
  };
}

/** How far the clocks of a phone and the server may differ, for looking up new records. */
export const CLOCK_MARGIN_MS = 600_000;

/**
 * Whether a stored record has all that was sent. Further fields don't matter, and neither does the difference between
 * null, undefined and an empty text.
 */
export function isWritten(sent: unknown, stored: unknown): boolean {
  if (typeof sent !== 'object' || sent === null) return sent === stored || (!sent && !stored);
  if (Array.isArray(sent) && sent.length !== (Array.isArray(stored) ? stored.length : 0)) return false;
  return Object.entries(sent).every(([name, value]) =>
    isWritten(value, (stored as Record<string, unknown> | undefined | null)?.[name]),
  );
}

/**
 * For callers with a failure text of their own, which would be wrong where the change may have been made, and wouldn't say
 * that the user has to show once more that it is them.
 */
export const ownFailureText = (reply: ApiEnvelope | undefined, ownWords: TextKey): TextKey =>
  ([unknownResult, 'SERVER_PROOF_NEEDED'] as const).find((known) => known === reply?.message) ?? ownWords;

/**
 * The reason of a failure, for changes that do no harm when they are sent again, and whose result the user can't look
 * up.
 */
export const repeatText = (message: string | undefined): string =>
  message === unknownResult ? 'SAFE_TO_REPEAT' : message || 'problem';

/** Whether the change that failed with this error may have been made all the same. */
export const mayBeMade = (error: unknown): boolean =>
  error instanceof Error && (!error.cause || error.message === unknownResult);
