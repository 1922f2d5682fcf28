/*
 * Draws equal parts of one bar as a radio group and fills the part whose id equals `selected`. It
 * keeps no state: a press hands the id to the caller, and the fill moves once the caller passes it
 * back as `selected`.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface SegmentsProps<Id extends string> {
  /** What is chosen, for a screen reader. */
  label: string;
  /** The names are already translated. */
  choices: readonly { id: Id; name: string }[];
  /**
   * When it matches none of the choices, no part is filled.
   */
  selected: Id;
  /**
   * Also called when the part that is already chosen is pressed.
   */
  onSelect: (id: Id) => void;
}

/** One of two or three things, chosen in one bar. */
export const Segments = observer(function Segments<Id extends string>({
  label,
  choices,
  selected,
  onSelect,
}: SegmentsProps<Id>) {
  const { border, minor } = preferencesStore.NEWCOLORS;
  // The frame cuts off what overflows, so the fill of the first and last parts follows its round
  // corners.
  return (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={label}
      style={{ flexDirection: 'row', overflow: 'hidden', borderWidth: 1, borderRadius: 10, borderColor: border }}
    >
      {choices.map(({ id, name }, index) => {
        const isSelected = id === selected;
        // The first part has no line at its start, since the frame already draws one there; each
        // later part draws the line that divides it from the one before.
        return (
          <Pressable
            key={id}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => onSelect(id)}
            style={{
              flex: 1,
              minHeight: 46,
              alignItems: 'center',
              justifyContent: 'center',
              borderStartWidth: index ? 1 : 0,
              borderColor: border,
              backgroundColor: isSelected ? Palette.primary : undefined,
            }}
          >
            <AppText style={{ fontWeight: '500', color: isSelected ? Palette.neutralDarkest : minor }}>{name}</AppText>
          </Pressable>
        );
      })}
    </View>
  );
});
