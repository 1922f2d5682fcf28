import { isValidElement, memo, type ReactNode } from 'react';
import { View, type CellRendererProps } from 'react-native';

const isSame = (one: object, other: object) => {
  const [first, second] = [one, other] as Record<string, unknown>[];
  const names = Object.keys(first);
  return names.length === Object.keys(second).length && names.every((name) => Object.is(first[name], second[name]));
};

const drawsSame = (one: ReactNode, other: ReactNode) =>
  one === other ||
  (isValidElement<object>(one) &&
    isValidElement<object>(other) &&
    one.type === other.type &&
    one.key === other.key &&
    isSame(one.props, other.props));

/** The row, and the gap after it. */
const partsOf = ({ children }: { children: ReactNode }) =>
  Array.isArray(children) ? (children as ReactNode[]) : [children];

/**
 * Holds a row of a list. A list draws all its rows again whenever it needs a further one: those that would come out the
 * same are left as they are.
 */
export const ListCell = memo(
  function ListCell<T>({ cellKey: _key, index: _index, item: _item, ...props }: CellRendererProps<T>) {
    return <View {...props} />;
  },
  // The listeners differ each time, and do the same.
  (before, after) =>
    before.cellKey === after.cellKey &&
    before.index === after.index &&
    before.style === after.style &&
    partsOf(before).every((part, place) => drawsSame(part, partsOf(after)[place])),
);
