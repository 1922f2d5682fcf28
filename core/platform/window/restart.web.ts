import { keepUnsavedWork } from '@/core/unsavedWork';
import { nextChance } from './parts.web';
import { letTabClose } from './tabQuestion.web';

let isRestarting = false;

/**
 * Starts the app again as soon as its page can be loaded: without a network the browser would show its own error page.
 * Forms keep their drafts first. If input can't be kept, the browser asks the user, unless the restart is forced.
 */
export function restartApp(isForced = false): void {
  if (isRestarting) return;
  isRestarting = true;
  void reloadWhenPossible(isForced);
}

async function reloadWhenPossible(isForced: boolean): Promise<void> {
  for (let attempt = 1; !(await isPageThere()); attempt += 1) await nextChance(Math.min(attempt, 5));
  if ((await keepUnsavedWork()) || isForced) letTabClose();
  window.location.reload();
  // The user may have chosen to stay.
  isRestarting = false;
}

const isPageThere = () =>
  fetch(window.location.href, { method: 'HEAD', cache: 'no-store' }).then(
    () => true,
    () => false,
  );
