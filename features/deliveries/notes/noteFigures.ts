import type { DeliveryNote } from '@/api/deliveryNotes';
import { exactQuantity, sumOf } from '@/features/figures/documentFigures';
import { deliveryTotalPrice } from '@/features/figures/linePrices';

type SentLine = Partial<DeliveryNote['submittedItems'][number]>;

/** What a delivery's card says. A sum is 0 when something of a line isn't known. */
export function noteFigures(lines: readonly SentLine[] = []) {
  const total = (figure: (line: SentLine) => number) => sumOf(lines.map(figure));
  const isPriced = lines.every(({ unitPrice, submittedQuantity }) => Number(unitPrice) >= 0 && submittedQuantity);
  return {
    delivered: exactQuantity(total(({ submittedQuantity }) => Number(submittedQuantity))),
    ordered: exactQuantity(total(({ quantity }) => Number(quantity))),
    packagePrice: isPriced ? deliveryTotalPrice(lines) : 0,
  };
}
