import { emptyVariant, type VariantForm } from '@/features/items/shared/itemForm';

/** The one property in which the variants of an item differ. */
export interface VariationOption {
  /** One of the known kinds, or the user's own word, which may be empty. */
  name: string;
  values: string[];
}

/** One variant for each value. One that was removed before comes back with its price and its stock. */
export const generateVariants = ({ name, values }: VariationOption, removed: readonly VariantForm[]): VariantForm[] =>
  values.map(
    (value) => removed.find(({ variantInfo }) => variantInfo[name] === value) ?? emptyVariant({ [name]: value }),
  );

/** The option from which variants were made, with the values that are left. */
export const optionOf = (variants: readonly VariantForm[]): VariationOption => ({
  name: Object.keys(variants[0]?.variantInfo ?? {})[0] ?? '',
  values: variants.flatMap(({ variantInfo }) => Object.values(variantInfo).slice(0, 1)),
});
