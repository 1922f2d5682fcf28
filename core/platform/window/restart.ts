import { reloadAppAsync } from 'expo';
import { keepUnsavedWork } from '@/core/unsavedWork';

/** Starts the whole app again from its entry. Forms keep their drafts first. */
export function restartApp(_isForced = false): void {
  void keepUnsavedWork().then(() => reloadAppAsync());
}
