import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { amountText } from '@/ui/amounts/businessCurrency';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ReadOnlyRow } from '@/ui/fields/ReadOnlyRow';

interface PaidAmountFieldProps {
  /** Already translated. */
  placeholder: string;
  amount: string;
  setAmount: (amount: string) => void;
  /** What is wrong with it. */
  error?: TextKey;
  /** Fills in the whole amount due. */
  onFullAmount?: () => void;
  /** The amount is the chosen cheque's, and can't be changed. */
  isOfCheck?: boolean;
}

/** How much is paid. */
export const PaidAmountField = observer(function PaidAmountField({
  placeholder,
  amount,
  setAmount,
  error,
  onFullAmount,
  isOfCheck = false,
}: PaidAmountFieldProps) {
  const { t } = useTranslation();
  if (isOfCheck) return <ReadOnlyRow title={placeholder} value={amountText(amount)} />;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'flex-start', gap: 8 }}>
      <View style={{ flex: 1 }}>
        <FormattedAmountInput
          placeholder={placeholder}
          required
          value={amount}
          onChangeText={setAmount}
          hasError={error !== undefined}
          errorText={error && t(error)}
        />
      </View>
      {onFullAmount ? (
        <View style={{ marginTop: 16 }}>
          <SecondaryButton title={t('FULL_AMOUNT')} onPress={onFullAmount} />
        </View>
      ) : null}
    </View>
  );
});
