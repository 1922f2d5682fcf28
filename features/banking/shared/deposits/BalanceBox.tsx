/*
 * Draws a box with a deposit's balance in large type and the available balance on a smaller,
 * labelled row that wraps when space is short. Both amounts are optional and go to RialAmountText
 * as they come, so how a missing one looks is decided there. The ground colour is read from
 * preferencesStore during render, inside the observer.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DepositBean } from '@/api/bankDeposits';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { AppText } from '@/ui/text/AppText';

/** What is in a deposit, and how much of it can be spent. */
export const BalanceBox = observer(function BalanceBox({
  balance,
  availableBalance,
}: Partial<Pick<DepositBean, 'balance' | 'availableBalance'>>) {
  const { t } = useTranslation();
  return (
    <View style={{ gap: 8, padding: 16, borderRadius: 16, backgroundColor: preferencesStore.NEWCOLORS.neutralBody }}>
      <AppText>{t('DEPOSIT_BALANCE')}</AppText>
      <RialAmountText style={{ fontSize: 20, fontWeight: '900' }}>{balance}</RialAmountText>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 4 }}>
        <AppText>{`${t('DEPOSIT_AVAILABLE_BALANCE')}:`}</AppText>
        <RialAmountText>{availableBalance}</RialAmountText>
      </View>
    </View>
  );
});
