/*
 * Draws the editable card of one variant and turns every input into a patch for the parent, which
 * owns the variant. Figures are stored as typed text, and each change carries the new error flags
 * in the same patch. Prices and cost are shown for both kinds of item, while stock and barcode
 * appear only for products. The title is built from the variant's properties and also names the
 * delete button for screen readers.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ItemType } from '@/api/items';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { changeDiscountKind, checkFigure } from '@/features/items/shared/figureChecks';
import type { VariantFigure, VariantForm } from '@/features/items/shared/itemForm';
import { StockStepper } from '@/features/items/shared/StockStepper';
import { memoField } from '@/ui/fields/memoField';
import { skippedOutOfSight } from '@/ui/look/skippedOutOfSight';
import { AppText } from '@/ui/text/AppText';
import { BarcodeFields } from './BarcodeFields';
import { DeleteSquare } from './DeleteSquare';
import { PriceField, PriceFields } from '@/features/items/shared/PriceFields';

interface ItemVariationCardProps {
  item: VariantForm;
  selectedType: ItemType;
  /**
   * Takes only the fields that change. The parent merges them into the variant.
   */
  onChange: (patch: Partial<VariantForm>) => void;
  onScan: () => void;
  onDelete: () => void;
}

/** Which variant it is: the names of its properties, then its values. */
function useVariantTitle({ variantInfo }: VariantForm): string {
  const { t } = useTranslation();
  // Keys and values come out in the same order, so the first name belongs to the first value. {
  // Color: 'Red', Size: 'L' } gives "Color - Size - Red - L" when the translations equal the
  // words.
  const names = Object.keys(variantInfo)
    .map((text) => t(text))
    .join(' - ');
  const values = Object.values(variantInfo)
    .map((text) => t(text))
    .join(' - ');
  // A variant whose single property has an empty name is titled by its value alone, without a
  // leading dash.
  return names ? `${names} - ${values}` : values;
}

/** One variant of an item, with its own price, stock and barcode. While another one is written it isn't drawn again. */
export const ItemVariationCard = memoField(function ItemVariationCard({
  item,
  selectedType,
  onChange,
  onScan,
  onDelete,
}: ItemVariationCardProps) {
  const { t } = useTranslation();
  const title = useVariantTitle(item);
  const { errors, barcode } = item;
  const isProduct = selectedType === 'PRODUCT';
  // Text and errors go out in one call, so a figure never reaches the parent without the result of
  // its check. The text is passed on even when the check finds an error, so the user can go on
  // typing.
  const changeText = (text: string, field: VariantFigure) =>
    onChange({ [field]: text, errors: checkFigure(item, errors, field, text, true) });
  // Gives a single figure's input its value, handler and error flag from the same name, so that
  // the three can't refer to different figures.
  const field = (name: VariantFigure) => ({
    value: item[name],
    onChangeText: (text: string) => changeText(text, name),
    hasError: errors[name],
  });
  return (
    <View
      style={[
        {
          marginTop: 16,
          padding: 16,
          borderWidth: 1,
          borderRadius: 10,
          borderColor: preferencesStore.NEWCOLORS.border,
        },
        skippedOutOfSight(700),
      ]}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <AppText style={{ flex: 1, fontSize: 14, fontWeight: '700' }}>{title}</AppText>
        <DeleteSquare label={`${t('delete')} ${title}`} onPress={onDelete} />
      </View>
      <Heading>{t('PRICING_N_DISCOUT')}</Heading>
      <PriceFields
        title={t('pricePerUnit')}
        figures={item}
        errors={errors}
        onChangeText={changeText}
        discountType={item.discountType}
        onSelectDiscountType={(kind) => {
          // Another kind of discount can affect the figures and their errors, so both are worked
          // out before anything is sent.
          const changed = changeDiscountKind(errors, kind);
          // The figures are spread first, so the errors and the discount type after them take
          // precedence.
          onChange({ ...changed.figures, errors: changed.errors, discountType: kind });
        }}
        canBeFree
      />
      {isProduct ? (
        <>
          <Heading>{t('quantityStock')}</Heading>
          <StockStepper {...field('inventoryCount')} />
        </>
      ) : null}
      <PriceField title={t('PURCHASE_PRICE_PER_UNIT')} {...field('purchaseUnitPrice')} />
      {isProduct ? (
        <>
          <Heading>{t('BARCODE')}</Heading>
          <BarcodeFields barcode={barcode} onChange={(changed) => onChange({ barcode: changed })} onScan={onScan} />
        </>
      ) : null}
    </View>
  );
});

/**
 * May stand below the card, because the name is only looked up when a card is drawn, after the
 * module has run.
 */
const Heading = ({ children }: { children: ReactNode }) => (
  <AppText style={{ marginTop: 24, fontSize: 14, fontWeight: '500' }}>{children}</AppText>
);
