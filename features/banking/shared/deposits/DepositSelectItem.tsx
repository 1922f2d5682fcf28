import { observer } from 'mobx-react-lite';
import type { DepositBean } from '@/api/bankDeposits';
import { preferencesStore } from '@/core/stores/preferences';
import { Palette } from '@/ui/look/Palette';
import { MyDepositCard } from './MyDepositCard';

/** Without its balance while nobody knows what it is. */
export type DepositToConnect = Pick<DepositBean, 'depositNumber' | 'depositTitle' | 'depositStatus'> &
  Partial<Pick<DepositBean, 'balance'>>;

interface DepositSelectItemProps {
  depositData: DepositToConnect;
  handlePress: (depositNumber: string) => void;
  /** The numbers of those that are chosen. */
  accountDepositNumbers: readonly string[];
}

const FIXED_COLOUR = '#37284f';

/** A deposit that can be chosen along with others. Its colours tell whether it is. */
export const DepositSelectItem = observer(function DepositSelectItem({
  depositData,
  handlePress,
  accountDepositNumbers,
}: DepositSelectItemProps) {
  const { lightLandlingGreen, primary, major, border, minor } = preferencesStore.NEWCOLORS;
  const { depositNumber } = depositData;
  const isFixed = depositNumber.includes('-455');
  const isChosen = accountDepositNumbers.includes(depositNumber);
  let look = { ground: major, edge: border, ink: minor };
  if (isFixed) look = { ground: FIXED_COLOUR, edge: FIXED_COLOUR, ink: 'white' };
  else if (isChosen) look = { ground: lightLandlingGreen, edge: primary, ink: Palette.neutralDarkest };
  return (
    <MyDepositCard
      deposit={depositData}
      isChosen={isChosen}
      isOneOfSeveral
      isUnavailable={isFixed && isChosen}
      look={{ ...look, balance: Palette.primaryDarker }}
      onPress={() => handlePress(depositNumber)}
    />
  );
});
