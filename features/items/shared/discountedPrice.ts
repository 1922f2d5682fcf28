type Figure = number | string | null | undefined;

interface Priced {
  unitPrice?: Figure;
  discountFlat?: Figure;
  discountRate?: Figure;
  purchaseUnitPrice?: Figure;
  purchaseDiscountFlat?: Figure;
  purchaseDiscountRate?: Figure;
}

/**
 * The price of an item or a variant after its discount; empty without a price. A percentage is taken of the full price:
 * it replaces an amount and doesn't add to it. Nothing is rounded.
 */
export function getItemPriceAfterDiscount(record: Priced, isPurchase = false): number | '' {
  const [unitPrice, flat, rate] = isPurchase
    ? [record.purchaseUnitPrice, record.purchaseDiscountFlat, record.purchaseDiscountRate]
    : [record.unitPrice, record.discountFlat, record.discountRate];
  const price = Number(unitPrice);
  if (!price) return '';
  if (Number(rate) > 0) return price * (1 - Number(rate) / 100);
  return Number(flat) > 0 ? price - Number(flat) : price;
}

/** Whether lists show a price after discount beside the full one. Not for items that a discount makes free. */
export function isDiscounted(record: Priced): boolean {
  const price = getItemPriceAfterDiscount(record);
  return Boolean(price) && price !== Number(record.unitPrice);
}
