import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import type { Invoice } from '@/api/invoices';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { getDeliveryNoteState, getPaymentMarks } from '@/features/figures/invoiceState';
import { invoiceMarks } from '@/features/states/invoiceMarks';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { displayDate } from '@/ui/dates/dates';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { themedStyles } from '@/ui/look/themedStyles';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { drawText } from '@/ui/text/AppText';
import { cardLine, InvoiceCardHead, InvoiceNumber } from './InvoiceCardParts';
import { invoiceTerm } from './invoiceTerm';

const themed = themedStyles(({ border, errorRed, major, neutralBody }) => ({
  card: { gap: 10, padding: 12, borderWidth: 1, borderRadius: 16, borderColor: border, backgroundColor: major },
  voided: { backgroundColor: neutralBody },
  chosen: { padding: 11, borderWidth: 2, borderColor: Palette.primary },
  pressed: { opacity: 0.5 },
  total: { marginStart: 'auto', fontSize: 14, fontWeight: '700' },
  terms: { paddingTop: 10, borderTopWidth: 1, borderColor: border },
  /** A coloured line over the upper border, as long as the share of the time that has passed. */
  elapsed: { position: 'absolute', top: -1, end: 0, height: 1 },
  strike: { position: 'absolute', top: '50%', start: 0, end: 0, height: 1 },
  remaining: { flexDirection: 'row', marginStart: 'auto' },
  small: { fontSize: 12 },
  debt: { fontSize: 12, color: errorRed },
}));

interface InvoiceListCardProps {
  invoiceData: Invoice;
  /** The card is for choosing an invoice, not for opening it. */
  selectionMode?: boolean;
  isSelected?: boolean;
  /** A voided invoice can't be chosen. */
  onSelect?: (invoice: Invoice) => void;
}

/** An invoice in a list: whose it is, what is still to be paid, and how soon. */
export const InvoiceListCard = observer(function InvoiceListCard({
  invoiceData,
  selectionMode = false,
  isSelected = false,
  onSelect,
}: InvoiceListCardProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const styles = themed();
  const { invoiceNumber, customerInfo, totalInvoicePrice, createDate, dueDate, deleted } = invoiceData;
  const { remaining, isSettled, colour, share } = invoiceTerm(invoiceData);
  // An invoice that disagrees with its payments has two marks of them: the first one says more.
  const payment = getPaymentMarks(invoiceData).find((mark) => invoiceMarks[mark].icon) ?? 'UNPAID';
  const marks = [getDeliveryNoteState(invoiceData), payment];
  const open = () =>
    navigation.navigate('AddInvoiceStack', {
      screen: 'InvoiceDetailsScreen',
      params: { invoiceDetails: invoiceData },
    });
  const select = () => {
    if (!deleted) onSelect?.(invoiceData);
  };
  const isChosen = selectionMode && isSelected;
  const term = drawText({
    style: dueDate ? [styles.small, { color: colour }] : styles.small,
    children: `${t(dueDate ? 'due' : 'CREATED')}: ${displayDate(dueDate || createDate, userAccountStore.language)}`,
  });
  return (
    <Pressable
      accessibilityRole={selectionMode ? 'radio' : 'button'}
      aria-checked={selectionMode ? isSelected : undefined}
      aria-disabled={selectionMode && deleted}
      onPress={selectionMode ? select : open}
      style={({ pressed }) => [
        styles.card,
        deleted && styles.voided,
        isChosen && styles.chosen,
        pressed && styles.pressed,
      ]}
    >
      <InvoiceCardHead
        name={customerInfo?.customerDisplayName}
        isVoided={deleted}
        marks={
          <>
            {marks.map((mark) => (
              <AppIcon key={mark} name={invoiceMarks[mark].icon} size={20} label={t(mark)} />
            ))}
          </>
        }
      >
        <InvoiceNumber number={invoiceNumber} isVoided={deleted} />
        {totalInvoicePrice ? <CurrencyText style={styles.total}>{totalInvoicePrice}</CurrencyText> : null}
      </InvoiceCardHead>
      <View style={[cardLine, styles.terms]}>
        {share ? <View style={[styles.elapsed, { width: `${share * 100}%`, backgroundColor: colour }]} /> : null}
        {dueDate && isSettled ? (
          <View>
            {term}
            <View style={[styles.strike, { backgroundColor: colour }]} />
          </View>
        ) : (
          term
        )}
        {totalInvoicePrice ? (
          <View style={styles.remaining}>
            {drawText({ style: styles.small, children: `${t('remaining')}: ` })}
            <CurrencyText style={styles.debt}>{remaining}</CurrencyText>
          </View>
        ) : null}
      </View>
    </Pressable>
  );
});
