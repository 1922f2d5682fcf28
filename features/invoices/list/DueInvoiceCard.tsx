import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { useWindowDimensions, View } from 'react-native';
import type { Invoice } from '@/api/invoices';
import { preferencesStore } from '@/core/stores/preferences';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { Panel } from '@/ui/cards/Panel';
import { DateText } from '@/ui/dates/DateText';
import { successColour } from '@/ui/look/successColour';
import { useNearness } from '@/ui/look/useNearness';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';

const HEIGHT = 76;

interface DueInvoiceCardProps {
  invoiceData: Invoice;
  index: number;
}

/** One of the invoices that fall due on a day, in a row that is swiped through. */
export const DueInvoiceCard = observer(function DueInvoiceCard({ invoiceData, index }: DueInvoiceCardProps) {
  const { width } = useWindowDimensions();
  const { ref, isNear, place } = useNearness({ height: HEIGHT }, index < 2);
  return (
    <View ref={ref} style={[{ width: Math.min(width * 0.81, 300), marginEnd: 16 }, place]}>
      {isNear ? <DueInvoice invoiceData={invoiceData} /> : null}
    </View>
  );
});

const DueInvoice = observer(function DueInvoice({ invoiceData }: { invoiceData: Invoice }) {
  const navigation = useNavigation<AppNavigation>();
  const { neutralDark } = preferencesStore.NEWCOLORS;
  const { customerInfo, invoiceNumber, dueDate, totalInvoicePrice } = invoiceData;
  return (
    <Panel
      onPress={() =>
        navigation.navigate('AddInvoiceStack', {
          screen: 'InvoiceDetailsScreen',
          params: { invoiceDetails: invoiceData },
        })
      }
      style={{ minHeight: HEIGHT, justifyContent: 'center', gap: 8 }}
    >
      {customerInfo ? (
        <AppText numberOfLines={1} style={{ fontSize: 14, fontWeight: '700' }}>
          {customerInfo.customerDisplayName}
        </AppText>
      ) : null}
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <AppText style={{ fontSize: 12, color: neutralDark }}>{invoiceNumber}</AppText>
        <DateText value={dueDate} style={{ fontSize: 12, color: neutralDark }} />
        {totalInvoicePrice ? (
          <CurrencyText style={{ marginStart: 'auto', fontWeight: '700', color: successColour() }}>
            {totalInvoicePrice}
          </CurrencyText>
        ) : null}
      </View>
    </Panel>
  );
});
