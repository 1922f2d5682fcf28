/*
 * Shows one line of a document for reading, with buttons to edit or delete it and a price
 * calculation that unfolds. A row that isn't near the visible part is an empty box, which spares a
 * long document much drawing. A near row works out a breakdown per unit from the line; name,
 * quantity and VAT notice appear even without one. Both buttons report the row's index, not the
 * line's id. What the line comes to is handed in as total and also takes the place of the
 * breakdown's own total in the calculation.
 */
import { memo, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { VatAccount } from '@/api/registers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { nameOfLine } from '@/features/documents/details/lineDescription';
import { LineName } from '@/features/documents/details/LineName';
import { getLineUnitBreakdown, type LineUnitBreakdown } from '@/features/figures/documentArithmetic';
import { numberOf } from '@/features/figures/documentFigures';
import { VatRateNotice } from '@/features/registers/VatRateNotice';
import { hasTrueProperty } from '@/ui/amounts/checks';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { IconButton } from '@/ui/buttons/IconButton';
import { GreyRow } from '@/ui/cards/GreyRow';
import { figureText } from '@/ui/fields/typedAmount';
import { AppIcon } from '@/ui/icons/AppIcon';
import { skippedOutOfSight } from '@/ui/look/skippedOutOfSight';
import { useNearness } from '@/ui/look/useNearness';
import { AppText } from '@/ui/text/AppText';
import type { FormLine } from './formLine';

interface InvoiceItemRowProps {
  item: FormLine;
  /**
   * The row's place in the document. Both buttons send it back, so it has to match the parent's
   * current order.
   */
  index: number;
  vatList: readonly VatAccount[];
  /** The line's part of the document's discount. */
  invoiceDiscountShare?: number;
  /** What it comes to as it is billed: the lines add up to the document's total. */
  total: number;
  /**
   * Changes nothing here but the name of the quantity.
   */
  isPurchase: boolean;
  /** These functions are the same for all rows, so that a change of one line doesn't redraw a long document. */
  onEdit: (index: number) => void;
  onDelete: (index: number) => void;
}

/** The estimated height of a row that has not been seen yet. */
const HEIGHT = 170;
/** So many are drawn at once. */
const FIRST_ROWS = 5;

/** A line of the document, with what it comes to and why. */
export const InvoiceItemRow = memo(
  observer(function InvoiceItemRow({
    item,
    index,
    vatList,
    invoiceDiscountShare = 0,
    total,
    isPurchase,
    onEdit,
    onDelete,
  }: InvoiceItemRowProps) {
    const { t } = useTranslation();
    const { border, major, errorRed } = preferencesStore.NEWCOLORS;
    // Belongs to the row and not to its contents, so an unfolded calculation is still unfolded
    // after the row has been an empty box for a while.
    const [isOpen, setIsOpen] = useState(false);
    // The second argument is true for the indexes 0 to 4 and false from 5 on, so the top of the
    // list need not wait until its nearness is known.
    const { ref, isNear, place } = useNearness({ height: HEIGHT }, index < FIRST_ROWS);
    // Shared by the empty box and the full row, so that border, padding and place stay the same
    // when one turns into the other.
    const box = [
      { gap: 8, padding: 12, borderWidth: 1, borderRadius: 10, borderColor: border, backgroundColor: major },
      skippedOutOfSight(HEIGHT),
      place,
    ];
    // Has to stay below the hooks, as React needs them called in the same order at each drawing.
    // The empty box carries the ref too: without it there would be no element whose nearness could
    // be noticed.
    if (!isNear) return <View ref={ref} style={box} />;
    const quantity = numberOf(item.quantity);
    // Without a quantity above 0, or with an error in the line, there is no breakdown. Unit price,
    // total and calculation then disappear together, rather than show figures that mean nothing.
    const breakdown =
      quantity > 0 && !hasTrueProperty(item.errors) ? getLineUnitBreakdown(item, invoiceDiscountShare) : undefined;
    const title = nameOfLine(item);
    // Also handed to the calculation, so that the quantity has the same name in both places.
    const quantityTitle = t(isPurchase ? 'purchaseQuantity' : 'quantity');
    // In the calculation, lineTotal is given after the spread and so wins over the breakdown's
    // own. Its last row therefore equals the total shown above it, even if the breakdown arrives
    // at another figure.
    return (
      <View ref={ref} style={box}>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 4 }}>
          <LineName line={item} />
          <IconButton icon="edit" size={20} label={`${t('edit')} ${title}`} onPress={() => onEdit(index)} />
          <IconButton
            icon="delete"
            size={20}
            ink={errorRed}
            label={`${t('delete')} ${title}`}
            onPress={() => onDelete(index)}
          />
        </View>
        <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 8 }}>
          <AppText>{`${quantityTitle}: ${figureText(item.quantity)}`}</AppText>
          {breakdown ? <CurrencyText>{breakdown.calculatedUnitPrice}</CurrencyText> : null}
        </View>
        <VatRateNotice rate={item.taxable} vatList={vatList} />
        {breakdown ? (
          <>
            <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 8 }}>
              <AppText>{t('CALCULATED_TOTAL_PRICE')}</AppText>
              <CurrencyText style={{ fontWeight: '700' }}>{total}</CurrencyText>
            </View>
            <Pressable
              accessibilityRole="button"
              aria-expanded={isOpen}
              onPress={() => setIsOpen(!isOpen)}
              style={({ pressed }) => ({
                minHeight: 44,
                flexDirection: 'row',
                alignItems: 'center',
                gap: 8,
                opacity: pressed ? 0.5 : 1,
              })}
            >
              <AppText style={{ fontSize: 12 }}>{isOpen ? t('HIDE') : t('ITEM_PRICE_CALCULATION_DETAILS')}</AppText>
              <AppIcon name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} />
            </Pressable>
            {isOpen ? <PriceCalculation {...breakdown} lineTotal={total} quantityTitle={quantityTitle} /> : null}
          </>
        ) : null}
      </View>
    );
  }),
);

/**
 * The same for each row of the calculation, so that they treat long titles alike.
 */
const LONG_TITLE = 25;

/** How one unit comes to its price. */
function PriceCalculation({ quantityTitle, ...price }: LineUnitBreakdown & { quantityTitle: string }) {
  const { t } = useTranslation();
  // What the money rows have in common. The quantity is a count and not an amount, so its row
  // leaves this out and names the threshold itself.
  const amount = { valueType: 'currency', longTitleThreshold: LONG_TITLE };
  // Without the minus sign that 0 would get.
  const off = (discount: number) => (discount > 0 ? -discount : 0);
  // These rows only show what the breakdown holds; nothing is added up here. Discounts turn
  // negative for display: 10 per unit becomes -10, and 0 stays 0. The two emphasized rows are the
  // results, the price of one unit and the total of the line.
  return (
    <View style={{ gap: 4 }}>
      <GreyRow {...amount} title={t('unitPrice')} value={price.originalUnitPrice} />
      <GreyRow {...amount} title={t('WEB_INVOICE_ITEMS_COL_ITEM_DISCOUNT')} value={off(price.discountPerUnit)} />
      <GreyRow {...amount} title={t('INVOICE_DISCOUNT_SHARE')} value={off(price.invoiceDiscountSharePerUnit)} />
      <GreyRow {...amount} title={t('VAT')} value={price.vatPerUnit} />
      <GreyRow {...amount} title={t('CALCULATED_PRICE')} value={price.calculatedUnitPrice} emphasized />
      <GreyRow title={quantityTitle} value={figureText(price.quantity)} longTitleThreshold={LONG_TITLE} />
      <GreyRow {...amount} title={t('TOTAL')} value={price.lineTotal} emphasized />
    </View>
  );
}
