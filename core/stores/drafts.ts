import { queryOptions } from '@tanstack/react-query';
import { deviceStorage } from '@/core/persistence/storage';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { findFiles, forgetOtherFiles, keepFiles } from '@/core/platform/files/keptFiles';
import { appQueryClient } from '@/core/queryClient';
import { logCrashLine } from '@/core/telemetry';
import { serverNow } from '@/core/serverClock';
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

interface FormFiles {
  /** Files that are uploaded with the form. */
  newAttachments?: PickedFile[];
}

/** Names the user who wrote the draft: others may sign in on this device and work in the same business. */
type StoredDraft = Draft<FormFiles & { draftedBy?: string }>;

const filesOf = (drafts: StoredDraft[]) => drafts.flatMap(({ newAttachments = [] }) => newAttachments);

/** A draft without its files is better than none. */
const logLostFiles = () => logCrashLine('Failed to keep the files of drafts');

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
      const drafts = (await readAll(kind, businessId)).filter(({ draftedBy = userId }) => draftedBy === userId);
      return Promise.all(
        drafts.map(async ({ draftedBy: _draftedBy, ...stored }) => {
          const draft = stored as Draft<T & FormFiles>;
          const { newAttachments: files } = draft;
          if (!files?.length) return draft;
          const newAttachments = await findFiles(keys[kind] + businessId, files).catch(() => files);
          return { ...draft, newAttachments };
        }),
      );
    },
  });
};

/** Which draft it is. */
export interface DraftPlace {
  kind: DraftKind;
  businessId: string;
  uniqueId: number;
}

/** What a draft tells of its last try. */
export interface SentDraft {
  /** The key of a new record that was sent without an answer, and may exist. */
  sent?: string;
  /** Nothing was written in it since. */
  isAsSent?: boolean;
}

/** Removes a draft that has become this record, unless its user has written more in it. */
export async function removeSent({ kind, businessId, uniqueId }: DraftPlace, key: string): Promise<void> {
  const draft = await readDraft<SentDraft>(kind, businessId, uniqueId);
  if (draft?.isAsSent && draft.sent === key) await removeDraft(kind, businessId, uniqueId);
}

/** A draft as it is by now: another window may have changed or deleted it. */
export const readDraft = async <T>(kind: DraftKind, businessId: string, uniqueId: number): Promise<T | undefined> =>
  (await readAll(kind, businessId)).find((draft) => draft.uniqueId === uniqueId) as T | undefined;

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
  let uniqueId = knownId ?? serverNow();
  const add = (drafts: StoredDraft[]): StoredDraft[] => {
    const others = drafts.filter((draft) => draft.uniqueId !== knownId);
    // The time identifies a draft, so two of the same millisecond must not share it.
    if (knownId === undefined) uniqueId = Math.max(uniqueId, ...others.map((draft) => draft.uniqueId + 1));
    return [...others, { ...form, isDraft: true, uniqueId, draftedBy }];
  };
  const isKept = await change('save', kind, businessId, add, (form as FormFiles).newAttachments);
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
  newFiles: PickedFile[] = [],
): Promise<boolean> {
  const list = keys[kind] + businessId;
  const result = lastChange.then(async () => {
    try {
      // Before the list is read: another window may change it meanwhile.
      if (newFiles.length) await keepFiles(list, newFiles).catch(logLostFiles);
      const before = await readAll(kind, businessId);
      const drafts = edit(before);
      await deviceStorage.setItem(list, JSON.stringify(drafts));
      if (filesOf(before).length) await forgetOtherFiles(list, filesOf(drafts)).catch(logLostFiles);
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
