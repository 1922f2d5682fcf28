import { onlineManager } from '@tanstack/react-query';
import { recordsChanged } from '@/core/queryClient';
import { serverNow } from '@/core/serverClock';
import { userAccountStore } from '@/core/stores/userAccount';
import type { ApiEnvelope } from './apiRequest';
import { newKey, noteTold, openChanges, strikeOut, underWay, type ChangeName, type OpenChange } from './openChanges';
import { removeSent } from '@/core/stores/drafts';
import { send } from './send';
import { currentSession } from './session';

/*
 * Each change has a key of its own, by which the server keeps its answer for some days. Without an answer the app asks what became
 * of the key. A change that hasn't arrived by then is refused, however late it comes, so "not made" is certain, and nothing is
 * ever sent twice. What nobody knows yet stays in the list of `openChanges.ts` until its end is known.
 */

type Reply<P = unknown> = ApiEnvelope<P> | undefined;

const UNKNOWN = 'MAY_HAVE_BEEN_SAVED';

/** Whether a change may have been made all the same: there was no answer, a server's error, or one that says nothing. */
export function isUnanswered(reply: Reply): boolean {
  if (!reply || reply.openKey || reply.message === UNKNOWN) return true;
  const { success, status = 400 } = reply;
  return !success && (status >= 500 || status < 300);
}

const stillOpen = (key: string): ApiEnvelope => ({
  success: false,
  message: onlineManager.isOnline() ? UNKNOWN : 'OFFLINE_UNKNOWN',
  openKey: key,
});

/** While the bank works on an order, the server doesn't know its end either. */
const BUSY_PAUSE_MS = 2000;
const MOST_PAUSES = 15;

/**
 * What became of a change: its answer, or nothing if it wasn't made. While nobody knows it, the reply is a refusal with the
 * `openKey` by which to ask again. It lacks that where the server keeps no answers, as only the user can find out then.
 */
export async function askOutcome<P>(key: string, pauses = 0): Promise<Reply<P>> {
  const sentIn = currentSession();
  const request = { method: 'PUT', path: `/outcome/${key}` } as const;
  const isOver = () => sentIn !== currentSession();
  const reply = await send<{ answer: ApiEnvelope<P> }>('askOutcome', request, isOver);
  if (reply?.message === 'SERVER_STILL_BUSY' && pauses < MOST_PAUSES) {
    await new Promise((resolve) => setTimeout(resolve, BUSY_PAUSE_MS));
    return askOutcome(key, pauses + 1);
  }
  if (reply?.success) return reply.answer;
  return reply?.statusCode === 404 ? ({ success: false, message: UNKNOWN } as ApiEnvelope<P>) : stillOpen(key);
}

/** The same for a change that is open no more once its end is known, or nobody will ever know it. */
export async function settle<P>(key: string): Promise<Reply<P>> {
  const reply = await askOutcome<P>(key);
  if (!reply?.openKey) await strikeOut(key);
  return reply;
}

let given: Partial<Pick<OpenChange, 'key' | 'name' | 'draft'>> = {};

/**
 * Names the change that an operation sends: by a key that was noted before, or as the user would call it, who can then be told of
 * it after a restart. `call` must call the operation at once.
 */
export function sendAs<R>(change: typeof given, call: () => R): R {
  given = change;
  const reply = call();
  if (given === change) throw new Error('The operation must be called at once, or its name gets lost.');
  return reply;
}

/**
 * Sends a change, and finds out what became of it when its answer gets lost. `isOver` tells that its user has signed out, `notMade`
 * is the reply when it surely wasn't made.
 */
export async function sendChange<P>(
  sendIt: (key: string) => Promise<Reply<P>>,
  isOver: () => boolean,
  notMade?: Reply<P>,
): Promise<Reply<P>> {
  const { key = newKey(), ...about } = given;
  given = {};
  // What was sent before and comes later would write over this.
  const others = (await openChanges()).filter(({ name, isRunning }) => !isRunning && (!name || name.isEdit));
  await Promise.all(others.map((open) => settle(open.key)));
  return underWay(key, about, async () => {
    const reply = await sendIt(key);
    // An expired session has changed nothing.
    if (!isUnanswered(reply) || (userAccountStore.hasSessionExpired && !isOver())) return reply;
    if (isOver()) return stillOpen(key);
    // A server's error says why it wasn't made.
    return (await askOutcome<P>(key)) ?? notMade ?? (reply && { ...reply, success: false, status: undefined });
  });
}

interface News {
  /** Tells what became of a change: in a line, or in a window for what matters more. */
  tell: (change: ChangeName, reply: Reply) => void;
  /** Asks whether the next one may go out, with both before the user's eyes. */
  ask: (change: ChangeName, reply: Reply, next: ChangeName) => Promise<boolean>;
}

let news: News | undefined;
export const onChangeNews = (next: News): void => {
  news = next;
};

const ASK_AGAIN_MS = 30_000;

/** Tells what became of all that is open: at the start, on reconnecting, and from time to time. Returns a function that stops it. */
export function followOpenChanges(): () => void {
  const timer = setInterval(() => void tellOpenChanges(), ASK_AGAIN_MS);
  const stop = onlineManager.subscribe((isOnline) => isOnline && void tellOpenChanges());
  void tellOpenChanges();
  return () => {
    clearInterval(timer);
    stop();
  };
}

/** While it asks, nothing else is told: the user would read it beside a question that knows less. */
let questions = 0;

async function ask(...question: Parameters<News['ask']>): Promise<boolean> {
  questions += 1;
  return (news?.ask(...question) ?? Promise.resolve(false)).finally(() => (questions -= 1));
}

async function tellOpenChanges(): Promise<void> {
  for (const { key, name, draft, isTold, isRunning } of await openChanges()) {
    if (isTold || isRunning || questions > 0) continue;
    const reply = await askOutcome(key);
    if (reply?.openKey || questions > 0) continue;
    // It could be paid again a moment later, with others or in another way: the next order asks, with both in sight.
    if (reply && name?.source !== undefined) await noteTold(key, name);
    else await strikeOut(key);
    if (reply?.success) recordsChanged();
    if (reply?.success && draft) await removeSent(draft, key);
    if (name) news?.tell(name, reply);
  }
}

const DAY_MS = 24 * 60 * 60 * 1000;
const isOfToday = (key: string) => Number(key.split('-')[0]) > serverNow() - DAY_MS;

/** Has the user decide. They may have thought for a while, so it asks once more if the end has become known since. */
async function decide(key: string, name: ChangeName, reply: Reply, next: ChangeName): Promise<boolean> {
  if (!(await ask(name, reply, next))) return false;
  const newest = reply?.openKey && (await settle(key));
  return !newest || newest.openKey !== undefined || decide(key, name, newest, next);
}

/**
 * Call it before something is made that nobody wants twice. While an earlier one of its kind is open, the user decides, as it may
 * have been the same. Gives whether the next one may go out.
 */
export async function mayGoOn(next: ChangeName): Promise<boolean> {
  for (const { key, name, draft, isTold, isRunning } of await openChanges()) {
    if (!name || name.isEdit) continue;
    const isAlike = next.kind ? name.kind === next.kind : name.title === next.title;
    if (isRunning) {
      if (isAlike && !(await ask(name, stillOpen(key), next))) return false;
      continue;
    }
    const reply = await settle(key);
    if (reply?.success && draft) await removeSent(draft, key);
    if (!reply || !isAlike) {
      if (!isTold && !reply?.openKey) news?.tell(name, reply);
    } else if ((!isTold || isOfToday(key)) && !(await decide(key, name, reply, next))) return false;
  }
  return true;
}
