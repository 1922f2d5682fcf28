import { emptyVariant, type VariantForm } from '@/features/items/shared/itemForm';

/** The one property in which the variants of an item differ. */
export interface VariationOption {
  /** One of the known kinds, or the user's own word, which may be empty. */
  name: string;
  values: string[];
}

/** One variant for each value. Those that are added to others begin with the figures of the first. */
export function generateVariants(
  { name, values }: VariationOption,
  variants: readonly VariantForm[] = [],
): VariantForm[] {
  const template = variants.find(({ variantInfo }) => variantInfo[name]);
  return values.map((value) => ({ ...(template ?? emptyVariant({})), variantInfo: { [name]: value } }));
}

/** The option from which variants were made, with the values that are left. */
export const optionOf = (variants: readonly VariantForm[]): VariationOption => ({
  name: Object.keys(variants[0]?.variantInfo ?? {})[0] ?? '',
  values: variants.flatMap(({ variantInfo }) => Object.values(variantInfo).slice(0, 1)),
});
