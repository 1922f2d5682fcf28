/*
 * Draws one account's balance as two separate touch areas on a panel: a coloured band with the
 * account's name, which a tooltip wraps when there is a path, and a pressable body with the
 * amounts. It loads and keeps nothing itself; the figures come with the balance and a press goes
 * back to the caller. As an observer it can follow the colours it reads from the preferences
 * store.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, useWindowDimensions, View } from 'react-native';
import type { PersonPathBalance } from '@/api/balances';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BalanceText } from '@/ui/amounts/BalanceText';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { Panel } from '@/ui/cards/Panel';
import { AppText } from '@/ui/text/AppText';
import { Tooltip } from '@/ui/text/Tooltip';
import { SideAmounts } from './SideAmounts';

interface BalanceCardProps {
  balance: PersonPathBalance;
  /** The account's name; empty when the chart doesn't have it. */
  title: string;
  /** The way through the chart that leads to the account. */
  path: string;
  /**
   * Fires from the body only; the band lies outside that Pressable.
   */
  onPress: () => void;
}

/**
 * Wrapping lets a long amount drop below its label instead of being squeezed beside it.
 */
const line = { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 } as const;

/** A person's balance on one account. Pressing its name shows its place in the chart; anywhere else opens it. */
export const BalanceCard = observer(function BalanceCard({ balance, title, path, onPress }: BalanceCardProps) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const { neutralBody } = preferencesStore.NEWCOLORS;
  const corners = { borderTopStartRadius: 15, borderTopEndRadius: 15 };
  // The minimum height keeps the band visible when there is no path, as it is then drawn without
  // any text.
  const band = {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    backgroundColor: neutralBody,
  } as const;
  // A carried-over amount of 0 leaves its row out, and the ternary yields null because a bare 0
  // outside a text element makes React Native throw.
  return (
    <Panel style={{ padding: 0 }}>
      {path ? (
        <Tooltip isBelow message={path} maxWidth={width - 40}>
          <View style={[band, corners]}>
            <AppText style={{ fontSize: 14, fontWeight: '700' }}>{title}</AppText>
          </View>
        </Tooltip>
      ) : (
        <View style={[band, corners]} />
      )}
      <Pressable
        accessibilityRole="button"
        onPress={onPress}
        style={({ pressed }) => ({ gap: 12, padding: 12, opacity: pressed ? 0.5 : 1 })}
      >
        <SideAmounts
          creditTitle={t('CREDIT_FLOW')}
          credit={balance.totalCredit}
          debitTitle={t('DEBIT_FLOW')}
          debit={balance.totalDebit}
        />
        {balance.carriedOver ? (
          <View style={line}>
            <AppText>{t('CARRIED_OVER')}</AppText>
            <BalanceText debit={balance.carriedOver} credit={0} style={{ fontWeight: '500' }} />
          </View>
        ) : null}
        <View style={line}>
          <AppText style={{ fontSize: 14, fontWeight: '700' }}>
            {t(`REMAINING_${balance.currentBalanceDebitCredit}`)}
          </AppText>
          <CurrencyText style={{ fontSize: 14, fontWeight: '700' }}>{balance.currentBalance}</CurrencyText>
        </View>
      </Pressable>
    </Panel>
  );
});
