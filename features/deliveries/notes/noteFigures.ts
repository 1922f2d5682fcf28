import type { DeliveryNote } from '@/api/deliveryNotes';
import { exactQuantity, round, sumOf } from '@/features/invoices/shared/figures/documentFigures';

type SentLine = Partial<DeliveryNote['submittedItems'][number]>;

/** What a delivery's card says. A sum is 0 when something of a line isn't known. */
export function noteFigures(lines: readonly SentLine[] = []) {
  const total = (figure: (line: SentLine) => number) => sumOf(lines.map(figure));
  return {
    delivered: exactQuantity(total(({ submittedQuantity }) => Number(submittedQuantity))),
    ordered: exactQuantity(total(({ quantity }) => Number(quantity))),
    /** Each line's share of its total. */
    packagePrice: round(
      total(({ submittedQuantity, quantity, totalPrice }) =>
        Number(quantity) > 0 ? (Number(submittedQuantity) / Number(quantity)) * Number(totalPrice) : NaN,
      ),
    ),
  };
}
