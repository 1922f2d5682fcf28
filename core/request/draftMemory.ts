import { readDraft, type DraftKind } from '@/core/stores/drafts';
import type { Memory } from './sendOnce';

interface Sent {
  uniqueId?: number;
  /** The key of a new record that was sent without an answer, and may exist. */
  sent?: string;
}

/**
 * The memory of a form that may be a draft. What the device keeps of a draft counts, as another window may have sent it. One that is
 * gone was saved there, or deleted, unless this form has sent it. `keep` writes the draft anew.
 */
export function draftMemory(
  kind: DraftKind,
  businessId: string,
  { uniqueId, sent }: Sent,
  keep: (sent: string) => unknown,
): Memory & Pick<Sent, 'sent'> {
  const memory: Memory & Pick<Sent, 'sent'> = {
    sent,
    read: async () => {
      if (uniqueId !== undefined) {
        const draft = await readDraft<Sent>(kind, businessId, uniqueId);
        if (draft) memory.sent = draft.sent;
        else if (memory.sent === undefined) throw new Error('DRAFT_GONE');
      }
      return memory.sent === undefined ? undefined : { key: memory.sent };
    },
    write: async (last) => {
      memory.sent = last?.key;
      if (last && uniqueId !== undefined) await keep(last.key);
    },
  };
  return memory;
}
