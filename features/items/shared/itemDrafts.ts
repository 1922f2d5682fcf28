import { useQuery } from '@tanstack/react-query';
import { businessStore } from '@/core/stores/business';
import { draftsOf } from '@/core/stores/drafts';
import type { ItemRecord } from './itemRecord';

const none: ItemRecord[] = [];

/** The user's drafts of items in the selected business, newest first. Call it inside an observer. */
export const useItemDrafts = (): ItemRecord[] =>
  useQuery({
    ...draftsOf<ItemRecord>('item', businessStore.selectedBusinessId),
    select: (drafts) => drafts.toReversed(),
  }).data ?? none;
