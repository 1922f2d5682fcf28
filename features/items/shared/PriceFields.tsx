import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { discountErrorTexts, type FigureErrors } from './figureChecks';
import type { VariantFigure } from './itemForm';
import { getItemPriceAfterDiscount } from './discountedPrice';
import { businessCurrency } from '@/ui/amounts/businessCurrency';
import { hasTrueProperty } from '@/ui/amounts/checks';
import { DiscountFields } from '@/ui/amounts/DiscountFields';
import { discountKindOf, type DiscountKind } from '@/ui/amounts/discounts';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { GreyRow } from '@/ui/cards/GreyRow';

interface PriceFieldProps {
  /** Already translated. */
  title: string;
  value: string;
  onChangeText: (text: string) => void;
  hasError?: boolean;
  helperText?: string;
}

/** A price, with the business's currency in its title. */
export const PriceField = observer(function PriceField({ title, ...field }: PriceFieldProps) {
  const currency = businessCurrency();
  return <FormattedAmountInput {...field} placeholder={currency ? `${title} (${currency})` : title} />;
});

interface PriceFieldsProps {
  /** Of the price, already translated. */
  title: string;
  helperText?: string;
  figures: Record<VariantFigure, string>;
  errors: FigureErrors;
  onChangeText: (text: string, field: VariantFigure) => void;
  discountType: DiscountKind;
  onSelectDiscountType: (kind: DiscountKind) => void;
  /** The discount may be the whole price. */
  canBeFree?: boolean;
}

/** What an item or one of its variants is sold for. */
export function PriceFields({
  title,
  helperText,
  figures,
  errors,
  onChangeText,
  discountType,
  onSelectDiscountType,
  canBeFree,
}: PriceFieldsProps) {
  const { t } = useTranslation();
  const isDiscounted = discountKindOf(figures) !== 'NONE' && !hasTrueProperty(errors);
  const discountedPrice = isDiscounted ? getItemPriceAfterDiscount(figures) : '';
  return (
    <>
      <PriceField
        title={title}
        helperText={helperText}
        value={figures.unitPrice}
        onChangeText={(text) => onChangeText(text, 'unitPrice')}
        hasError={errors.unitPrice}
      />
      <DiscountFields
        kind={discountType}
        onSelectKind={onSelectDiscountType}
        onChangeText={onChangeText}
        discountFlat={figures.discountFlat}
        discountRate={figures.discountRate}
        errors={errors}
        errorTexts={discountErrorTexts(figures, canBeFree)}
      />
      {discountedPrice === '' ? null : (
        <GreyRow
          title={t('DISCOUNTED_PRICE')}
          value={discountedPrice}
          valueType="currency"
          emphasized
          containerStyle={{ marginTop: 16 }}
        />
      )}
    </>
  );
}
