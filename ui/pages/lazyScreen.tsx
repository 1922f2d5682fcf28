import { useEffect, useState, type ComponentType } from 'react';
import { loadTexts } from '@/core/texts/builtInText';
import type { TextKey } from '@/core/texts/tables';
import { sessionKnown } from '@/session/startupCheck';
import { WaitingScreen } from './WaitingScreen';

type Loader<Props> = () => Promise<{ default: ComponentType<Props> }>;

/**
 * A screen whose code, and with it the texts of all areas, is loaded when it is first opened. It also waits for the
 * session check: home alone may show what the last start knew. `title` stands above it as long as the user waits.
 */
export function lazyScreen<Props extends object>(load: Loader<Props>, title?: TextKey) {
  return firstScreen(async () => (await Promise.all([load(), loadTexts(), sessionKnown()]))[0], title);
}

/**
 * A screen that the start itself can lead to: its texts are in `core/texts/first/`, and it doesn't wait for others. Its
 * code is loaded when it is first opened, or before with `preload`. It shows as soon as the code is there, where React's
 * own `lazy` keeps the placeholder up for a third of a second.
 */
export function firstScreen<Props extends object>(load: Loader<Props>, title?: TextKey) {
  let loaded: ComponentType<Props> | undefined;
  const preload = async () => {
    loaded ??= (await load()).default;
    return loaded;
  };
  function LazyScreen(props: Props) {
    const [Screen, setScreen] = useState(() => loaded);
    const [failure, setFailure] = useState<{ error: unknown }>();
    useEffect(() => {
      if (!Screen)
        preload().then(
          (screen) => setScreen(() => screen),
          (error: unknown) => setFailure({ error }),
        );
    }, [Screen]);
    // The boundary around the screen shows the failure.
    if (failure) throw failure.error;
    return Screen ? <Screen {...props} /> : <WaitingScreen title={title} />;
  }
  return Object.assign(LazyScreen, { preload });
}
