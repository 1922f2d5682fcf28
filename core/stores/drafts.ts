import { queryOptions } from '@tanstack/react-query';
import { deviceStorage } from '@/core/persistence/storage';
import { appQueryClient } from '@/core/queryClient';
import { logCrashLine } from '@/core/telemetry';
import { userAccountStore } from './userAccount';

/** The lists lie under these keys, each followed by the id of its business. */
const keys = {
  client: 'draftedClients',
  item: 'draftedItems',
  invoice: 'draftedInvoices',
  estimate: 'draftedEstimates',
  purchaseInvoice: 'draftedPurchaseInvoices',
};

export type DraftKind = keyof typeof keys;

/** A form whose save has failed, kept on the device until a later save succeeds or the user deletes it. */
export type Draft<T> = T & { isDraft: true; uniqueId: number };

/** Names the user who wrote the draft: others may sign in on this device and work in the same business. */
type StoredDraft = Draft<{ draftedBy?: string }>;

async function readAll(kind: DraftKind, businessId: string): Promise<StoredDraft[]> {
  const text = await deviceStorage.getItem(keys[kind] + businessId);
  try {
    const list: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(list) ? (list as StoredDraft[]) : [];
  } catch {
    // A damaged list counts as empty, so that new drafts can be kept.
    logCrashLine(`Failed to load drafted ${kind}s from local storage`);
    return [];
  }
}

/** The user's drafts of one kind in a business, oldest first. What is added or removed shows at once. */
export const draftsOf = <T extends object>(kind: DraftKind, businessId: string) => {
  const userId = userAccountStore.id;
  return queryOptions({
    queryKey: [keys[kind], businessId, userId],
    queryFn: async () => {
      const drafts = await readAll(kind, businessId);
      return drafts.flatMap(({ draftedBy = userId, ...draft }) => (draftedBy === userId ? [draft as Draft<T>] : []));
    },
  });
};

/** Whether a draft is still there: another window may have saved or deleted it. */
export const isDraftKept = async (kind: DraftKind, businessId: string, uniqueId: number): Promise<boolean> =>
  (await readAll(kind, businessId)).some((draft) => draft.uniqueId === uniqueId);

/**
 * Adds a form as a new draft and answers its `uniqueId`, with which the form goes on. Nothing when the device would not
 * take it: the user must not be told that it is kept. A form that is a draft already replaces it.
 */
export async function addDraft(
  kind: DraftKind,
  businessId: string,
  form: object,
  knownId?: number,
): Promise<number | undefined> {
  const draftedBy = userAccountStore.id;
  let uniqueId = knownId ?? Date.now();
  const isKept = await change('save', kind, businessId, (drafts) => {
    const others = drafts.filter((draft) => draft.uniqueId !== knownId);
    // The time identifies a draft, so two of the same millisecond must not share it.
    if (knownId === undefined) uniqueId = Math.max(uniqueId, ...others.map((draft) => draft.uniqueId + 1));
    return [...others, { ...form, isDraft: true, uniqueId, draftedBy }];
  });
  return isKept ? uniqueId : undefined;
}

export function removeDraft(kind: DraftKind, businessId: string, uniqueId: number): Promise<boolean> {
  return change('remove', kind, businessId, (drafts) => drafts.filter((draft) => draft.uniqueId !== uniqueId));
}

let lastChange: Promise<unknown> = Promise.resolve();

/** Each change starts from the list that the one before it has written. */
function change(
  action: 'save' | 'remove',
  kind: DraftKind,
  businessId: string,
  edit: (drafts: StoredDraft[]) => StoredDraft[],
): Promise<boolean> {
  const result = lastChange.then(async () => {
    try {
      const drafts = edit(await readAll(kind, businessId));
      await deviceStorage.setItem(keys[kind] + businessId, JSON.stringify(drafts));
    } catch {
      logCrashLine(`Failed to ${action} drafted ${kind} ${action === 'save' ? 'to' : 'from'} local storage`);
      return false;
    }
    await appQueryClient.invalidateQueries({ queryKey: [keys[kind], businessId] });
    return true;
  });
  lastChange = result;
  return result;
}
