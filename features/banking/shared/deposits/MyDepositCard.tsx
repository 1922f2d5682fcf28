/*
 * Draws one pressable deposit with its title, number and a single amount, as a radio button or,
 * where several may be chosen, as a check box. It keeps no state: isChosen comes in and presses go
 * out through onPress. Colours are settled in order, from plain or greyed to chosen, and a
 * caller's look outranks them all.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { CardStatus } from '@/api/bankCards';
import type { DepositBean } from '@/api/bankDeposits';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { selectedBankProperties } from '@/session/BankContext';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { AppIcon } from '@/ui/icons/AppIcon';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';
import { newTry } from '@/ui/toasts/toasts';

/**
 * These names are also the keys under which the amount is read from `deposit`, so they must match
 * its fields.
 */
type Balance = 'balance' | 'availableBalance';

interface MyDepositCardProps {
  /**
   * Card statuses are accepted too, but only 'CLOSED' adds a label. Either amount may be absent,
   * and the one picked by `shows` goes to RialAmountText as it is.
   */
  deposit: Pick<DepositBean, 'depositNumber' | 'depositTitle'> &
    Partial<{ depositStatus: DepositBean['depositStatus'] | CardStatus } & Record<Balance, number | string>>;
  shows?: Balance;
  /** Stands before the balance; already translated. */
  balanceTitle?: string;
  isChosen: boolean;
  /** Greyed. A press still comes through: the caller may want to say why it can't be chosen. */
  isUnavailable?: boolean;
  /** Several can be chosen: a check box replaces the bank's sign. */
  isOneOfSeveral?: boolean;
  /**
   * Pressable gets aria-disabled but not `disabled`, so this runs for an unavailable deposit as
   * well. A caller that wants to refuse it must do so itself.
   */
  onPress: () => void;
  /** Colours of the caller's own, which tell whether it is chosen: there is no check square then. */
  look?: { ground: string; edge: string; ink: string; balance?: string };
}

/** A deposit of the partner bank that can be chosen. */
export const MyDepositCard = observer(function MyDepositCard({
  deposit,
  shows = 'balance',
  balanceTitle,
  isChosen,
  isUnavailable = false,
  isOneOfSeveral = false,
  onPress,
  look,
}: MyDepositCardProps) {
  const { t } = useTranslation();
  const { border, major, minor, neutralBody } = preferencesStore.NEWCOLORS;
  const { depositNumber, depositTitle, depositStatus } = deposit;
  // DepositSelectItem passes both isOneOfSeveral and look: this is then false and the bank's sign
  // is drawn, though the role stays 'checkbox'. With isOneOfSeveral alone it is true, and the box
  // appears.
  const hasCheckSquare = isOneOfSeveral && !look;
  // A title from the caller wins. Without one, only cards with a check square get the default, and
  // the others get false, which draws no title.
  const title = balanceTitle ?? (hasCheckSquare && t('DEPOSIT_BALANCE'));
  let colours = { ground: isUnavailable ? neutralBody : major, edge: border, ink: minor };
  // Comes after the greyed set and replaces it whole, so a deposit that is both chosen and
  // unavailable looks chosen.
  if (isChosen) colours = { ground: Palette.primaryLighter, edge: Palette.primaryDarker, ink: Palette.neutralDarkest };
  // Neither built-in set has a `balance` colour, so the amount falls back to `ink`. A look may set
  // it apart, as DepositSelectItem does.
  const { ground, edge, ink, balance = ink }: NonNullable<typeof look> = look ?? colours;
  return (
    <Pressable
      accessibilityRole={isOneOfSeveral ? 'checkbox' : 'radio'}
      aria-checked={isChosen}
      aria-disabled={isUnavailable}
      onPress={newTry(onPress)}
      style={({ pressed }) => ({
        gap: 12,
        padding: 16,
        borderWidth: 1,
        borderRadius: 16,
        borderColor: edge,
        backgroundColor: ground,
        opacity: pressed && !isUnavailable ? 0.5 : 1,
      })}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        {hasCheckSquare ? (
          <AppIcon name={isChosen ? 'check-box-checked' : 'check-box-empty'} ink={ink} />
        ) : (
          <View style={{ padding: 8, borderRadius: 12, backgroundColor: Palette.neutralBody }}>
            <Picture source={selectedBankProperties.icon} aria-hidden style={{ width: 28, height: 28 }} />
          </View>
        )}
        <AppText numberOfLines={2} style={{ flex: 1, fontSize: 14, fontWeight: '700', color: ink }}>
          {depositTitle}
        </AppText>
        {depositStatus === 'CLOSED' ? <AppText style={{ color: ink }}>{t('DEPOSIT_STATUS_CLOSED')}</AppText> : null}
      </View>
      <View style={{ height: 1, backgroundColor: edge }} />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 }}>
        <AppText style={{ color: ink }}>{leftToRightText(depositNumber)}</AppText>
        <View style={{ flexDirection: 'row', gap: 4 }}>
          {title ? <AppText style={{ color: ink }}>{title}</AppText> : null}
          <RialAmountText style={{ fontWeight: '700', color: balance }}>{deposit[shows]}</RialAmountText>
        </View>
      </View>
    </Pressable>
  );
});
