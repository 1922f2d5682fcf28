import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { PaymentLink } from '@/api/gateway';
import { copyText } from '@/core/platform/copyText';
import { openAddress } from '@/core/platform/openAddress';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { LinkStateText } from '@/features/gateway/links/list/LinkStateText';
import { AddressPanel } from '@/features/gateway/shared/AddressPanel';
import { MissingDepositNote } from '@/features/gateway/terminals/MissingDepositNote';
import { useSelectedTerminal } from '@/features/gateway/terminals/selectedTerminal';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { IconButton } from '@/ui/buttons/IconButton';
import { Panel } from '@/ui/cards/Panel';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { ToastIt } from '@/ui/toasts/toasts';

interface LinkSummaryProps {
  linkData: PaymentLink;
}

const large = { fontSize: 18, fontWeight: '900' } as const;

/** Where a link can be paid, and what it has brought. */
export const LinkSummary = observer(function LinkSummary({ linkData }: LinkSummaryProps) {
  const { t } = useTranslation();
  const { neutralDarker } = preferencesStore.NEWCOLORS;
  const { title, price, count, paymentLink, paidTransactionsCount, paidTransactionsAmount } = linkData;
  const label = { fontSize: 12, color: neutralDarker };
  const copy = async () => {
    if (paymentLink && (await copyText(paymentLink))) ToastIt(t('COPIED'));
  };
  return (
    <View style={{ gap: 12, marginBottom: 16 }}>
      {paymentLink ? (
        <AddressPanel address={paymentLink} title={title}>
          <TerminalState />
        </AddressPanel>
      ) : null}
      <MissingDepositNote />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 }}>
        <Heading>{title}</Heading>
        <LinkStateText linkData={linkData} size={14} />
      </View>
      {Number(price) ? <RialAmountText style={large}>{price}</RialAmountText> : null}
      {paymentLink ? (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
          <Pressable
            accessibilityRole="link"
            onPress={() => void openAddress(paymentLink)}
            style={({ pressed }) => ({ flex: 1, minHeight: 44, justifyContent: 'center', opacity: pressed ? 0.5 : 1 })}
          >
            <AppText style={{ fontSize: 12, textDecorationLine: 'underline' }}>{leftToRightText(paymentLink)}</AppText>
          </Pressable>
          <IconButton icon="copy" label={t('COPY_LINK_TO_CLIPBOARD')} onPress={() => void copy()} />
        </View>
      ) : null}
      <Panel style={{ gap: 12 }}>
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <View style={{ flex: 1, gap: 4 }}>
            <AppText style={label}>{t('TOTAL_SOLD_NUMBER')}</AppText>
            <AppText style={{ fontWeight: '700' }}>{Number(paidTransactionsCount) || 0}</AppText>
          </View>
          <View style={{ flex: 2, gap: 4 }}>
            <AppText style={label}>{t('TOTAL_SOLD_AMOUNT')}</AppText>
            {Number.isFinite(paidTransactionsAmount) ? (
              <RialAmountText style={{ fontWeight: '700' }}>{paidTransactionsAmount}</RialAmountText>
            ) : null}
          </View>
        </View>
        {typeof count === 'number' ? <AppText>{`${t('REMAINING_AVAILABLE_COUNT')}: ${count}`}</AppText> : null}
      </Panel>
    </View>
  );
});

/** Nobody can pay by a link while its gateway is off. */
const TerminalState = observer(function TerminalState() {
  const { t } = useTranslation();
  if (useSelectedTerminal()?.enabled) return null;
  return (
    <AppText
      style={{
        position: 'absolute',
        bottom: -10,
        paddingHorizontal: 12,
        paddingVertical: 4,
        borderRadius: 12,
        overflow: 'hidden',
        fontSize: 12,
        fontWeight: '700',
        color: Palette.neutralWhite,
        backgroundColor: Palette.error,
      }}
    >
      {t('TERMINAL_DISABLED')}
    </AppText>
  );
});
