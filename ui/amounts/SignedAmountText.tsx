/*
 * Draws a balance as the selected business writes it, and mounts a `BusinessSettingsKeeper` beside
 * it as long as that business's settings are missing.
 */
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { BusinessSettingsKeeper } from '@/session/BusinessSettingsKeeper';
import { hasOwnSettings } from '@/session/useBusinessSettings';
import { AppText, type AppTextProps } from '@/ui/text/AppText';
import { isBelowZero, signedAmountText } from './businessCurrency';

interface SignedAmountTextProps extends Omit<AppTextProps, 'children' | 'showText'> {
  children: number;
}

/** What stands on an account: in parentheses and red when it is below zero. */
export const SignedAmountText = observer(function SignedAmountText({
  children: balance,
  style,
  ...props
}: SignedAmountTextProps) {
  // The sign is judged without the decimals nobody sees: at 0 places -0.4 stays uncoloured and
  // -1.4 turns red. The caller's style follows in the list.
  const colour = isBelowZero(balance) ? { color: preferencesStore.NEWCOLORS.errorRed } : null;
  return (
    <AppText {...props} showText style={[colour, style].flat()}>
      {hasOwnSettings() ? null : <BusinessSettingsKeeper />}
      {signedAmountText(balance)}
    </AppText>
  );
});
