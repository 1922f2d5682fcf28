import { useState, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { useKeyboardLift } from '@/ui/dialogs/useKeyboardLift';
import { SearchInput } from '@/ui/fields/SearchInput';
import { passThrough } from '@/ui/look/passThrough';
import { useInsets } from '@/ui/look/useInsets';
import { AppText } from '@/ui/text/AppText';
import { matchesSearch } from '@/ui/text/matchesSearch';
import { DropdownList } from './DropdownList';
import type { Choice } from './useSelection';

/** Room for the field's title, which stands on its upper border. */
const GAP_ABOVE = 10;
const GAP_BELOW = 4;
const MARGIN = 8;
const TALLEST = 320;
const NARROWEST = 180;
/** A search box and three rows. */
const SHORTEST = 208;

/** Where the field stands in the window. */
export interface Anchor {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface DropdownMenuProps {
  anchor: Anchor;
  items: readonly string[];
  selected: Choice | undefined;
  onSelect: (choice: Choice) => void;
  onClose: () => void;
  /** What a screen reader calls the list. */
  label: string | undefined;
  /** The text that an item is shown as, which the search looks at. */
  renderText: (item: string) => string;
  renderRow: (choice: Choice, isSelected: boolean) => ReactNode;
  /** The height of every row, where they are all the same. */
  rowHeight?: number;
  /** Makes the list searchable. */
  searchPlaceholder?: string;
  overlayColour: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * The space for the list above or below its field. Where both are too small, such as above a keyboard, the list covers
 * the field.
 */
function findRoom(field: Anchor, ceiling: number, floor: number, wanted: number) {
  const above = field.y - GAP_ABOVE;
  const below = field.y + field.height + GAP_BELOW;
  const isAbove = floor - below < wanted && Math.min(above, floor) - ceiling > floor - below;
  const least = Math.min(wanted, SHORTEST);
  return isAbove
    ? { isAbove, top: ceiling, bottom: Math.min(Math.max(above, ceiling + least), floor) }
    : { isAbove, top: Math.max(Math.min(below, floor - least), ceiling), bottom: floor };
}

/** The list of a drop-down, under its field or, where there is more room, above it. */
export const DropdownMenu = observer(function DropdownMenu({
  anchor,
  items,
  selected,
  onSelect,
  onClose,
  label,
  renderText,
  renderRow,
  rowHeight,
  searchPlaceholder,
  overlayColour,
  style,
}: DropdownMenuProps) {
  const { NEWCOLORS } = preferencesStore;
  const window = useWindowDimensions();
  const insets = useInsets();
  const keyboard = useKeyboardLift(insets.bottom).height;
  const [term, setTerm] = useState('');
  const choices = items
    .map((item, index) => ({ item, index }))
    .filter(({ item }) => !term || matchesSearch(renderText(item), term));

  const ceiling = insets.top + MARGIN;
  const floor = window.height - insets.bottom - keyboard - MARGIN;
  // Counts all items and not only those found, so that the list stays in place during a search.
  const wanted = Math.min(TALLEST, items.length * (rowHeight ?? 48) + (searchPlaceholder ? 64 : 0));
  const { isAbove, top, bottom } = findRoom(anchor, ceiling, floor, wanted);
  const width = Math.min(Math.max(anchor.width, NARROWEST), window.width - 2 * MARGIN);
  const anchorEnd = isRtl() ? anchor.x : window.width - anchor.x - anchor.width;

  return (
    <ModalWindow animationType="none" label={label} onClose={onClose}>
      <Pressable
        aria-hidden
        tabIndex={-1}
        style={[StyleSheet.absoluteFill, { backgroundColor: overlayColour }]}
        onPress={onClose}
      />
      <View
        style={[
          {
            position: 'absolute',
            end: Math.min(Math.max(anchorEnd, MARGIN), window.width - width - MARGIN),
            width,
          },
          { top, height: bottom - top, justifyContent: isAbove ? 'flex-end' : 'flex-start' },
          passThrough,
        ]}
      >
        <View
          style={[
            { flexShrink: 1, maxHeight: TALLEST, overflow: 'hidden', backgroundColor: NEWCOLORS.major },
            // The search box stays in its place while the list gets shorter.
            searchPlaceholder && isAbove ? { height: wanted } : null,
            style,
          ]}
        >
          {searchPlaceholder ? (
            <View style={{ padding: 8 }}>
              <SearchInput
                automatedSearch
                placeholder={searchPlaceholder}
                value={term}
                onChangeText={setTerm}
                handleClose={() => setTerm('')}
                onSubmitEditing={() => choices.length === 1 && onSelect(choices[0])}
                containerStyle={{ borderRadius: 8 }}
              />
            </View>
          ) : null}
          <DropdownList
            choices={choices}
            selected={selected}
            onSelect={onSelect}
            label={label}
            renderRow={renderRow}
            rowHeight={rowHeight}
            term={term}
            onType={searchPlaceholder ? setTerm : undefined}
          />
          {choices.length ? null : <AppText style={{ padding: 16 }}>{t('nothingFound')}</AppText>}
        </View>
      </View>
    </ModalWindow>
  );
});
