import { useEffect, useId, useLayoutEffect, useRef, useState, type KeyboardEvent, type ReactNode } from 'react';
import { FlatList, Platform, Pressable, StyleSheet, View } from 'react-native';
import { focusColour } from '@/ui/fields/fieldColours';
import type { Choice } from './useSelection';

interface DropdownListProps {
  choices: Choice[];
  selected: Choice | undefined;
  onSelect: (choice: Choice) => void;
  label: string | undefined;
  renderRow: (choice: Choice, isSelected: boolean) => ReactNode;
  /** Given where every row has the same one. */
  rowHeight?: number;
  /** What the rows were searched for. */
  term: string;
  /** Takes the letters typed while the list has the focus, as changes of the search term. */
  onType?: (change: (term: string) => string) => void;
}

const ROWS_IN_VIEW = 5;
const isWeb = Platform.OS === 'web';
/** Android has no such roles: there the rows are buttons that say whether they are selected. */
const listRole: object = isWeb ? { role: 'listbox', tabIndex: 0 } : {};
const rowRole: object = isWeb ? { role: 'option', tabIndex: -1 } : { role: 'button' };

/** The rows of a drop-down. A browser's keyboard moves a mark through them, which stays in view. */
export function DropdownList({
  choices,
  selected,
  onSelect,
  label,
  renderRow,
  rowHeight,
  term,
  onType,
}: DropdownListProps) {
  const listId = useId();
  const list = useRef<FlatList<Choice>>(null);
  const [marked, setMarked] = useState(-1);
  const start = choices.findIndex(({ index }) => index === selected?.index);

  useEffect(() => {
    // Waits until the window has stored which element gets the focus back.
    if (isWeb) setTimeout(() => (list.current?.getScrollableNode() as HTMLElement | null)?.focus());
  }, []);

  // Search results start at the top, even if the whole list was scrolled.
  useLayoutEffect(() => {
    if (term) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [term]);

  const mark = (row: number) => {
    if (!choices.length) return;
    const next = Math.min(Math.max(row, 0), choices.length - 1);
    setMarked(next);
    list.current?.scrollToIndex({ index: next, viewPosition: 0.5, animated: false });
  };
  const current = marked < 0 || marked >= choices.length ? start : marked;
  const onKeyDown = (event: KeyboardEvent) => {
    const keys: Record<string, () => void> = {
      ArrowDown: () => mark(current + 1),
      ArrowUp: () => mark(current - 1),
      Home: () => mark(0),
      End: () => mark(choices.length - 1),
      Enter: () => choices[current] && onSelect(choices[current]),
    };
    if (onType) {
      keys.Backspace = () => onType((typed) => typed.slice(0, -1));
      if (event.key.length === 1 && !event.ctrlKey && !event.metaKey)
        keys[event.key] = () => onType((typed) => typed + event.key);
    } else keys[' '] = keys.Enter;
    if (!keys[event.key]) return;
    event.preventDefault();
    keys[event.key]();
  };

  return (
    <FlatList
      ref={list}
      data={choices}
      keyExtractor={({ index }) => String(index)}
      windowSize={5}
      {...(rowHeight && {
        initialScrollIndex: start < ROWS_IN_VIEW ? 0 : start - 1,
        getItemLayout: (_: unknown, index: number) => ({ index, length: rowHeight, offset: rowHeight * index }),
      })}
      onScrollToIndexFailed={({ index, averageItemLength }) =>
        list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false })
      }
      keyboardShouldPersistTaps="handled"
      style={{ flexGrow: 0, flexShrink: 1, outlineStyle: 'solid', outlineWidth: 0 }}
      {...listRole}
      {...(isWeb && {
        'aria-label': label,
        'aria-activedescendant': current < 0 ? undefined : `${listId}${current}`,
        onKeyDown,
      })}
      renderItem={({ item, index }) => (
        <Pressable
          id={`${listId}${index}`}
          {...rowRole}
          aria-selected={item.index === selected?.index}
          onPress={() => onSelect(item)}
          style={({ pressed }) => pressed && { opacity: 0.6 }}
        >
          {renderRow(item, item.index === selected?.index)}
          {index === marked ? (
            <View
              style={[StyleSheet.absoluteFill, { borderWidth: 2, borderColor: focusColour(), pointerEvents: 'none' }]}
            />
          ) : null}
        </Pressable>
      )}
    />
  );
}
