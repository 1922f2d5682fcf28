/** No discount, an amount or a percentage: the names are also the keys of their texts. */
export const discountKinds = ['NONE', 'flat', 'percent'] as const;
export type DiscountKind = (typeof discountKinds)[number];

export interface Discount {
  discountFlat?: string | number | null;
  discountRate?: string | number | null;
}

/** The kind of discount that a record carries. */
export function discountKindOf({ discountFlat, discountRate }: Discount): DiscountKind {
  if (Number(discountRate) > 0) return 'percent';
  return Number(discountFlat) > 0 ? 'flat' : 'NONE';
}
