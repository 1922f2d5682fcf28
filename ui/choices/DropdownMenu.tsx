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
  const keyboard = useKeyboardLift(true, insets.bottom).height;
  const [term, setTerm] = useState('');
  const choices = items
    .map((item, index) => ({ item, index }))
    .filter(({ item }) => !term || matchesSearch(renderText(item), term));

  const floor = insets.bottom + keyboard + MARGIN;
  const ceiling = insets.top + MARGIN;
  const roomAbove = anchor.y - GAP_ABOVE - ceiling;
  const roomBelow = window.height - floor - (anchor.y + anchor.height + GAP_BELOW);
  // Counted without the search, so that the list stays where it is while it is being narrowed.
  const wanted = Math.min(TALLEST, items.length * (rowHeight ?? 48) + (searchPlaceholder ? 64 : 0));
  const isAbove = roomBelow < wanted && roomAbove > roomBelow;
  const width = Math.min(Math.max(anchor.width, NARROWEST), window.width - 2 * MARGIN);
  const anchorEnd = isRtl() ? anchor.x : window.width - anchor.x - anchor.width;

  return (
    <ModalWindow isModalVisible animationType="none" label={label} onBack={onClose}>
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
          isAbove
            ? { top: ceiling, height: roomAbove, justifyContent: 'flex-end' }
            : { top: anchor.y + anchor.height + GAP_BELOW, height: roomBelow },
          passThrough,
        ]}
      >
        <View
          style={[{ flexShrink: 1, maxHeight: TALLEST, overflow: 'hidden', backgroundColor: NEWCOLORS.major }, style]}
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
            onType={searchPlaceholder ? setTerm : undefined}
          />
          {choices.length ? null : <AppText style={{ padding: 16 }}>{t('nothingFound')}</AppText>}
        </View>
      </View>
    </ModalWindow>
  );
});
