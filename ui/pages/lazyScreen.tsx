import { loadTexts } from '@/core/texts/builtInText';
import type { TextKey } from '@/core/texts/tables';
import { sessionKnown } from '@/session/startupCheck';
import { lazily, type Loader } from '@/ui/waiting/lazily';
import { WaitingScreen } from './WaitingScreen';

/**
 * A screen whose code, and with it the texts of all areas, is loaded when it is first opened. It also waits for the
 * session check: home alone may show what the last start knew. `title` stands above it as long as the user waits.
 */
export function lazyScreen<Props extends object>(load: Loader<Props>, title?: TextKey) {
  return firstScreen(async () => (await Promise.all([load(), loadTexts(), sessionKnown()]))[0], title);
}

/**
 * A screen that the start itself can lead to: its texts are in `core/texts/first/`, and it doesn't wait for others. Its
 * code is loaded when it is first opened, or before with `preload`.
 */
export const firstScreen = <Props extends object>(load: Loader<Props>, title?: TextKey) =>
  lazily(load, (_props, failure) => {
    // The boundary around the screen shows the failure.
    if (failure) throw failure.error;
    return <WaitingScreen title={title} />;
  });
