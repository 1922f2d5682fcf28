/*
 * Draws the main fields of the item form: name, unit and description, then either one set of
 * prices or a list of variants, depending on a switch. The state and its handlers come from
 * useItemForm through the props, which are handed on whole to the part that is shown. Figures of a
 * plain item go through onPricingChangeText, whereas a variant card sends patches that are merged
 * into availableVariants here. Scanning and choosing the variants' property are left to the
 * parent.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { VariantForm } from '@/features/items/shared/itemForm';
import { PriceField, PriceFields } from '@/features/items/shared/PriceFields';
import { IconButton } from '@/ui/buttons/IconButton';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { Line } from '@/ui/cards/Line';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AppText } from '@/ui/text/AppText';
import { ItemVariationCard } from './ItemVariationCard';
import { UnitField } from './UnitField';
import type { useItemForm } from './useItemForm';
import { optionOf } from './variations';

/**
 * Takes everything that useItemForm returns, so a member added to or renamed in that hook changes
 * these props as well.
 */
interface ItemInfoSectionProps extends ReturnType<typeof useItemForm> {
  /** Asks for the property in which the variants are to differ. */
  onAddVariations: () => void;
  /**
   * The index is the variant's place in availableVariants at the time of the press.
   */
  handleVariationBarcodeScan: (index: number) => void;
}

/** What the item is called and measured in, and what it costs: as a whole, or each of its variants. */
export const ItemInfoSection = observer(function ItemInfoSection(props: ItemInfoSectionProps) {
  // The switch has a value of its own beside the variants: it can be on while the list is still
  // empty, and then the button for adding them is shown.
  const { formState, updateFormState, hasVariationsEnabled, setHasVariationsEnabled } = props;
  const { t } = useTranslation();
  return (
    <View style={{ marginBottom: 16 }}>
      <AppText style={{ fontSize: 12 }}>{t('ITEM_INFO_DESCRIPTION')}</AppText>
      <FloatingLabelInput
        required
        placeholder={t('ITEM_TITLE')}
        value={formState.name}
        onChangeText={(name) => updateFormState({ name })}
      />
      <UnitField unit={formState.unit} customUnit={formState.customUnit} updateFormState={updateFormState} />
      <FloatingLabelInput
        placeholder={t('description')}
        helperText={t('DESCRIPTION_TOOLTIP')}
        value={formState.description}
        onChangeText={(description) => updateFormState({ description })}
      />
      <Line style={{ marginTop: 24, marginBottom: 8 }} />
      <SwitchRow
        title={t('ITEM_HAS_VARIATIONS')}
        value={hasVariationsEnabled}
        valueText={hasVariationsEnabled ? t('YES') : t('NO')}
        helperText={t('ITEM_VARIATIONS_DESCRIPTION')}
        onValueChange={setHasVariationsEnabled}
      />
      {hasVariationsEnabled ? <Variants {...props} /> : <Pricing {...props} />}
      <Line style={{ marginTop: 24, marginBottom: 8 }} />
    </View>
  );
});

/** The price, the cost and the stock of an item that comes in one kind. */
function Pricing({
  formState,
  pricingErrors,
  onPricingChangeText,
  discountType,
  onSelectDiscountType,
}: ItemInfoSectionProps) {
  const { t } = useTranslation();
  // Decides the wording of the cost field and whether there is a stock field. The cost is kept in
  // purchaseUnitPrice either way, so a change of type alters only its label here.
  const isProduct = formState.type === 'PRODUCT';
  return (
    <>
      <PriceFields
        title={t('SELLING_PRICE_PER_UNIT')}
        helperText={t('ITEM_PRICING_DESCRIPTION')}
        figures={formState}
        errors={pricingErrors}
        onChangeText={onPricingChangeText}
        discountType={discountType}
        onSelectDiscountType={onSelectDiscountType}
      />
      <PriceField
        title={isProduct ? t('PURCHASE_PRICE_PER_UNIT') : t('TOTAL_COST_PER_UNIT')}
        helperText={isProduct ? t('ITEM_PURCHASE_DESCRIPTION') : t('ITEM_TOTAL_COST_DESCRIPTION')}
        value={formState.purchaseUnitPrice}
        onChangeText={(text) => onPricingChangeText(text, 'purchaseUnitPrice')}
        hasError={pricingErrors.purchaseUnitPrice}
      />
      {isProduct ? (
        <>
          <FloatingLabelInput
            placeholder={t('quantityStock')}
            helperText={t('ITEM_INVENTORY_DESCRIPTION')}
            keyboardType="decimal-pad"
            value={formState.inventoryCount}
            onChangeText={(text) => onPricingChangeText(text, 'inventoryCount')}
            hasError={pricingErrors.inventoryCount}
            errorText={t('largeNumberError')}
          />
        </>
      ) : null}
    </>
  );
}

/**
 * Has two states: without variants there is only a button that starts adding them, and with
 * variants there is a summary, a hint about the stock and one card for each.
 */
function Variants({
  formState: { availableVariants, type },
  updateFormState,
  stockToShare,
  handleRemoveVariations,
  handleRemoveVariant,
  onAddVariations,
  handleVariationBarcodeScan,
}: ItemInfoSectionProps) {
  const { t } = useTranslation();
  const { major, minor, errorRed } = preferencesStore.NEWCOLORS;
  // Must come before optionOf, so that the option is only worked out from a list with at least one
  // variant.
  if (availableVariants.length === 0) {
    return (
      <IconTitleButton
        icon="plus-square-o"
        title={t('ADD_VARIATIONS')}
        onPress={onAddVariations}
        fill={minor}
        ink={major}
        style={{ marginTop: 16 }}
      />
    );
  }
  // Sums the variants up for the heading. A name 'Color' with the values 'Red' and 'Blue' reads
  // "Color: Red, Blue" if the translations are the same words; an empty name is dropped together
  // with its colon.
  const option = optionOf(availableVariants);
  // Merges the patch into the variant at that place and keeps the other objects as they are. With
  // three variants and place 1, only the second is a new object, which lets the other cards skip
  // drawing. Fields that change together belong in one patch, since each call starts from the list
  // of this render.
  const change = (place: number, patch: Partial<VariantForm>) =>
    updateFormState({
      availableVariants: availableVariants.map((variant, index) =>
        index === place ? { ...variant, ...patch } : variant,
      ),
    });
  // The cards are keyed by variantInfo, not by index or price. A card therefore keeps its identity
  // while its figures are typed and when a variant above it is removed. This needs variantInfo to
  // differ between the variants. The stock hint shows only for a product, and only while
  // stockToShare is above 0.
  return (
    <>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 16 }}>
        <AppText style={{ flex: 1, fontSize: 14, fontWeight: '500' }}>
          {[t(option.name), option.values.map((value) => t(value)).join(', ')].filter(Boolean).join(': ')}
        </AppText>
        <IconButton icon="delete" ink={errorRed} label={t('REMOVE_VARIATIONS')} onPress={handleRemoveVariations} />
      </View>
      {type === 'PRODUCT' && stockToShare > 0 ? (
        <AppText style={{ fontSize: 12 }}>{`${t('quantityStock')}: ${stockToShare}. ${t('SHARE_STOCK')}`}</AppText>
      ) : null}
      {availableVariants.map((variant, index) => (
        <ItemVariationCard
          key={JSON.stringify(variant.variantInfo)}
          item={variant}
          selectedType={type}
          onChange={(patch) => change(index, patch)}
          onScan={() => handleVariationBarcodeScan(index)}
          onDelete={() => handleRemoveVariant(variant)}
        />
      ))}
    </>
  );
}
