import type { TextKey } from '@/core/texts/tables';

const reason: TextKey = 'UPDATE_AVAILABLE_TITLE';

/** A newer version of the app has taken the place of this one, whose parts are no longer there to load. */
export class PartGone extends Error {
  constructor() {
    super(reason);
  }
}
