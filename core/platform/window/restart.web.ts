import { nextChance } from './parts.web';
import { letTabClose } from './tabQuestion.web';

let isRestarting = false;

/** Starts the app again as soon as its page can be loaded: without a network the browser would show its own error page. */
export function restartApp(): void {
  if (isRestarting) return;
  isRestarting = true;
  void reloadWhenPossible();
}

async function reloadWhenPossible(): Promise<void> {
  for (let attempt = 1; !(await isPageThere()); attempt += 1) await nextChance(Math.min(attempt, 5));
  letTabClose();
  window.location.reload();
}

const isPageThere = () =>
  fetch(window.location.href, { method: 'HEAD', cache: 'no-store' }).then(
    () => true,
    () => false,
  );
