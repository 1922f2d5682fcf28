import { observer } from 'mobx-react-lite';
import { useWindowDimensions, View } from 'react-native';
import type { CoaNode } from '@/api/chartOfAccounts';
import type { GLTransaction } from '@/api/ledger';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { getAccountName } from '@/features/accounting/shared/vouchers/voucherOrder';
import { Panel } from '@/ui/cards/Panel';
import { DateText } from '@/ui/dates/DateText';
import { AppText } from '@/ui/text/AppText';
import { Tooltip } from '@/ui/text/Tooltip';
import { AmountRow } from './AmountRow';

interface GeneralEntryCardProps {
  entryData: GLTransaction;
  /** The chart of the posting's year. */
  coaJson: readonly CoaNode[];
}

/** One posting of the general ledger. Its account tells the way through the chart when it is pressed. */
export const GeneralEntryCard = observer(function GeneralEntryCard({ entryData, coaJson }: GeneralEntryCardProps) {
  const { t } = useTranslation();
  const { darkGray } = preferencesStore.NEWCOLORS;
  const { width } = useWindowDimensions();
  const { title, tooltipMsg } = getAccountName(entryData, coaJson, t);
  return (
    <Panel style={{ gap: 6 }}>
      <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 8 }}>
        {/* What the year before has left has no voucher. */}
        {entryData.voucherNumber ? (
          <AppText
            style={{ flexShrink: 1, fontWeight: '700' }}
          >{`${t('VOUCHER')} #${entryData.voucherNumber}`}</AppText>
        ) : null}
        <DateText value={entryData.createDate} />
      </View>
      {title ? (
        <Tooltip message={tooltipMsg} maxWidth={width - 40}>
          <View style={{ minHeight: 44, justifyContent: 'center' }}>
            <AppText style={{ fontSize: 14 }}>{title}</AppText>
          </View>
        </Tooltip>
      ) : null}
      <AmountRow title={t('debitAmount')} amount={entryData.debitAmount} />
      <AmountRow title={t('creditAmount')} amount={entryData.creditAmount} />
      {entryData.description ? (
        <AppText style={{ fontSize: 12, color: darkGray }}>{entryData.description}</AppText>
      ) : null}
    </Panel>
  );
});
