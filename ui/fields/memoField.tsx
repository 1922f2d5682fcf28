import { memo, useInsertionEffect, useRef, type FunctionComponent, type RefObject } from 'react';
import { observer } from 'mobx-react-lite';

type Props = Record<string, unknown>;
type Handler = (...args: unknown[]) => unknown;

const isHandler = (name: string, value: unknown) => typeof value === 'function' && /^(on|handle)[A-Z]/.test(name);

/**
 * A form redraws as a whole on every letter typed into one of its fields, with new handlers and styles written
 * inline. A field made by this draws itself again only when something that it shows has changed.
 */
export function memoField<P extends object>(Field: FunctionComponent<P>): FunctionComponent<P> {
  const Drawn = observer(Field);
  const Kept = memo(
    ({ props, latest }: { props: P; latest: RefObject<P> }) => <Drawn {...withLatestHandlers(props, latest)} />,
    (previous, next) => isSame(previous.props, next.props),
  );
  function MemoField(props: P) {
    const latest = useRef(props);
    useInsertionEffect(() => {
      latest.current = props;
    });
    return <Kept props={props} latest={latest} />;
  }
  MemoField.displayName = Field.name;
  return MemoField;
}

/** A field that was not drawn again still calls what the form gave it last. */
function withLatestHandlers<P extends object>(props: P, latest: RefObject<P>): P {
  const call =
    (name: string): Handler =>
    (...args) =>
      ((latest.current as Props)[name] as Handler | undefined)?.(...args);
  return Object.fromEntries(
    Object.entries(props).map(([name, value]) => [name, isHandler(name, value) ? call(name) : value]),
  ) as P;
}

/** Compares lists and plain records by content, and treats all functions as equal. */
function isSame(a: unknown, b: unknown, name = ''): boolean {
  if (Object.is(a, b) || (isHandler(name, a) && isHandler(name, b))) return true;
  if (!isPlain(a) || !isPlain(b)) return false;
  const keys = Object.keys(a);
  return keys.length === Object.keys(b).length && keys.every((key) => key in b && isSame(a[key], b[key], key));
}

function isPlain(value: unknown): value is Props {
  if (typeof value !== 'object' || value === null) return false;
  return Array.isArray(value) || Object.getPrototypeOf(value) === Object.prototype;
}
