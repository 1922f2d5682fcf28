/*
 * Draws one invoice as a pressable card inside DueCard, with the total, the pills of its state and
 * what is left to pay. The same invoice object supplies the shown values and goes whole to the
 * details screen as a route parameter, so that screen gets the data this card had when it was
 * pressed.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Invoice } from '@/api/invoices';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { calculateRemainingAmount, getInvoiceStateChips } from '@/features/figures/invoiceState';
import { invoiceMarks } from '@/features/states/invoiceMarks';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { StatePill } from '@/ui/text/StatePill';
import { AmountLine, DueCard } from './DueCard';

interface InvoiceCardProps {
  invoiceData: Invoice;
  navigation: AppNavigation;
}

export const InvoiceCard = observer(function InvoiceCard({ invoiceData, navigation }: InvoiceCardProps) {
  const { t } = useTranslation();
  // A total of 0 still gets its line, since only undefined leaves it out.
  const { customerInfo, invoiceNumber, totalInvoicePrice, deleted } = invoiceData;
  // An empty result or the text '0' hides the last line of the card; another text, such as '250',
  // shows it.
  const remaining = calculateRemainingAmount(invoiceData);
  return (
    <DueCard
      name={customerInfo?.customerDisplayName}
      number={invoiceNumber}
      icon="invoice"
      isVoided={deleted}
      onPress={() =>
        navigation.navigate('AddInvoiceStack', {
          screen: 'InvoiceDetailsScreen',
          params: { invoiceDetails: invoiceData },
        })
      }
    >
      {totalInvoicePrice !== undefined ? <AmountLine label={t('total')} amount={totalInvoicePrice} /> : null}
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 6 }}>
        {getInvoiceStateChips(invoiceData).map((mark) => (
          <StatePill key={mark} text={t(mark)} look={invoiceMarks[mark].calendarLook} />
        ))}
      </View>
      {remaining && remaining !== '0' ? (
        <AmountLine label={t('remaining')} amount={remaining} color={preferencesStore.NEWCOLORS.minor} isHeavy />
      ) : null}
    </DueCard>
  );
});
