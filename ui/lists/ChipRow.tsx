import { useEffect, useRef } from 'react';
import { observer } from 'mobx-react-lite';
import { Platform, Pressable, ScrollView, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { pressOnce } from '@/ui/look/heldPresses';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { CountBadge } from './CountBadge';

export interface Chip<Id extends string> {
  id: Id;
  /** Already translated. */
  label: string;
  /** Stands after the label in smaller type. */
  note?: string;
}

interface ChipRowProps<Id extends string> {
  chips: readonly Chip<Id>[];
  selected: Id;
  /** Isn't called for the chip that is selected already. */
  onSelect: (id: Id) => void;
  /** Called for a press on the selected chip. */
  onReselect?: () => void;
  /** How many rows the selected chip stands for; left out until that is known. */
  count?: number;
  /** What a screen reader calls the row. */
  label?: string;
}

const isWeb = Platform.OS === 'web';

/** Chooses the part of a list to be shown. The selected chip is always in view. */
export const ChipRow = observer(function ChipRow<Id extends string>({
  chips,
  selected,
  onSelect,
  onReselect,
  count,
  label,
}: ChipRowProps<Id>) {
  const { border, major, minor } = preferencesStore.NEWCOLORS;
  const row = useRef<ScrollView>(null);
  const rowWidth = useRef(0);
  const selectedChip = useRef<View>(null);
  const places = useRef(new Map<string, { x: number; width: number }>());

  const shown = useRef(selected);

  const hasCount = count !== undefined;

  const reveal = (id: string, animated: boolean) => {
    const place = places.current.get(id);
    if (place) row.current?.scrollTo({ x: place.x + (place.width - rowWidth.current) / 2, animated });
  };
  useEffect(() => {
    // In the middle, the chip with which a row begins would push the first ones out of view.
    const isNew = shown.current !== selected;
    shown.current = selected;
    // Browsers differ in how they count offsets from right to left, so the browser itself scrolls.
    if (isWeb)
      (selectedChip.current as unknown as HTMLElement | null)?.scrollIntoView?.({
        inline: isNew ? 'center' : 'nearest',
        block: 'nearest',
      });
    else if (isNew) reveal(selected, true);
  }, [selected, hasCount]);

  return (
    <ScrollView
      ref={row}
      horizontal
      accessibilityRole="tablist"
      accessibilityLabel={label}
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => {
        rowWidth.current = nativeEvent.layout.width;
      }}
      style={{ flexGrow: 0, flexShrink: 0 }}
      contentContainerStyle={{ gap: 8, paddingHorizontal: 16, paddingVertical: 8 }}
    >
      {chips.map((chip) => {
        const isSelected = chip.id === selected;
        const ink = isSelected ? Palette.neutralDarkest : minor;
        return (
          <Pressable
            key={chip.id}
            ref={isSelected ? selectedChip : undefined}
            accessibilityRole="tab"
            aria-selected={isSelected}
            // The row then moves until this chip stands in the middle, and brings another one under the finger.
            onPress={() => (isSelected ? onReselect?.() : pressOnce(() => onSelect(chip.id)))}
            onLayout={({ nativeEvent: { layout } }) => {
              places.current.set(chip.id, layout);
              const isInView = !isRtl() && layout.x + layout.width <= rowWidth.current;
              if (isSelected && !isWeb && !isInView) reveal(chip.id, false);
            }}
            style={{ height: 44, justifyContent: 'center' }}
          >
            <View
              style={{
                height: 36,
                flexDirection: 'row',
                alignItems: 'center',
                gap: 8,
                paddingStart: 16,
                paddingEnd: isSelected && hasCount ? 4 : 16,
                borderWidth: isSelected ? 0 : 1,
                borderRadius: 18,
                borderColor: border,
                backgroundColor: isSelected ? Palette.primary : major,
              }}
            >
              <AppText
                numberOfLines={1}
                // A label that the user wrote may be longer than the phone is wide.
                style={{ maxWidth: 240, fontSize: 12, fontWeight: '500', color: ink }}
              >
                {chip.label}
                {chip.note ? <AppText style={{ fontSize: 10, color: ink }}>{` ${chip.note}`}</AppText> : null}
              </AppText>
              {isSelected && count !== undefined ? <CountBadge count={count} /> : null}
            </View>
          </Pressable>
        );
      })}
    </ScrollView>
  );
});
