/*
 * Turns a cheque's opening amount on or off instead of letting the user type it. The state of the
 * switch is derived from the amounts passed in, and a change goes back through onChange with both
 * sides filled.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Check } from '@/api/checks';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { isCheckOpen, sideOfChecks } from '@/features/treasury/shared/checkStatus';
import { amountText } from '@/ui/amounts/businessCurrency';
import { Switch } from '@/ui/choices/Switch';
import { AppText } from '@/ui/text/AppText';
import type { AmountTexts } from './typedAmounts';

interface OpeningCheckSwitchProps {
  check: Check;
  amounts: AmountTexts;
  onChange: (amounts: AmountTexts) => void;
}

/**
 * An empty text and '0' both become the number 0, so they count as no amount.
 */
const hasAmount = ({ debitAmount, creditAmount }: AmountTexts) => Boolean(Number(debitAmount) || Number(creditAmount));

/**
 * A switch for a cheque's opening amount, which is always the cheque's own. A stored amount that differs stays until it
 * is switched.
 */
export const OpeningCheckSwitch = observer(function OpeningCheckSwitch({
  check,
  amounts,
  onChange,
}: OpeningCheckSwitchProps) {
  const { t } = useTranslation();
  const isOn = hasAmount(amounts);
  const side = sideOfChecks(check.type) === 'DEBIT' ? 'debitAmount' : 'creditAmount';
  const { [side]: amount } = amounts;
  const isFixed = !isCheckOpen(check);
  // Conditions that don't hold leave false here, which is filtered out before joining. For a
  // cheque of 1000 with 900 stored, the note shows 900. Switching it off gives '0' on both sides,
  // and on again gives '1000'.
  const notes = [isFixed && t(check.status!), isOn && Number(amount) !== check.amount && amountText(amount)];
  const label = t('IN_OPENING_BALANCE');
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
      <AppText style={{ flex: 1, fontSize: 14 }}>{[label, ...notes.filter(Boolean)].join(' - ')}</AppText>
      <Switch
        label={`${label} #${check.number}`}
        isOn={isOn}
        disabled={isFixed}
        onChange={(isWanted) =>
          onChange({ debitAmount: '0', creditAmount: '0', ...(isWanted && { [side]: String(check.amount) }) })
        }
      />
    </View>
  );
});
