/*
 * Draws one row of the provider's report as a card: the amount beside a pill for success or
 * failure, then the payer's card number, then the trace number beside the date. It keeps no state
 * and takes all it shows from the row.
 */
import { View } from 'react-native';
import type { PspReportRow } from '@/api/gatewayReports';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PaymentCard } from '@/features/gateway/reports/payments/PaymentParts';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { DateText } from '@/ui/dates/DateText';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { StatePill } from '@/ui/text/StatePill';

/**
 * `as const` keeps the literal types, as a style doesn't accept a plain string for
 * `flexDirection`.
 */
const line = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 } as const;

/** A payment as the provider reports it. */
export function TransactionItem({ item }: { item: PspReportRow }) {
  const { t } = useTranslation();
  const { amount, success, pan, traceNumber, transactionDate } = item;
  // Without a card number its line is left out. A missing trace number leaves an empty text
  // instead, so that `space-between` still holds the date at the far end.
  return (
    <PaymentCard>
      <View style={line}>
        <RialAmountText style={{ flexShrink: 1, fontSize: 16, fontWeight: '700' }}>{amount}</RialAmountText>
        <StatePill
          text={t(success ? 'SUCCESS' : 'FAILED')}
          look={{ fill: success ? Palette.successLight : Palette.errorLight }}
        />
      </View>
      {pan ? <AppText style={{ fontSize: 14 }}>{`${t('PAYER_CARD_NUMBER')}: ${leftToRightText(pan)}`}</AppText> : null}
      <View style={line}>
        <AppText style={{ flexShrink: 1, fontSize: 14 }}>
          {traceNumber ? `${t('TRACE_NUMBER')} ${traceNumber}` : ''}
        </AppText>
        <DateText value={transactionDate} style={{ fontSize: 14 }} />
      </View>
    </PaymentCard>
  );
}
