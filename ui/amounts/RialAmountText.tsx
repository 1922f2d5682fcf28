import { observer } from 'mobx-react-lite';
import { drawText } from '@/ui/text/AppText';
import { RIAL, withCurrency } from './businessCurrency';
import type { AmountTextProps } from './CurrencyText';
import { formatNumber } from './formatNumber';

/** An amount in whole rials, for texts. */
export const rialText = (amount: number | string) => withCurrency(formatNumber(amount, 0, ',.'), RIAL);

/** An amount in whole rials, whatever the business's currency. Without an amount there is nothing to see. */
export const RialAmountText = observer(function RialAmountText({ children, ...props }: AmountTextProps) {
  if (children === undefined || children === null) return null;
  return drawText({ ...props, showText: true, children: rialText(children) });
});
