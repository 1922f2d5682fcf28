import { memo } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BalanceKind } from '@/features/balances/shared/peopleBalanceQueries';
import { calcInvoiceTotalAmount, calcRemaining } from '@/features/payments/shared/paymentRules';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { DateText } from '@/ui/dates/DateText';
import { successColour } from '@/ui/look/successColour';
import { AppText } from '@/ui/text/AppText';
import { LabelledAmount } from './CounterpartyCard';
import type { OpenInvoice } from './openInvoiceQueries';

interface OpenInvoiceCardProps {
  invoice: OpenInvoice;
  variant: BalanceKind;
  /** What the invoice gets, as it was typed. */
  allocation: string;
  error?: TextKey;
  onChange: (invoiceId: string, text: string) => void;
}

/** An invoice of which something is to be paid. There may be 200, so only what changes is drawn. */
export const OpenInvoiceCard = memo(
  observer(function OpenInvoiceCard({ invoice, variant, allocation, error, onChange }: OpenInvoiceCardProps) {
    const { t } = useTranslation();
    const { border, errorRed } = preferencesStore.NEWCOLORS;
    const remaining = calcRemaining(invoice);
    const { _id, invoiceNumber, number, createDate } = invoice;
    const title = invoiceNumber || `#${number ?? ''}`;
    return (
      <View
        accessibilityLabel={title}
        style={{ gap: 4, padding: 12, borderWidth: 1, borderRadius: 16, borderColor: error ? errorRed : border }}
      >
        <AppText style={{ fontSize: 14, fontWeight: '700' }}>{title}</AppText>
        {createDate ? (
          <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 4 }}>
            <AppText>{`${t('date')}:`}</AppText>
            <DateText value={createDate} />
          </View>
        ) : null}
        <LabelledAmount label={t('WEB_ALLOCATED_TABLE_TOTAL')} amount={calcInvoiceTotalAmount(invoice, variant)} />
        <LabelledAmount label={t('WEB_INVOICE_REMAINING')} amount={remaining} colour={successColour()} />
        <FormattedAmountInput
          placeholder={t('WEB_ALLOCATED_ALLOCATION_AMOUNT')}
          value={allocation}
          onChangeText={(text) => onChange(_id, text)}
          hasError={error !== undefined}
          errorText={error && t(error)}
        />
      </View>
    );
  }),
);
