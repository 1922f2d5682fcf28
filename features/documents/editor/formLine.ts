import type { InvoiceItem } from '@/api/invoices';
import { mapPurchaseItemToCore, numberOf, type Figure } from '@/features/figures/documentFigures';
import { lineTotals, type DocumentLine } from '@/features/figures/documentLines';
import { itemTotalPrice } from '@/features/figures/linePrices';
import { checkErrors } from '@/ui/amounts/checks';
import type { Discount } from '@/ui/amounts/discounts';
import { priceError } from '@/ui/amounts/moneyError';

const typedFigures = ['quantity', 'unitPrice', 'discountRate', 'discountFlat', 'taxable'] as const;
const lineFigures = [...typedFigures, 'totalPrice'] as const;

/** The amounts of a line, held as they are typed. A purchase has them under the same names while it is edited. */
type LineFigure = (typeof lineFigures)[number];

type Figures = Record<LineFigure, string>;

export interface FormLine extends Omit<InvoiceItem, LineFigure>, Figures {
  /** Identifies a line in the form, as two lines may sell the same item. */
  lineId: string;
  /** Which of the amounts can't be taken as they are. */
  errors: Record<LineFigure, boolean>;
  /** What the line came with: left as it is, it is no error. */
  before?: Before;
}

interface Before {
  /** Prices of earlier days, which may have decimals that nobody would type now. */
  unitPrice?: Figure;
  discountFlat?: Figure;
  /** The item's own rate, by which a line without a VAT account is billed. Missing if it came with one. */
  taxable?: string;
}

const isWrong = (...price: Parameters<typeof priceError>) => priceError(...price) !== undefined;

/** The errors of a line's or a document's two discounts. Worked out each time, as a stored flag could be out of date. */
export function checkDiscounts(
  { discountFlat, discountRate }: Discount,
  most: number,
  total: number,
  before: Before = {},
) {
  const [flat, rate] = [numberOf(discountFlat), numberOf(discountRate)];
  return {
    discountFlat: isWrong(discountFlat, before.discountFlat) || (most > 0 && flat > most) || (total < 0 && flat > 0),
    // A negative percentage would show as an extra charge, though the server gets 0.
    discountRate: checkErrors(discountRate) || rate < 0 || rate > 100 || (total < 0 && rate > 0),
  };
}

const checkLine = (line: Figures & Pick<FormLine, 'before'>): Record<LineFigure, boolean> => ({
  quantity: checkErrors(line.quantity) || numberOf(line.quantity) < 0,
  unitPrice: isWrong(line.unitPrice, line.before?.unitPrice),
  taxable: checkErrors(line.taxable),
  totalPrice: checkErrors(line.totalPrice),
  ...checkDiscounts(line, numberOf(line.unitPrice), itemTotalPrice(line), line.before),
});

let lineCount = 0;
/** Includes the time, as drafts hold lines from earlier runs of the app. */
const newLineId = () => `${Date.now()} ${(lineCount += 1)}`;

/** A line as the form holds it, made of a stored one or of an item that was just picked. */
export function toFormLine(line: Omit<InvoiceItem, LineFigure> & { [Name in LineFigure]?: Figure }): FormLine {
  const figures = Object.fromEntries(lineFigures.map((figure) => [figure, String(line[figure] ?? '')])) as Figures;
  const { unitPrice, discountFlat, taxable } = figures;
  const before = { unitPrice, discountFlat, ...(!line.vatId && { taxable }) };
  return { ...line, ...figures, before, lineId: newLineId(), errors: checkLine({ ...figures, before }) };
}

/** The line for a picked item. Purchases take its purchase prices. */
export const toPickedLine = (line: DocumentLine, isPurchase: boolean): FormLine =>
  toFormLine({
    ...(line as Omit<typeof line, 'type'> & { _id: string }),
    ...(isPurchase && { ...mapPurchaseItemToCore(line), totalPrice: line.purchaseTotalPrice }),
  });

/** The line with new figures, its total and what is wrong with them. */
export function changeLine(line: FormLine, patch: Partial<FormLine>): FormLine {
  const changed = { ...line, ...patch };
  const isReadable = typedFigures.every((figure) => !checkErrors(changed[figure]));
  const totalPrice = isReadable ? lineTotals(changed).total : '';
  return { ...changed, totalPrice, errors: checkLine({ ...changed, totalPrice }) };
}
