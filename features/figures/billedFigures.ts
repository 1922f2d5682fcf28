import {
  coerceInvoiceItem,
  documentFigures,
  numberOf,
  round,
  sumOf,
  type DocumentFigures,
  type DocumentTax,
  type ReckonedDocument,
  type ReckonedLine,
} from './documentFigures';
import { billInWholeRials, partsInWholeRials, wholeRials } from './wholeRials';

interface BilledLine extends ReckonedLine {
  _id?: string;
  variantId?: string | null;
  type?: string | null;
}

interface BilledDocument extends ReckonedDocument {
  items?: readonly BilledLine[];
}

/** What a business says of how its documents are billed. */
interface Billing extends DocumentTax {
  currencyCode?: string;
}

/**
 * What a document comes to, as it stands below its lines. In rials these are whole figures that add up to the total, and
 * the same that its voucher has: goods at their full price, what was taken off them, VAT by its rate, and shipping. A
 * purchase enters goods at what they have cost.
 */
export function billedFigures(document: BilledDocument, billing: Billing, isPurchase = false): DocumentFigures {
  const figures = documentFigures(document, billing);
  if (billing.currencyCode !== 'IRR') return figures;

  const accounts = new Map<string, number>();
  const add = (account: string, amount: number) => accounts.set(account, round((accounts.get(account) ?? 0) + amount));
  for (const [index, line] of (document.items ?? []).entries()) {
    const { quantity, unitPrice } = coerceInvoiceItem(line);
    const { adjustedNet } = figures.adjustedLines[index];
    const price = isPurchase ? adjustedNet : round(quantity * unitPrice);
    add(`${line._id} ${line.variantId ?? ''}`, price);
    add(line.type === 'PRODUCT' ? 'off products' : 'off services', adjustedNet - price);
  }
  const { vatByRate } = figures;
  const {
    nets: [shipping],
    vats,
  } = billInWholeRials(
    [figures.shipping, ...accounts.values()],
    vatByRate.map(([, amount]) => amount),
    figures.total,
  );

  const total = wholeRials(figures.total);
  const exclTax = total - sumOf(vats);
  const goods = exclTax - shipping;
  // Keeps 0, and a whole amount that the user has typed.
  const isTyped = numberOf(document.discountFlat) > 0 && Number.isInteger(figures.discount);
  const discount = !figures.discount || isTyped ? figures.discount : wholeRials(figures.netSum) - goods;
  const netSum = goods + discount;
  const vat = sumOf(vats);
  const [itemsVat, shippingVat, billVat] = partsInWholeRials(
    [figures.itemsVat, figures.shippingVat, figures.billVat],
    vat,
  );

  // Cut to whole rials too, as documents list these amounts above their sums.
  const { adjustedLines } = figures;
  const adjustedNets = partsInWholeRials(
    adjustedLines.map((line) => line.adjustedNet),
    goods,
  );
  const adjustedVats = partsInWholeRials(
    adjustedLines.map((line) => line.adjustedVat),
    itemsVat,
  );
  return {
    ...figures,
    nets: partsInWholeRials(figures.nets, netSum),
    netSum,
    discount,
    adjustedLines: adjustedLines.map(({ vatRate }, index) => ({
      vatRate,
      adjustedNet: adjustedNets[index],
      adjustedVat: adjustedVats[index],
      adjustedTotal: adjustedNets[index] + adjustedVats[index],
    })),
    shipping,
    shippingVat,
    billVat,
    exclTax,
    itemsVat,
    vat,
    vatByRate: vatByRate.map(([rate], index) => [rate, vats[index]]),
    total,
  };
}
