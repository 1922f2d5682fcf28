import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { AppText } from '@/ui/text/AppText';
import { CurrencyText, type AmountTextProps } from './CurrencyText';
import { cutDecimals } from './cutDecimals';

interface BalanceTextProps extends Omit<AmountTextProps, 'children'> {
  debit: number | null | undefined;
  credit: number | null | undefined;
}

/** The balance between the two sides of an account, and which side is larger. */
export const BalanceText = observer(function BalanceText({ debit, credit, ...props }: BalanceTextProps) {
  // A balance that shows as 0 has no larger side.
  const decimals = Number(businessStore.selectedBusinessSettings.currencyDecimalPlaces) || 0;
  const balance = cutDecimals((debit ?? 0) - (credit ?? 0), decimals);
  return (
    <AppText {...props}>
      <CurrencyText {...props}>{Math.abs(balance)}</CurrencyText>
      {balance === 0 ? null : ` ${t(balance > 0 ? 'DEBIT' : 'CREDIT')}`}
    </AppText>
  );
});
