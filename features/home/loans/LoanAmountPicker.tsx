/*
 * Draws a horizontally scrolling row of pills, one for each entry of LOAN_AMOUNTS, with the one
 * equal to selectedAmount highlighted. The component keeps no selection of its own: a press hands
 * the amount to onSelect, and the highlight moves once the parent passes the new selectedAmount
 * back. In the first request step that pair is a useState value and its setter.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, ScrollView } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { Palette } from '@/ui/look/Palette';
import { LOAN_AMOUNTS } from './loanPlans';

interface LoanAmountPickerProps {
  /**
   * Compared by strict equality with the entries of LOAN_AMOUNTS, so a number that isn't among
   * them leaves the whole row unselected.
   */
  selectedAmount: number;
  onSelect: (amount: number) => void;
}

export const LoanAmountPicker = observer(function LoanAmountPicker({
  selectedAmount,
  onSelect,
}: LoanAmountPickerProps) {
  const { NEWCOLORS } = preferencesStore;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      accessibilityRole="radiogroup"
      // From edge to edge of the screen, past its margins.
      style={{ flexGrow: 0, marginHorizontal: -16 }}
      contentContainerStyle={{ gap: 8, paddingHorizontal: 16 }}
    >
      {LOAN_AMOUNTS.map((amount) => {
        // Sets the aria state, border, fill and text colour together. When it is false, the spread
        // in the text style adds nothing, and CurrencyText keeps its own colour.
        const isSelected = amount === selectedAmount;
        return (
          <Pressable
            key={amount}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => onSelect(amount)}
            style={({ pressed }) => ({
              minHeight: 44,
              justifyContent: 'center',
              paddingHorizontal: 16,
              borderWidth: 1,
              borderRadius: 22,
              borderColor: isSelected ? NEWCOLORS.primary : NEWCOLORS.border,
              backgroundColor: isSelected ? NEWCOLORS.primary : NEWCOLORS.major,
              opacity: pressed ? 0.7 : 1,
            })}
          >
            <CurrencyText
              noCurrency
              style={{ fontWeight: '500', ...(isSelected && { color: Palette.neutralDarkest }) }}
            >
              {amount}
            </CurrencyText>
          </Pressable>
        );
      })}
    </ScrollView>
  );
});
