/*
 * Draws one line of a document as a panel in which it can be changed: a head with name and delete
 * button, then either the fields or a short summary, then the totals. Nothing typed is kept here.
 * A field sends a patch with the line's lineId to handleItemEdit, and the new text comes back
 * through item, from which the prices are worked out anew. The price of one unit is worked out in
 * InvoiceItemForm and handed to the fields, while the totals do their own calculation with the
 * real quantity and the share of the document's discount.
 */
import { memo, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { VatAccount } from '@/api/registers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { nameOfLine } from '@/features/documents/details/lineDescription';
import { LineName } from '@/features/documents/details/LineName';
import { getLineUnitBreakdown } from '@/features/figures/documentArithmetic';
import { numberOf, round } from '@/features/figures/documentFigures';
import { VatRateNotice } from '@/features/registers/VatRateNotice';
import { hasTrueProperty } from '@/ui/amounts/checks';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { DiscountFields } from '@/ui/amounts/DiscountFields';
import type { DiscountKind } from '@/ui/amounts/discounts';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { Stepper } from '@/ui/amounts/Stepper';
import { IconButton } from '@/ui/buttons/IconButton';
import { GreyRow } from '@/ui/cards/GreyRow';
import { Panel } from '@/ui/cards/Panel';
import { SelectField } from '@/ui/choices/SelectField';
import { figureText } from '@/ui/fields/typedAmount';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import type { FormLine } from './formLine';

interface InvoiceItemFormProps {
  /**
   * An edit has to arrive as a new object: memo compares props by identity and would pass over a
   * line that was changed in place.
   */
  item: FormLine;
  /**
   * With an empty list the field for choosing a VAT rate is left out.
   */
  vatList: readonly VatAccount[];
  /** The line's part of the document's discount. */
  invoiceDiscountShare: number;
  isExpanded: boolean;
  discountType: DiscountKind;
  isPurchase: boolean;
  /** These functions are the same for all lines, so that typing redraws only one line. */
  onToggleExpanded: (lineId: string) => void;
  handleDeleteItem: (lineId: string) => void;
  /**
   * The patch holds just the fields that change, so the receiver has to keep the rest of the line.
   */
  handleItemEdit: (lineId: string, patch: Partial<FormLine>) => void;
  /**
   * Separate from handleItemEdit because the kind of discount is a prop beside the line, and a
   * change of it can touch both discount amounts.
   */
  handleSelectDiscount: (lineId: string, discountType: DiscountKind) => void;
}

/** A line of the document, to be changed. */
export const InvoiceItemForm = memo(
  observer(function InvoiceItemForm(props: InvoiceItemFormProps) {
    const { t } = useTranslation();
    const { errorRed } = preferencesStore.NEWCOLORS;
    const { item, isExpanded, isPurchase, onToggleExpanded, handleDeleteItem } = props;
    const title = nameOfLine(item);
    // With the quantity set to 1, lineTotal is the price of a single unit, whatever has been typed
    // as the quantity. No share of the document's discount is passed, so this is the price before
    // it.
    const pricePerUnit = getLineUnitBreakdown({ ...item, quantity: 1 }).lineTotal;
    // A collapsed line with errors shows a text in place of its price, as the marks on the fields
    // are out of view then.
    return (
      <Panel>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 4 }}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`${title} ${isExpanded ? t('COLLAPSE_ITEM') : t('EXPAND_ITEM')}`}
            aria-expanded={isExpanded}
            onPress={() => onToggleExpanded(item.lineId)}
            style={{ flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 }}
          >
            <AppIcon name={isExpanded ? 'chevron-up' : 'chevron-down'} size={20} />
            <LineName line={item} />
          </Pressable>
          <IconButton
            icon="delete"
            size={20}
            ink={errorRed}
            label={`${t('delete')} ${title}`}
            onPress={() => handleDeleteItem(item.lineId)}
          />
        </View>
        {isExpanded ? (
          <LineFields {...props} pricePerUnit={pricePerUnit} />
        ) : (
          <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginTop: 4 }}>
            <AppText>{`${t(isPurchase ? 'purchaseQuantity' : 'quantity')}: ${figureText(item.quantity)}`}</AppText>
            {hasTrueProperty(item.errors) ? (
              <AppText style={{ color: errorRed }}>{t('largeNumberError')}</AppText>
            ) : (
              <CurrencyText>{pricePerUnit}</CurrencyText>
            )}
          </View>
        )}
        <LineTotals {...props} />
      </Panel>
    );
  }),
);

const LineFields = observer(function LineFields({
  item,
  vatList,
  discountType,
  isPurchase,
  handleItemEdit,
  handleSelectDiscount,
  pricePerUnit,
}: InvoiceItemFormProps & { pricePerUnit: number }) {
  const { t } = useTranslation();
  const { lineId, errors, vatId, unitPrice, quantity, discountFlat, discountRate } = item;
  // Ties a patch to this line, so that the fields below need to name only what they change.
  const edit = (patch: Partial<FormLine>) => handleItemEdit(lineId, patch);
  // The rate that the line had before, if it has one. Clearing the VAT choice goes back to it and
  // drops the account's id and code. Without it there is nothing to go back to, so onClear is left
  // undefined.
  const ownRate = item.before?.taxable;
  // The error texts follow what is typed now. With a unit price of 100, a flat discount of 100
  // gets no text and 101 does; likewise a rate of 100 gets none and 101 does. A comparison that
  // doesn't hold spreads false, which adds no key. For the stepper, canTakeOne is true only above
  // 1, so a quantity of 1 can't be taken down to 0 with it.
  return (
    <>
      <FormattedAmountInput
        placeholder={isPurchase ? t('PURCHASE_PRICE_PER_UNIT') : t('pricePerUnit')}
        value={unitPrice}
        onChangeText={(text) => edit({ unitPrice: text })}
        hasError={errors.unitPrice}
      />
      {vatList.length ? (
        <SelectField
          selectorTitle={t(isPurchase ? 'SELECT_PURCHASE_VAT_RATE' : 'SELECT_VAT_RATE')}
          items={vatList.map(({ vatRate }) => String(vatRate))}
          defaultValueByIndex={vatList.findIndex(({ _id }) => _id === vatId)}
          handleSelect={(_, index) => {
            // The options are made from vatList in its own order, so the index of the choice is
            // also the place of its account. The rate's text would not do for finding it, as two
            // accounts can have the same rate.
            const { _id, vatRate, accCode } = vatList[index];
            // Set together, so that rate, id and code keep describing the same account. The choice
            // shown in the field is found again through vatId; without a match its index is -1.
            edit({ taxable: String(vatRate), vatId: _id, vatAccCode: accCode });
          }}
          onClear={
            ownRate === undefined
              ? undefined
              : () => edit({ taxable: ownRate, vatId: undefined, vatAccCode: undefined })
          }
        />
      ) : null}
      <VatRateNotice rate={item.taxable} vatList={vatList} />
      <DiscountFields
        kind={discountType}
        onSelectKind={(kind) => handleSelectDiscount(lineId, kind)}
        onChangeText={(text, field) => edit({ [field]: text })}
        discountFlat={discountFlat}
        discountRate={discountRate}
        errors={errors}
        errorTexts={{
          ...(numberOf(discountFlat) > numberOf(unitPrice) && { discountFlat: t('DISCOUNT_FLAT_EXCEED_UNIT_PRICE') }),
          ...(numberOf(discountRate) > 100 && { discountRate: t('DISCOUNT_RATE_EXCEED_100') }),
        }}
        flatTitle={`${t(isPurchase ? 'PURCHASE_DISCOUNT_AMOUNT' : 'discountAmount')} (${t('PER_ITEM_UNIT')})`}
        percentTitle={isPurchase ? t('PURCHASE_DISCOUNT_PERCENT') : undefined}
      />
      <GreyRow
        title={t('CALCULATED_PRICE_PER_UNIT')}
        value={pricePerUnit}
        valueType="currency"
        containerStyle={{ marginTop: 16 }}
      />
      <Stepper
        label={t(isPurchase ? 'purchaseQuantity' : 'quantity')}
        itemName={nameOfLine(item)}
        value={quantity}
        onChangeText={(text) => edit({ quantity: text })}
        hasError={errors.quantity}
        canTakeOne={Number(quantity) > 1}
      />
    </>
  );
});

/** What the line comes to, before and after its part of the document's discount. */
function LineTotals({ item, invoiceDiscountShare }: InvoiceItemFormProps) {
  const { t } = useTranslation();
  // Worked out without the document's discount. The final price further down is not this figure
  // minus the share: getLineUnitBreakdown runs again with the share as its second argument.
  const total = getLineUnitBreakdown(item).lineTotal;
  // A line that comes to 0 gets no totals, and neither does one with errors, whose figures could
  // mislead. The share of the discount goes with them.
  if (total === 0 || hasTrueProperty(item.errors)) return null;
  return (
    <View style={{ gap: 4, marginTop: 12 }}>
      <TotalRow title={t('CALCULATED_TOTAL_PRICE')}>{total}</TotalRow>
      {invoiceDiscountShare > 0 ? (
        <>
          <TotalRow title={t('INVOICE_DISCOUNT_SHARE')}>{round(invoiceDiscountShare)}</TotalRow>
          <TotalRow title={t('FINAL_PRICE_AFTER_DISCOUNT')}>
            {getLineUnitBreakdown(item, invoiceDiscountShare).lineTotal}
          </TotalRow>
        </>
      ) : null}
    </View>
  );
}

/** An amount with its name, one below the other where they don't fit side by side. */
export const TotalRow = ({ title, children }: { title: ReactNode; children: number }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 }}>
    <AppText>{title}</AppText>
    <CurrencyText style={{ fontWeight: '700' }}>{children}</CurrencyText>
  </View>
);
