import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { DepositBean } from '@/api/bankDeposits';
import { preferencesStore } from '@/core/stores/preferences';
import { selectedBankProperties } from '@/session/BankContext';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';

interface DepositSelectItemProps {
  depositData: DepositBean;
  handlePress: (depositNumber: string) => void;
  /** The numbers of those that are chosen. */
  accountDepositNumbers: readonly string[];
}

const FIXED_COLOUR = '#37284f';

/** A deposit that can be chosen along with others. Its colours tell whether it is. */
export const DepositSelectItem = observer(function DepositSelectItem({
  depositData: { depositNumber, depositTitle, balance },
  handlePress,
  accountDepositNumbers,
}: DepositSelectItemProps) {
  const { lightLandlingGreen, primary, major, border, minor } = preferencesStore.NEWCOLORS;
  const isFixed = depositNumber.includes('-455');
  const isChosen = accountDepositNumbers.includes(depositNumber);
  let look = { ground: major, edge: border, ink: minor };
  if (isFixed) look = { ground: FIXED_COLOUR, edge: FIXED_COLOUR, ink: 'white' };
  else if (isChosen) look = { ground: lightLandlingGreen, edge: primary, ink: Palette.neutralDarkest };
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={isChosen}
      onPress={() => handlePress(depositNumber)}
      style={({ pressed }) => ({
        gap: 12,
        padding: 16,
        borderWidth: 1,
        borderRadius: 12,
        borderColor: look.edge,
        backgroundColor: look.ground,
        opacity: pressed && !isFixed ? 0.5 : 1,
      })}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <Picture source={selectedBankProperties.icon} aria-hidden style={{ width: 24, height: 24 }} />
        <AppText numberOfLines={2} style={{ flex: 1, fontSize: 14, fontWeight: '900', color: look.ink }}>
          {depositTitle}
        </AppText>
      </View>
      <View style={{ height: 1, backgroundColor: border }} />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 }}>
        <AppText style={{ color: look.ink }}>{leftToRightText(depositNumber)}</AppText>
        <RialAmountText style={{ fontWeight: '700', color: Palette.primaryDarker }}>{balance}</RialAmountText>
      </View>
    </Pressable>
  );
});
