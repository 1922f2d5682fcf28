/*
 * Draws an invoice as a card that either opens its details or, in selection mode, acts as a radio
 * button. Payment and delivery states are worked out from the invoice and become icons with spoken
 * labels. The amount remaining, the colour and the share of the dividing line come from
 * invoiceTerm, so the due date and the line always match in colour. A voided invoice can still be
 * opened but not selected.
 */
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import type { Invoice } from '@/api/invoices';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { DateText } from '@/ui/dates/DateText';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { cardLine, InvoiceCardHead, InvoiceNumber } from './InvoiceCardParts';
import { getDeliveryNoteState } from './invoiceState';
import { invoiceTerm } from './invoiceTerm';

/**
 * The keys are the delivery states and also the text keys of the icons' labels, so a new state
 * needs both an icon and a text.
 */
const deliveryIcons = {
  NOT_DELIVERED: 'delivery-grey',
  PARTIALLY_DELIVERED: 'delivery-yellow',
  DELIVERED: 'delivery-green',
} as const;

/**
 * The mixed spelling matters: paymentState returns exactly these keys, and they are translated as
 * they stand.
 */
const paymentIcons = { paid: 'payment-green', PARTIAL_PAYMENT: 'payment-yellow', UNPAID: 'payment-grey' } as const;

/** The server's state may lag behind the payments. */
function paymentState({ state, payments = 0, totalInvoicePrice = Infinity }: Invoice) {
  // Payments of 500 on a total of 500 give paid, even if the state says otherwise. A missing total
  // counts as Infinity, so payments alone can't settle such an invoice.
  if (state === 'PAID' || (payments && payments >= totalInvoicePrice)) return 'paid';
  // Reached only when the invoice isn't paid: 200 of 500 is partial, and so is 200 with no total
  // known. With payments of 0 the state alone decides.
  if (state === 'PARTIAL_PAYMENT' || (payments && payments < totalInvoicePrice)) return 'PARTIAL_PAYMENT';
  return 'UNPAID';
}

/** An icon that a screen reader puts into words. */
function Sign({ icon, label }: { icon: IconName; label: string }) {
  // The label sits on the wrapping view, as the icon itself carries no words.
  return (
    <View accessibilityRole="image" accessibilityLabel={label}>
      <AppIcon name={icon} size={20} />
    </View>
  );
}

interface InvoiceListCardProps {
  invoiceData: Invoice;
  /** The card is for choosing an invoice, not for opening it. */
  selectionMode?: boolean;
  /**
   * Has no effect outside selection mode.
   */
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
  const { border, errorRed, major, neutralBody } = preferencesStore.NEWCOLORS;
  const { invoiceNumber, customerInfo, totalInvoicePrice, createDate, dueDate, deleted } = invoiceData;
  // The share is a fraction that becomes a width below: 0.25 colours a quarter of the dividing
  // line, from its end.
  const { remaining, isSettled, colour, share } = invoiceTerm(invoiceData);
  const delivery = getDeliveryNoteState(invoiceData);
  const payment = paymentState(invoiceData);
  // Names the stack as well as the screen, so the card also works in lists outside the invoice
  // stack.
  const open = () =>
    navigation.navigate('AddInvoiceStack', {
      screen: 'InvoiceDetailsScreen',
      params: { invoiceDetails: invoiceData },
    });
  // The refusal has to be here: the Pressable gets aria-disabled, which only describes it, and not
  // disabled.
  const select = () => {
    if (!deleted) onSelect?.(invoiceData);
  };
  const isChosen = selectionMode && isSelected;
  // Choosing a card thickens its border from 1 to 2 and cuts its padding from 12 to 11, so the
  // content stays at 13 from the edge and doesn't jump. With a total of 0 or none, both the amount
  // and the remainder are left out. Without a due date the creation date takes its place; on a
  // settled invoice a line is drawn through the due date.
  return (
    <Pressable
      accessibilityRole={selectionMode ? 'radio' : 'button'}
      aria-checked={selectionMode ? isSelected : undefined}
      aria-disabled={selectionMode && deleted}
      onPress={selectionMode ? select : open}
      style={({ pressed }) => ({
        gap: 10,
        padding: isChosen ? 11 : 12,
        borderWidth: isChosen ? 2 : 1,
        borderRadius: 16,
        borderColor: isChosen ? Palette.primary : border,
        backgroundColor: deleted ? neutralBody : major,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <InvoiceCardHead
        name={customerInfo?.customerDisplayName}
        isVoided={deleted}
        marks={
          <>
            <Sign icon={deliveryIcons[delivery]} label={t(delivery)} />
            <Sign icon={paymentIcons[payment]} label={t(payment)} />
          </>
        }
      >
        <InvoiceNumber number={invoiceNumber} isVoided={deleted} />
        {totalInvoicePrice ? (
          <CurrencyText style={{ marginStart: 'auto', fontSize: 14, fontWeight: '700' }}>
            {totalInvoicePrice}
          </CurrencyText>
        ) : null}
      </InvoiceCardHead>
      <View style={{ height: 1, alignItems: 'flex-end', backgroundColor: border }}>
        <View style={{ width: `${share * 100}%`, height: 1, backgroundColor: colour }} />
      </View>
      <View style={cardLine}>
        {dueDate ? (
          <View style={{ flexDirection: 'row' }}>
            <AppText style={{ fontSize: 12, color: colour }}>{`${t('dueDate')}: `}</AppText>
            <DateText value={dueDate} style={{ fontSize: 12, color: colour }} />
            {isSettled ? (
              <View
                style={{ position: 'absolute', top: '50%', start: 0, end: 0, height: 1, backgroundColor: colour }}
              />
            ) : null}
          </View>
        ) : (
          <View style={{ flexDirection: 'row' }}>
            <AppText style={{ fontSize: 12 }}>{`${t('CREATED')}: `}</AppText>
            <DateText value={createDate} style={{ fontSize: 12 }} />
          </View>
        )}
        {totalInvoicePrice ? (
          <View style={{ flexDirection: 'row', marginStart: 'auto' }}>
            <AppText style={{ fontSize: 12 }}>{`${t('REMAINING')}: `}</AppText>
            <CurrencyText style={{ fontSize: 12, color: errorRed }}>{remaining}</CurrencyText>
          </View>
        ) : null}
      </View>
    </Pressable>
  );
});
