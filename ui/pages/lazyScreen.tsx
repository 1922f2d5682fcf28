import { useEffect, useState, type ComponentType } from 'react';
import { Loading } from '@/ui/waiting/Loading';

/**
 * A screen whose code is loaded when it is first opened, or before with `preload`. It shows as soon as the code is
 * there, where React's own `lazy` keeps the placeholder up for a third of a second.
 */
export function lazyScreen<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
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
    // The boundary around the screen tells the user.
    if (failure) throw failure.error;
    return Screen ? <Screen {...props} /> : <Loading />;
  }
  return Object.assign(LazyScreen, { preload });
}
