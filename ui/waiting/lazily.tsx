import { useEffect, useState, type ComponentType, type ReactNode } from 'react';

export type Loader<Props> = () => Promise<{ default: ComponentType<Props> }>;

/**
 * A component whose code is loaded when it is first drawn, or before with `preload`. `standIn` is drawn in its place
 * until then, and told if the code can't be had; whoever opens it again tries again. It shows as soon as the code is
 * there, where React's own `lazy` keeps the placeholder up for a third of a second, and takes the whole screen down when
 * it fails.
 */
export function lazily<Props extends object>(
  load: Loader<Props>,
  standIn: (props: Props, failure?: { error: unknown }) => ReactNode,
) {
  let loaded: ComponentType<Props> | undefined;
  const preload = async () => {
    loaded ??= (await load()).default;
    return loaded;
  };
  function Late(props: Props) {
    const [Component, setComponent] = useState(() => loaded);
    const [failure, setFailure] = useState<{ error: unknown }>();
    useEffect(() => {
      if (!Component)
        preload().then(
          (component) => setComponent(() => component),
          (error: unknown) => setFailure({ error }),
        );
    }, [Component]);
    return Component ? <Component {...props} /> : standIn(props, failure);
  }
  return Object.assign(Late, { preload });
}
