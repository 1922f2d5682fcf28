import { useInsertionEffect, useRef, useState, type FunctionComponent } from 'react';
import { observer } from 'mobx-react-lite';

type Props = Record<string, unknown>;

/**
 * A form redraws as a whole on every letter typed into one of its fields, with new handlers and styles written
 * inline. A field made by this draws itself again only when something that it shows has changed.
 */
export function memoField<P extends object>(Field: FunctionComponent<P>): FunctionComponent<P> {
  const Drawn = observer(Field);
  function MemoField(props: P) {
    return <Drawn {...useSteadyProps(props)} />;
  }
  MemoField.displayName = Field.displayName ?? Field.name;
  return MemoField;
}

function useSteadyProps<P extends object>(props: P): P {
  const latest = useRef(props as Props);
  useInsertionEffect(() => {
    latest.current = props as Props;
  });
  const [steady] = useState(() => ({ handlers: {} as Props, values: {} as Props }));
  return Object.fromEntries(
    Object.entries(props).map(([name, value]) => {
      if (typeof value === 'function' && /^(on|handle)[A-Z]/.test(name)) {
        steady.handlers[name] ??= (...args: unknown[]) =>
          (latest.current[name] as ((...args: unknown[]) => unknown) | undefined)?.(...args);
        return [name, steady.handlers[name]];
      }
      if (!isSame(steady.values[name], value)) steady.values[name] = value;
      return [name, steady.values[name]];
    }),
  ) as P;
}

/** Lists and plain records count by what they hold. */
function isSame(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (!isPlain(a) || !isPlain(b)) return false;
  const keys = Object.keys(a);
  return keys.length === Object.keys(b).length && keys.every((key) => key in b && isSame(a[key], b[key]));
}

function isPlain(value: unknown): value is Props {
  if (typeof value !== 'object' || value === null) return false;
  return Array.isArray(value) || Object.getPrototypeOf(value) === Object.prototype;
}
