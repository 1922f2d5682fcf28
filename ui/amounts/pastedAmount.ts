import { businessStore } from '@/core/stores/business';

/**
 * An amount with a comma before its decimals, whatever stands around it: "1.234,50 EUR". Three digits after the only comma
 * are thousands, as in the bank's "900,000".
 */
const COMMA_DECIMALS = /^[^\d-]*(-?)(\d{1,3}(?:[.\s]\d{3})+|\d+(?=,\d{1,2}\D*$))(?:,(\d+))?\D*$/;

/** How many signs came into a text at once. */
function countNew(text: string, before: string): number {
  let [start, end] = [0, 0];
  while (start < before.length && text[start] === before[start]) start += 1;
  while (end < before.length - start && text.at(-1 - end) === before.at(-1 - end)) end += 1;
  return text.length - start - end;
}

/**
 * What a field for amounts makes of its text. In a business that writes "1.234,50", such an amount is copied from a screen
 * or a bill and pasted: it would lose its comma, and be a thousandth or a hundredfold. What is typed stays as it is.
 */
export function readPastedAmount(text: string, before: string): string {
  const point = businessStore.selectedBusinessSettings.currencyformat?.[1];
  const written = point === ',' && countNew(text, before) > 1 && COMMA_DECIMALS.exec(text);
  if (!written) return text;
  const [, sign, whole, decimals] = written;
  return sign + whole.replaceAll(/\D/g, '') + (decimals ? `.${decimals}` : '');
}
