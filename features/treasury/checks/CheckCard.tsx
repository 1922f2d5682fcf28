import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { Check, CheckStatus } from '@/api/checks';
import { darkenColor } from '@/core/stores/darkenColor';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { getCheckStatusChipStyle } from '@/features/treasury/shared/checkStatus';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { IconButton } from '@/ui/buttons/IconButton';
import { RecordCard } from '@/ui/cards/RecordCard';
import { DateText } from '@/ui/dates/DateText';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { StatePill } from '@/ui/text/StatePill';

interface CheckCardProps {
  checkData: Check;
  /** The list's type, which decides what the dates and the bank are called. */
  type: Check['type'];
  onOpenActions: (check: Check) => void;
  onOpenRelatedVouchers: (check: Check) => void;
}

/** A cheque in the list. */
export const CheckCard = observer(function CheckCard({
  checkData,
  type,
  onOpenActions,
  onOpenRelatedVouchers,
}: CheckCardProps) {
  const { t } = useTranslation();
  const { border, minor, neutralDarker } = preferencesStore.NEWCOLORS;
  const { number, accCode, customerDisplayName, amount, dueDate, receivedDate, status } = checkData;
  const isIssued = type === 'ISSUED';
  const bank = isIssued
    ? checkData.bankAccountDisplayName
    : [checkData.issuerBank, checkData.issuerBranch].filter(Boolean).join(' — ');
  const dates: [title: string, date?: number][] = [
    [t('dueDate'), dueDate],
    [t(isIssued ? 'issuedDate' : 'receivedDate'), receivedDate],
  ];
  return (
    <RecordCard style={{ flexDirection: 'column', alignItems: 'stretch', gap: 10 }}>
      <View style={{ flexDirection: 'row', alignItems: 'flex-start', gap: 8 }}>
        <View style={{ flex: 1, gap: 4, paddingTop: 6 }}>
          <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 }}>
            <AppText style={{ fontSize: 14, fontWeight: '700' }}>{`#${number || '-'}`}</AppText>
            {accCode ? <AppText style={{ fontSize: 12, color: neutralDarker }}>{accCode}</AppText> : null}
          </View>
          {customerDisplayName ? (
            <AppText numberOfLines={2} style={{ fontSize: 14 }}>
              {customerDisplayName}
            </AppText>
          ) : null}
          {bank ? (
            <AppText numberOfLines={1} style={{ fontSize: 12, color: neutralDarker }}>
              {bank}
            </AppText>
          ) : null}
        </View>
        <IconButton
          icon="dots-vertical"
          color={minor}
          label={`${t('moreActions')}, #${number || '-'}`}
          onPress={() => onOpenActions(checkData)}
        />
      </View>
      <View style={{ gap: 4 }}>
        <CardLine title={t('amount')}>
          <CurrencyText style={{ fontSize: 14, fontWeight: '700' }}>{amount ?? 0}</CurrencyText>
        </CardLine>
        {dates.map(([title, date]) =>
          date ? (
            <CardLine key={title} title={title}>
              <DateText value={date} style={{ fontSize: 12 }} />
            </CardLine>
          ) : null,
        )}
      </View>
      <View
        style={{
          flexDirection: 'row',
          flexWrap: 'wrap',
          alignItems: 'center',
          justifyContent: 'space-between',
          gap: 8,
          paddingTop: 10,
          borderTopWidth: 1,
          borderColor: border,
        }}
      >
        {status ? <StatusChip status={status} /> : <View />}
        <VouchersBadge
          count={checkData.relatedVoucherCount ?? 0}
          onPress={() => accCode && onOpenRelatedVouchers(checkData)}
        />
      </View>
    </RecordCard>
  );
});

function CardLine({ title, children }: { title: string; children: React.ReactNode }) {
  return (
    <View
      style={{
        flexDirection: 'row',
        flexWrap: 'wrap',
        alignItems: 'center',
        justifyContent: 'space-between',
        columnGap: 8,
      }}
    >
      <AppText style={{ fontSize: 12 }}>{title}</AppText>
      {children}
    </View>
  );
}

function StatusChip({ status }: { status: CheckStatus }) {
  const { t } = useTranslation();
  const { backgroundColor, color } = getCheckStatusChipStyle(status);
  // Darker than the chip's usual text colour, which is too light for small letters.
  const look = { fill: backgroundColor, ink: darkenColor(color, 40), fontWeight: '500' } as const;
  return <StatePill isLarge text={t(status)} look={look} />;
}

/** Leads to the vouchers that name the cheque; red while there are none. */
const VouchersBadge = observer(function VouchersBadge({ count, onPress }: { count: number; onPress: () => void }) {
  const { t } = useTranslation();
  const { errorRed } = preferencesStore.NEWCOLORS;
  const ink = count > 0 ? darkenColor(Palette.primaryDarker, 40) : errorRed;
  const face = (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 6,
        paddingHorizontal: 10,
        paddingVertical: 5,
        borderWidth: 1,
        borderRadius: 14,
        borderColor: count > 0 ? 'transparent' : ink,
        backgroundColor: count > 0 ? Palette.neutralBody : undefined,
      }}
    >
      <AppIcon name="invoice" size={16} ink={ink} />
      <AppText style={{ fontSize: 12, color: ink }}>{`${t('WEB_VAT_REPORT_VOUCHERS')} (${count})`}</AppText>
    </View>
  );
  if (!count) return face;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [
        { minHeight: 44, justifyContent: 'center', marginVertical: -6 },
        pressed && { opacity: 0.3 },
      ]}
    >
      {face}
    </Pressable>
  );
});
