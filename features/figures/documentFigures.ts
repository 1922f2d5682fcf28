import { fixRounding } from '@/ui/amounts/fixRounding';
import { vatOn } from './vat';

/*
 * The money of a document, in one pass. The app and the local backend reckon with it, so it reads no store: screens take
 * `documentArithmetic`, which knows the business's tax settings. Amounts are rounded to 2 places in every currency.
 */

/** Editors hold amounts as texts. What is no number counts as 0. */
export type Figure = number | string | null | undefined;

export interface ReckonedLine {
  quantity?: Figure;
  unitPrice?: Figure;
  /** Percent off the unit price. */
  discountRate?: Figure;
  /** Off each unit. Above 0 it counts instead of the percentage. */
  discountFlat?: Figure;
  /** Percent of VAT. */
  taxable?: Figure;
}

/** The business's settings, for documents without their own. */
export interface DocumentTax {
  /** "PER_ITEM", or "OVERALL_BILL" for VAT on the whole bill besides that of the lines. */
  taxType?: string | null;
  taxOverallBillPercent?: Figure;
}

export interface ReckonedDocument extends DocumentTax {
  items?: readonly ReckonedLine[];
  discountRate?: Figure;
  /** Above 0 it counts instead of the percentage. */
  discountFlat?: Figure;
  shippingAmount?: Figure;
  shippingVatRate?: Figure;
}

export const round = (amount: number) => fixRounding(amount, 2);

/** A quantity without the noise of its sum. Goods are sold by the gram too, so hundredths would be too coarse. */
export const exactQuantity = (quantity: number) => fixRounding(quantity, 6);

export const numberOf = (value: Figure): number => {
  const number = Number(value ?? 0);
  return Number.isFinite(number) ? number : 0;
};

export const sumOf = (amounts: readonly number[]) => amounts.reduce((sum, amount) => sum + amount, 0);

const percentOf = (amount: number, rate: number) => round((amount * rate) / 100);

export const coerceInvoiceItem = (line: ReckonedLine) => ({
  quantity: numberOf(line.quantity),
  unitPrice: numberOf(line.unitPrice),
  discountRate: numberOf(line.discountRate),
  discountFlat: numberOf(line.discountFlat),
  taxable: numberOf(line.taxable),
});

type PlainLine = ReturnType<typeof coerceInvoiceItem>;

const discountPerUnit = ({ unitPrice, discountRate, discountFlat }: PlainLine) =>
  discountFlat > 0 ? discountFlat : percentOf(unitPrice, discountRate);

const netOf = (line: PlainLine) => round(line.quantity * (line.unitPrice - discountPerUnit(line)));

const withVat = (vatRate: number, adjustedNet: number) => {
  const adjustedVat = vatOn(adjustedNet, vatRate);
  return { vatRate, adjustedNet, adjustedVat, adjustedTotal: round(adjustedNet + adjustedVat) };
};

/** Each line's share of the document's discount, by its net. What rounding leaves over goes to the largest line. */
export function spread(discount: number, nets: number[], netSum: number): number[] {
  if (discount <= 0 || netSum <= 0) return nets.map(() => 0);
  const shares = nets.map((net) => round((discount * net) / netSum));
  const left = round(discount - round(sumOf(shares)));
  const largest = nets.indexOf(Math.max(...nets));
  shares[largest] = round(shares[largest] + left);
  return shares;
}

/** VAT by its rate, the lowest first. */
function vatByRate(parts: readonly [rate: number, amount: number][]): [rate: number, amount: number][] {
  const totals = new Map<number, number>();
  for (const [rate, amount] of parts) {
    if (rate > 0 && amount > 0) totals.set(rate, round((totals.get(rate) ?? 0) + amount));
  }
  return [...totals].sort(([one], [other]) => one - other);
}

export const calculateShippingVatAmount = ({ shippingAmount, shippingVatRate }: ReckonedDocument): number =>
  vatOn(Math.max(numberOf(shippingAmount), 0), Math.max(numberOf(shippingVatRate), 0));

/** Every figure of a document. The document's own tax settings come before those of its business. */
export function documentFigures(document: ReckonedDocument, business: DocumentTax = {}) {
  const lines = (document.items ?? []).map(coerceInvoiceItem);
  const nets = lines.map(netOf);
  const netSum = sumOf(nets);

  const flat = numberOf(document.discountFlat);
  const rate = Math.max(numberOf(document.discountRate), 0);
  const wanted = flat > 0 ? round(flat) : percentOf(netSum, rate);
  const discount = lines.length ? wanted : 0;
  const shares = spread(discount, nets, netSum);
  const adjustedLines = lines.map(({ taxable }, index) => withVat(taxable, round(nets[index] - shares[index])));
  const subTotal = round(sumOf(adjustedLines.map(({ adjustedTotal }) => adjustedTotal)));

  const shipping = numberOf(document.shippingAmount);
  const shippingVat = calculateShippingVatAmount(document);

  const taxType = document.taxType ?? business.taxType ?? 'PER_ITEM';
  const ownPercent = document.taxOverallBillPercent;
  const isOwn = ownPercent !== undefined && ownPercent !== null && !Number.isNaN(Number(ownPercent));
  const billRate = taxType === 'OVERALL_BILL' ? numberOf(isOwn ? ownPercent : business.taxOverallBillPercent) : 0;
  const exclTax = round(sumOf(adjustedLines.map(({ adjustedNet }) => adjustedNet)) + shipping);
  const billVat = lines.length && billRate > 0 ? vatOn(exclTax, billRate) : 0;

  const lineVats = adjustedLines.map(({ adjustedVat }) => adjustedVat);
  return {
    nets,
    /** The lines' nets before the document's discount. */
    netSum: round(netSum),
    discount,
    shares,
    adjustedLines,
    /** The lines with their VAT, after the document's discount. */
    subTotal,
    shipping,
    shippingVat,
    /** Of VAT on the whole bill; 0 without it. */
    billRate,
    billVat,
    total: round(subTotal + shipping + shippingVat + billVat),
    exclTax,
    itemsVat: round(sumOf(lineVats)),
    vat: round(sumOf(lineVats) + shippingVat + billVat),
    vatByRate: vatByRate([
      ...adjustedLines.map(({ vatRate, adjustedVat }): [number, number] => [vatRate, adjustedVat]),
      [numberOf(document.shippingVatRate), shippingVat],
      [billRate, billVat],
    ]),
  };
}

export type DocumentFigures = ReturnType<typeof documentFigures>;

/** The lines' totals with VAT, before the document's discount. */
export const invoiceItemsPrice = (items: readonly ReckonedLine[]): number => documentFigures({ items }).subTotal;

/** How one unit of a line comes to its price, once the line's share of the document's discount is off. */
export function getLineUnitBreakdown(item: ReckonedLine, invoiceDiscountShare?: Figure) {
  const line = coerceInvoiceItem(item);
  const share = numberOf(invoiceDiscountShare);
  const { adjustedVat, adjustedTotal } = withVat(line.taxable, Math.max(round(netOf(line) - share), 0));
  const perUnit = (amount: number) => (line.quantity > 0 ? round(amount / line.quantity) : 0);
  return {
    quantity: line.quantity,
    originalUnitPrice: line.unitPrice,
    discountPerUnit: discountPerUnit(line),
    invoiceDiscountSharePerUnit: perUnit(share),
    vatPerUnit: perUnit(adjustedVat),
    vatRate: line.taxable,
    calculatedUnitPrice: perUnit(adjustedTotal),
    lineTotal: adjustedTotal,
  };
}

export type LineUnitBreakdown = ReturnType<typeof getLineUnitBreakdown>;

export const lineTotalAfterInvoiceShare = (line: ReckonedLine, share?: Figure): number =>
  getLineUnitBreakdown(line, share).lineTotal;

/** A line of a purchase as it is stored: it has the figures of a sale under names of its own. */
export interface PurchaseLine {
  purchaseQuantity?: Figure;
  purchaseUnitPrice?: Figure;
  purchaseDiscountRate?: Figure;
  purchaseDiscountFlat?: Figure;
  purchaseTaxable?: Figure;
}

export const mapPurchaseItemToCore = (line: PurchaseLine): ReckonedLine => ({
  quantity: line.purchaseQuantity,
  unitPrice: line.purchaseUnitPrice,
  discountRate: line.purchaseDiscountRate,
  discountFlat: line.purchaseDiscountFlat,
  taxable: line.purchaseTaxable,
});
