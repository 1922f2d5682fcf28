import { readRecord } from '@/core/persistence/persistStore';
import { createMMKVStorage, secureStorage } from '@/core/persistence/storage';
import { randomBytes } from '@/core/platform/randomBytes';
import { serverNow } from '@/core/serverClock';
import type { DraftPlace } from '@/core/stores/drafts';
import { userAccountStore } from '@/core/stores/userAccount';
import { logCrashLine } from '@/core/telemetry';
import type { ApiEnvelope } from './apiRequest';

/*
 * What was sent and whose end nobody knows yet: the device's one list of it, which outlasts a restart. Each change has an entry of
 * its own, as several windows write them.
 */

/** What a change is to its user. Already translated. */
export interface ChangeName {
  title: string;
  /** For money: two of a kind may be the same, whatever else they say. */
  kind?: string;
  /** It changes what is there, so it does no harm twice. */
  isEdit?: boolean;
  /** What else tells it from others, such as the amount and the receiver. */
  rows?: readonly ChangeFact[];
  /** For what leaves money at the bank: the number of the deposit that pays. */
  source?: string;
}

export interface ChangeFact {
  label: string;
  value?: string;
  /** It is a number of a card, an account or a transaction. */
  isNumber?: boolean;
  /** The value may be long: it has a line of its own. */
  isBelow?: boolean;
  /** It is one of several bills, of which the bank may pay only some. */
  billId?: string;
}

export interface OpenChange {
  key: string;
  /** Missing where nothing is made that somebody could make again. */
  name?: ChangeName;
  /** Where the device keeps what was sent. */
  draft?: DraftPlace;
  /** Its user knows by now that it was made. */
  isTold?: boolean;
  /** It may still be on its way: to ask the server for it would stop it. */
  isRunning: boolean;
}

/**
 * Names one press of the user, by which the server knows its change again. It begins with the time: the server keeps answers for
 * some days, and says of an older key that it doesn't know.
 */
export const newKey = (): string =>
  `${serverNow()}-${Array.from(randomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('')}`;

/** Enciphered, as names tell of people and amounts. */
const storage = createMMKVStorage();

/** Others may sign in on this device. Whoever signs out finds theirs again, as many do that when something didn't work. */
const listOf = (userId: string) => `open/${userId}/`;

/** What this window is just sending, and what other windows of the browser do. */
const running = new Set<string>();
const locks = globalThis.navigator?.locks as LockManager | undefined;

/** Notes a change while it is sent, and strikes it out once its end is known. */
export async function underWay<P>(
  key: string,
  { name, draft }: Pick<OpenChange, 'name' | 'draft'>,
  send: () => Promise<ApiEnvelope<P> | undefined>,
): Promise<ApiEnvelope<P> | undefined> {
  const list = listOf(userAccountStore.id);
  running.add(key);
  try {
    // The change itself must not fail by a full storage.
    await storage
      .setItem(list + key, JSON.stringify({ name, draft }))
      .catch(() => logCrashLine('A change could not be noted'));
    const reply = await (locks ? locks.request(key, send) : send());
    const mayHavePaid = name?.source !== undefined && reply?.message === 'MAY_HAVE_BEEN_SAVED';
    if (!reply?.openKey && !mayHavePaid) await storage.removeItem(list + key);
    return reply;
  } finally {
    running.delete(key);
  }
}

export const strikeOut = (key: string): Promise<void> => storage.removeItem(listOf(userAccountStore.id) + key);

/** Keeps one whose user was told of it, for the question before the next of its kind. */
export const noteTold = (key: string, name: ChangeName): Promise<void> =>
  storage.setItem(listOf(userAccountStore.id) + key, JSON.stringify({ name, isTold: true }));

/** The oldest first. */
export async function openChanges(): Promise<OpenChange[]> {
  const list = listOf(userAccountStore.id);
  const records = secureStorage.keys().filter((record) => record.startsWith(list));
  if (records.length === 0) return [];
  const held = (await locks?.query())?.held ?? [];
  const sending = new Set([...running, ...held.map(({ name }) => name)]);
  return Promise.all(
    records.sort().map(async (record) => {
      const key = record.slice(list.length);
      return { key, ...(await readRecord(storage, record)), isRunning: sending.has(key) };
    }),
  );
}

/** For whoever deletes the account. */
export const forgetOpenChanges = (): void =>
  secureStorage
    .keys()
    .filter((record) => record.startsWith(listOf(userAccountStore.id)))
    .forEach((record) => secureStorage.remove(record));
