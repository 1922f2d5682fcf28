import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import type { Invoice } from '@/api/invoices';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { InvoiceRoutes } from '@/features/invoices/invoiceRoutes';
import { cardLine, InvoiceCardHead, InvoiceNumber } from '@/features/invoices/shared/InvoiceCardParts';
import { getInvoiceStateChips } from '@/features/invoices/shared/invoiceState';
import { InvoiceStateChips } from '@/features/invoices/shared/InvoiceStateChips';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { DateText } from '@/ui/dates/DateText';
import { successColour } from '@/ui/look/successColour';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';

/** An invoice in the archive, with all that can be said of how it stands. */
export const InvoiceCard = observer(function InvoiceCard({ invoiceData }: { invoiceData: Invoice }) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<InvoiceRoutes>>();
  const { backgroundBottom, border, major } = preferencesStore.NEWCOLORS;
  const { invoiceNumber, customerInfo, totalInvoicePrice, createDate, dueDate, deleted } = invoiceData;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => navigation.navigate('InvoiceDetailsScreen', { invoiceDetails: invoiceData })}
      style={({ pressed }) => ({
        gap: 10,
        padding: 12,
        borderWidth: 1,
        borderRadius: 16,
        borderColor: border,
        backgroundColor: deleted ? backgroundBottom : major,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <InvoiceCardHead name={customerInfo?.customerDisplayName}>
        <InvoiceNumber number={invoiceNumber} isVoided={deleted} />
        {totalInvoicePrice ? (
          <CurrencyText style={{ marginStart: 'auto', fontSize: 14, fontWeight: '700', color: successColour() }}>
            {totalInvoicePrice}
          </CurrencyText>
        ) : null}
      </InvoiceCardHead>
      <View style={{ height: 1, backgroundColor: border }} />
      <View style={[cardLine, { justifyContent: 'space-between' }]}>
        {createDate ? <DateLine label={t('CREATED')} date={createDate} /> : null}
        {dueDate ? <DateLine label={t('dueDate')} date={dueDate} /> : null}
      </View>
      <InvoiceStateChips marks={getInvoiceStateChips(invoiceData)} />
    </Pressable>
  );
});

const DateLine = ({ label, date }: { label: string; date: number }) => (
  <View style={{ flexDirection: 'row' }}>
    <AppText style={{ fontSize: 12 }}>{`${label}: `}</AppText>
    <DateText value={date} style={{ fontSize: 12 }} />
  </View>
);
