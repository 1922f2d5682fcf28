/*
 * Draws a radio row that keeps no state: the owner says which row is chosen and changes that in
 * `onPress`.
 */
import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppText } from '@/ui/text/AppText';

interface ChoiceRowProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
  /** The bar along the chosen row. */
  barColour: string;
  /**
   * Drawn after the label, which takes all the width left over. A screen reader is given the label
   * alone as the row's name.
   */
  end?: ReactNode;
}

/** One of the values that a setting can have. */
export const ChoiceRow = observer(function ChoiceRow({ label, isChosen, onPress, barColour, end }: ChoiceRowProps) {
  const { lightGreen, minor } = preferencesStore.NEWCOLORS;
  // The side border is 3 wide in every row and merely transparent when not chosen, so the label
  // does not shift.
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={isChosen}
      onPress={onPress}
      style={{
        minHeight: 48,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 16,
        paddingHorizontal: 12,
        borderStartWidth: 3,
        borderColor: isChosen ? barColour : 'transparent',
        backgroundColor: isChosen ? lightGreen : undefined,
      }}
    >
      <AppText style={{ flex: 1, fontSize: 14, fontWeight: '500', color: isChosen ? 'black' : minor }}>{label}</AppText>
      {end}
    </Pressable>
  );
});
