import {
  documentFigures,
  numberOf,
  round,
  spread,
  sumOf,
  type DocumentTax,
  type Figure,
  type ReckonedDocument,
  type ReckonedLine,
} from './documentFigures';
import { wholeRials } from './wholeRials';

/*
 * The value of returned goods: what was billed for them, with their shares of the invoice's discount and of the VAT on
 * the whole bill. Shipping isn't given back. The quantity step, the voucher and the local backend all use this.
 */

interface Goods {
  _id?: string;
  variantId?: string | null;
}

export interface ReturnedGoods extends Goods {
  /** The place of the invoice's line. Without it, the first line that sells the same and has some left. */
  indexId?: number;
  returnedQuantity?: Figure;
}

type SoldLine = ReckonedLine & Goods;

export interface BilledDocument<Line extends SoldLine = SoldLine> extends ReckonedDocument {
  items?: readonly Line[];
}

const isSame = (one: Goods, other: Goods) => one._id === other._id && (one.variantId ?? '') === (other.variantId ?? '');

/** How much of each line came back. */
function quantitiesByLine(lines: readonly SoldLine[], returned: readonly ReturnedGoods[]): number[] {
  const quantities = lines.map(() => 0);
  for (const goods of returned) {
    let left = numberOf(goods.returnedQuantity);
    const places = lines.map((_, index) => index).filter((index) => isSame(lines[index], goods));
    const { indexId = -1 } = goods;
    for (const index of places.includes(indexId) ? [indexId, ...places.filter((one) => one !== indexId)] : places) {
      const taken = Math.min(left, numberOf(lines[index].quantity) - quantities[index]);
      quantities[index] += taken;
      left -= taken;
    }
  }
  return quantities;
}

/** Each line's share of the VAT on the whole bill; that of the shipping stays out. */
const billVatShares = ({ adjustedLines, shipping, billVat }: ReturnType<typeof documentFigures>): number[] => {
  const nets = [...adjustedLines.map(({ adjustedNet }) => adjustedNet), shipping];
  return spread(billVat, nets, sumOf(nets)).slice(0, -1);
};

interface Returns {
  /** What came back at earlier times. */
  earlier: readonly ReturnedGoods[];
  returned: readonly ReturnedGoods[];
  /** Whether the business counts in rials. */
  isInRials: boolean;
}

/**
 * The value of one return is that of all returns so far, less that of the ones before. So rounding errors don't add up,
 * and all returns together are worth what was billed.
 */
export function returnWorth<Line extends SoldLine>(
  document: BilledDocument<Line>,
  { earlier, returned, isInRials }: Returns,
  business?: DocumentTax,
) {
  const { items = [] } = document;
  const figures = documentFigures(document, business);
  const billVats = billVatShares(figures);
  const worthOf = (goods: readonly ReturnedGoods[]) => {
    const lines = quantitiesByLine(items, goods).map((quantity, index) => {
      const share = quantity ? quantity / numberOf(items[index].quantity) : 0;
      const { adjustedNet, adjustedVat } = figures.adjustedLines[index];
      return {
        quantity,
        net: round(adjustedNet * share),
        vat: round(adjustedVat * share),
        billVat: round(billVats[index] * share),
      };
    });
    const total = round(sumOf(lines.flatMap(({ net, vat, billVat }) => [net, vat, billVat])));
    return { lines, total: isInRials ? wholeRials(total) : total };
  };
  const before = worthOf(earlier);
  const after = worthOf([...earlier, ...returned]);
  const now = after.lines.map(({ quantity, net, vat, billVat }, index) => ({
    line: items[index],
    quantity: quantity - before.lines[index].quantity,
    net: round(net - before.lines[index].net),
    vat: round(vat - before.lines[index].vat),
    billVat: billVat - before.lines[index].billVat,
  }));
  return {
    total: round(after.total - before.total),
    /** The document's lines of which something comes back now. */
    lines: now.filter(({ quantity }) => quantity > 0),
    /** Of the VAT on the whole bill, and its rate. */
    billVat: round(sumOf(now.map(({ billVat }) => billVat))),
    billRate: figures.billRate,
  };
}

export type ReturnWorth<Line extends SoldLine> = ReturnType<typeof returnWorth<Line>>;
