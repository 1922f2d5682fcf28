import { readRecord } from '@/core/persistence/persistStore';
import { createMMKVStorage } from '@/core/persistence/storage';
import { serverNow } from '@/core/serverClock';
import { logCrashLine } from '@/core/telemetry';
import { userAccountStore } from './userAccount';

/*
 * Payments that were sent to the bank and whose end nobody knows yet. They outlast a restart, so that an equal one isn't
 * sent unasked. Each is kept as a digest, by the moment from which on the bank may have carried it out.
 */

/** Shorter than a week: what is paid every week, such as wages, equals the last one on purpose. */
const LONGEST_MS = 6 * 24 * 60 * 60_000;

const storage = createMMKVStorage();

/** Others may sign in on this device. */
const recordName = () => `unsettledPayments/${userAccountStore.id}`;

/** Two remainders of the whole text: they tell payments apart, and nobody can read one from them. */
const digestOf = (payment: string) =>
  [1_000_003, 999_983]
    .map((factor) =>
      Array.from(payment).reduce((rest, sign) => (rest * factor + sign.codePointAt(0)!) % 4_294_967_291, 0),
    )
    .join('-');

async function readAll(): Promise<{ since: number; digest: unknown }[]> {
  const kept = Object.entries(await readRecord(storage, recordName()));
  return kept
    .map(([since, digest]) => ({ since: Number(since), digest }))
    .filter(({ since }) => since > serverNow() - LONGEST_MS);
}

async function writeAll(payments: { since: number; digest: unknown }[]): Promise<void> {
  const record = Object.fromEntries(payments.map(({ since, digest }) => [since, digest]));
  try {
    await (payments.length ? storage.setItem(recordName(), JSON.stringify(record)) : storage.removeItem(recordName()));
  } catch {
    // The payment itself must not fail by this.
    logCrashLine('The payments under way could not be noted');
  }
}

/** The moment since which an equal payment may have been carried out; undefined when the end of all is known. */
export async function unsettledSince(payment: string): Promise<number | undefined> {
  const digest = digestOf(payment);
  return (await readAll()).find((one) => one.digest === digest)?.since;
}

/** Call it just before the payment is sent. */
export const notePayment = async (payment: string, since: number): Promise<void> =>
  writeAll([...(await readAll()), { since, digest: digestOf(payment) }]);

/** Once one was carried out, nobody needs to be asked about the equal ones before it either. */
export async function settlePayment(payment: string, since: number, isDone: boolean): Promise<void> {
  const digest = digestOf(payment);
  const isSettled = (one: { since: number; digest: unknown }) =>
    one.digest === digest && (isDone ? one.since <= since : one.since === since);
  await writeAll((await readAll()).filter((one) => !isSettled(one)));
}

/** For whoever deletes the account. Signing out keeps them, as many do that when something didn't work, and then try again. */
export const forgetPayments = (): Promise<void> => writeAll([]);
