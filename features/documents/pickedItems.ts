import type { Item, ItemVariant } from '@/api/items';
import type { VatAccount } from '@/api/registers';
import { createSimplifiedItem, withVatAccount, type DocumentLine } from '@/features/figures/documentLines';
import { getOptionsString } from '@/features/items/shared/itemLabels';

/** What a variant costs, and the item where the variant says nothing of its own. */
function variantFigures(variant: ItemVariant & Pick<Item, 'purchaseDiscountFlat' | 'purchaseDiscountRate'>) {
  const { unitPrice, discountRate, discountFlat, purchaseUnitPrice, inventoryCount } = variant;
  const { purchaseDiscountRate, purchaseDiscountFlat } = variant;
  return {
    unitPrice,
    purchaseUnitPrice: purchaseUnitPrice || unitPrice,
    ...(discountRate && { discountRate }),
    ...(discountFlat && { discountFlat }),
    ...(purchaseDiscountRate && { purchaseDiscountRate }),
    ...(purchaseDiscountFlat && { purchaseDiscountFlat }),
    ...(inventoryCount && { inventoryCount }),
  };
}

/** An appointment has no price but those of its times. Where these differ, the user names the one that was booked. */
function appointmentPrice({ appointmentPlans = [] }: Item) {
  const prices = new Set(appointmentPlans.map(({ price }) => price));
  return prices.size === 1 ? [...prices][0] : undefined;
}

/** An item, or one of its variants, as a document's line. */
export function toDocumentLine(
  item: Item,
  variant: ItemVariant | undefined,
  vatList: readonly VatAccount[],
  isPurchase: boolean,
): DocumentLine {
  const entry = {
    ...item,
    unitPrice: item.unitPrice || appointmentPrice(item),
    ...(variant && {
      variantId: variant.id,
      comment: getOptionsString(variant.variantInfo, false),
      ...variantFigures(variant),
    }),
  };
  return createSimplifiedItem(withVatAccount(entry, vatList, isPurchase))!;
}
