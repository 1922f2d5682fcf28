import { readDraft, type DraftKind, type SentDraft } from '@/core/stores/drafts';
import type { Memory } from './sendOnce';

interface DraftMemory extends Memory, Pick<SentDraft, 'sent'> {
  uniqueId?: number;
}

/**
 * The memory of a form that is kept as a draft before it is sent: what was typed is there again, should the app be closed. What the
 * device keeps of a draft counts, as another window may have sent it. One that is gone was saved there, or deleted, unless this form
 * has sent it. `keep` writes the draft, and gives its id.
 */
export function draftMemory(
  kind: DraftKind,
  businessId: string,
  { uniqueId, sent }: Pick<DraftMemory, 'uniqueId' | 'sent'>,
  keep: (draft: SentDraft, uniqueId: number | undefined) => Promise<number | undefined>,
): DraftMemory {
  const memory: DraftMemory = {
    uniqueId,
    sent,
    read: async () => {
      if (uniqueId !== undefined) {
        const draft = await readDraft<SentDraft>(kind, businessId, uniqueId);
        if (draft) memory.sent = draft.sent;
        else if (memory.sent === undefined) throw new Error('DRAFT_GONE');
      }
      return memory.sent === undefined ? undefined : { key: memory.sent };
    },
    write: async (last) => {
      memory.sent = last?.key;
      if (!last) return;
      memory.uniqueId = (await keep({ sent: last.key, isAsSent: true }, memory.uniqueId)) ?? memory.uniqueId;
      if (memory.uniqueId !== undefined) memory.draft = { kind, businessId, uniqueId: memory.uniqueId };
    },
  };
  return memory;
}
