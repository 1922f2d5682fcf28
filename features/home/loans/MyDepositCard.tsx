/*
 * Draws one deposit as a radio-style card, with a picture and the title on top and the number and
 * balance under a dividing line. The card keeps no selection itself: isSelected comes in as a prop
 * and switches the colours and the aria state, and a press calls onSelect.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';
import { spread } from './LoanPanel';
import type { FeeDeposit } from './sampleLoans';

interface MyDepositCardProps {
  deposit: FeeDeposit;
  isSelected: boolean;
  /**
   * Gets no argument, so the caller has to bind the deposit. It also fires when a card that is
   * already selected is pressed again.
   */
  onSelect: () => void;
}

/** A deposit of the partner bank that something can be paid from. */
export const MyDepositCard = observer(function MyDepositCard({ deposit, isSelected, onSelect }: MyDepositCardProps) {
  const { NEWCOLORS } = preferencesStore;
  const { depositNumber, depositTitle, balance } = deposit;
  // Text and fill must switch together: the selected card has a Palette fill and takes Palette
  // ink, while the unselected one takes both from NEWCOLORS. The ink is spread last into the title
  // and balance styles, so it wins over a colour set before it.
  const ink = { color: isSelected ? Palette.neutralDarkest : NEWCOLORS.minor };
  // Used for the outer border and for the line above the number, so both change together on
  // selection.
  const borderColor = isSelected ? Palette.primaryDarker : NEWCOLORS.border;
  // The title takes the width that the picture leaves and is cut after two lines, which bounds the
  // height a long title can add. The picture is hidden from screen readers.
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={onSelect}
      style={({ pressed }) => ({
        gap: 12,
        padding: 16,
        borderWidth: 1,
        borderRadius: 16,
        borderColor,
        backgroundColor: isSelected ? Palette.primaryLighter : NEWCOLORS.major,
        opacity: pressed ? 0.7 : 1,
      })}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <View style={{ padding: 8, borderRadius: 12, backgroundColor: Palette.neutralBody }}>
          <Picture
            source={require('@/assets/images/bankSvg/orsana.svg')}
            aria-hidden
            style={{ width: 28, height: 28 }}
          />
        </View>
        <AppText numberOfLines={2} style={{ flex: 1, fontSize: 14, fontWeight: '700', ...ink }}>
          {depositTitle}
        </AppText>
      </View>
      <View style={[spread, { paddingTop: 12, borderTopWidth: 1, borderColor }]}>
        <AppText style={ink}>{leftToRightText(depositNumber)}</AppText>
        <RialAmountText style={{ fontWeight: '700', ...ink }}>{balance}</RialAmountText>
      </View>
    </Pressable>
  );
});
