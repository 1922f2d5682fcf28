import { observer } from 'mobx-react-lite';
import { BusinessSettingsKeeper } from '@/session/BusinessSettingsKeeper';
import { hasOwnSettings } from '@/session/useBusinessSettings';
import { drawText, type AppTextProps } from '@/ui/text/AppText';
import { FittedText } from '@/ui/text/FittedText';
import { amountText, businessCurrency } from './businessCurrency';

export interface AmountTextProps extends Omit<AppTextProps, 'children' | 'showText'> {
  children?: number | string | null;
}

interface CurrencyTextProps extends AmountTextProps {
  /** Shown as given, in place of the selected business's currency. */
  currency?: string;
  noCurrency?: boolean;
  /** Keeps to one line, smaller where the width asks for it: a cut amount is a wrong one. */
  isFitted?: boolean;
}

/**
 * An amount as the selected business writes it: the one way in which screens show money. It waits for the business's
 * settings, and asks for them when they are missing. Without an amount there is nothing to see.
 */
export const CurrencyText = observer(function CurrencyText({
  children,
  currency,
  noCurrency,
  isFitted,
  ...props
}: CurrencyTextProps) {
  if (children === undefined || children === null) return null;
  const text = amountText(children, noCurrency ? '' : currency || businessCurrency());
  const content = hasOwnSettings() ? (
    text
  ) : (
    <>
      <BusinessSettingsKeeper />
      {text}
    </>
  );
  if (!isFitted) return drawText({ ...props, showText: true, children: content });
  return (
    <FittedText {...props} showText>
      {content}
    </FittedText>
  );
});
