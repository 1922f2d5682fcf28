import { useTranslation } from '@/core/translations/LanguageProvider';
import { SelectField } from '@/ui/choices/SelectField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AppText } from '@/ui/text/AppText';
import { discountKinds, type Discount, type DiscountKind } from './discounts';
import { FormattedAmountInput } from './FormattedAmountInput';

type DiscountField = keyof Discount;

interface DiscountFieldsProps extends Discount {
  /** The form holds both: typing doesn't change the kind. `discountKindOf` gives the first one. */
  kind: DiscountKind;
  /** The form then empties what the new kind does not use. */
  onSelectKind: (kind: DiscountKind) => void;
  onChangeText: (text: string, field: DiscountField) => void;
  errors?: Partial<Record<DiscountField, boolean>>;
  /** Already translated. Errors without a text here get that of their field. */
  errorTexts?: Partial<Record<DiscountField, string>>;
  /** What the percentage is taken of, already translated. */
  percentHint?: string;
  /** Name the fields where "discount" alone doesn't say enough; already translated. */
  flatTitle?: string;
  percentTitle?: string;
}

/** A discount as an amount or as a percentage, or none. */
export function DiscountFields({
  kind,
  onSelectKind,
  onChangeText,
  discountFlat,
  discountRate,
  errors,
  errorTexts,
  percentHint,
  flatTitle,
  percentTitle,
}: DiscountFieldsProps) {
  const { t } = useTranslation();
  const fieldOf = (field: DiscountField) => ({
    hasError: errors?.[field],
    errorText: errorTexts?.[field],
    onChangeText: (text: string) => onChangeText(text, field),
  });
  return (
    <>
      <SelectField
        selectorTitle={t('DISCOUNT')}
        items={discountKinds}
        defaultValueByIndex={discountKinds.indexOf(kind)}
        handleSelect={(_, index) => onSelectKind(discountKinds[index])}
      />
      {kind === 'flat' ? (
        <FormattedAmountInput
          {...fieldOf('discountFlat')}
          placeholder={flatTitle ?? t('discountAmount')}
          value={discountFlat}
        />
      ) : null}
      {kind === 'percent' ? (
        <>
          {percentHint ? <AppText style={{ marginTop: 16, fontSize: 12 }}>{percentHint}</AppText> : null}
          <FloatingLabelInput
            {...fieldOf('discountRate')}
            errorText={errorTexts?.discountRate ?? t('largeNumberError')}
            placeholder={percentTitle ?? t('discountPercent')}
            keyboardType="decimal-pad"
            unit="%"
            value={discountRate}
          />
        </>
      ) : null}
    </>
  );
}
