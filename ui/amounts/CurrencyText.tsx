import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { AppText, type AppTextProps } from '@/ui/text/AppText';
import { businessCurrency } from './businessCurrency';
import { formatNumber } from './formatNumber';

export interface AmountTextProps extends Omit<AppTextProps, 'children' | 'showText'> {
  children?: number | string | null;
}

interface CurrencyTextProps extends AmountTextProps {
  /** Shown as given, in place of the selected business's currency. */
  currency?: string;
  noCurrency?: boolean;
}

/** An amount as the selected business writes it. Without an amount there is nothing to see. */
export const CurrencyText = observer(function CurrencyText({
  children,
  currency,
  noCurrency,
  ...props
}: CurrencyTextProps) {
  const { currencyDecimalPlaces, currencyformat } = businessStore.selectedBusinessSettings;
  if (children === undefined || children === null) return null;
  return (
    <AppText {...props} showText>
      {`${formatNumber(children, currencyDecimalPlaces, currencyformat)} ${noCurrency ? '' : currency || businessCurrency()}`}
    </AppText>
  );
});
