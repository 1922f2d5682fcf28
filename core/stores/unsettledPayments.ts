import { readRecord } from '@/core/persistence/persistStore';
import { createMMKVStorage } from '@/core/persistence/storage';
import { serverNow } from '@/core/serverClock';
import { logCrashLine } from '@/core/telemetry';
import { userAccountStore } from './userAccount';

/*
 * Payments that were sent to the bank and whose end nobody knows yet. They outlast a restart, so that an equal one isn't
 * sent unasked. Each is kept by the moment from which on the bank may have carried it out: as a digest, and the number of the
 * deposit that it left.
 */

interface Unsettled {
  since: number;
  digest: string;
  /** Empty where nobody knows it. */
  source: string;
}

/** Shorter than a week: what is paid every week, such as wages, equals the last one on purpose. */
const LONGEST_MS = 6 * 24 * 60 * 60_000;

/** When each amount was last sent to anybody, and not refused, since the app has started. */
export const lastSent = new Map<number, number>();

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

async function readAll(): Promise<Unsettled[]> {
  const kept = Object.entries((await readRecord(storage, recordName())) as Record<string, [string, string]>);
  return kept
    .map(([since, [digest, source]]) => ({ since: Number(since), digest, source }))
    .filter(({ since }) => since > serverNow() - LONGEST_MS);
}

async function writeAll(payments: Unsettled[]): Promise<void> {
  const record = Object.fromEntries(payments.map(({ since, digest, source }) => [since, [digest, source]]));
  try {
    await (payments.length ? storage.setItem(recordName(), JSON.stringify(record)) : storage.removeItem(recordName()));
  } catch {
    // The payment itself must not fail by this.
    logCrashLine('The payments under way could not be noted');
  }
}

/** The equal payments whose end isn't known, the oldest first. */
export async function findUnsettled(payment: string): Promise<Unsettled[]> {
  const digest = digestOf(payment);
  return (await readAll()).filter((one) => one.digest === digest).sort((a, b) => a.since - b.since);
}

/** Call it just before the payment is sent. */
export const notePayment = async (payment: string, source: string, since: number): Promise<void> =>
  writeAll([...(await readAll()), { since, digest: digestOf(payment), source }]);

/** The end of these equal payments is known. */
export async function settlePayments(payment: string, isSettled: (one: Unsettled) => boolean): Promise<void> {
  const digest = digestOf(payment);
  await writeAll((await readAll()).filter((one) => one.digest !== digest || !isSettled(one)));
}

/** For whoever deletes the account. Signing out keeps them, as many do that when something didn't work, and then try again. */
export const forgetPayments = (): Promise<void> => {
  lastSent.clear();
  return writeAll([]);
};
