import { toLatinDigits, withoutDirectionMarks } from './digits';

/** Latin digits, ordinary blanks and commas. */
export const cleanNumber = (text: string) =>
  toLatinDigits(withoutDirectionMarks(text)).replaceAll(/\s/g, ' ').replaceAll('،', ',');

/** A currency beside an amount; any other word may change what the number means ("12 million"). */
const CURRENCY = String.raw`(?:[A-Z]{3}|ریال|\p{Sc})?`;
const WRITTEN = new RegExp(String.raw`^ *${CURRENCY} *([+-]?)([\d.,٫٬/ ]*\d[.٫]?)(-?) *${CURRENCY} *$`, 'u');
/** A slash or a Persian decimal mark stands between thousands only where a second mark follows it. */
const GROUPED = /^(?!\d+[/٫]\d*$)([1-9]\d{0,2}(?:([,. /٫])\d{3})(?:\2\d{3})*)(?:(?!\2)[.,٫/](\d*))?$/;
const UNGROUPED = /^(\d*)(?:[.,٫/](\d*))?$/;

interface Signs {
  /** What the reader's business writes between thousands. */
  thousands?: string;
  /** The sign that stands before decimals also where three digits follow it. */
  point?: string;
  /** Whether "12/5" is twelve and a half, as Persian handwriting has it. */
  hasSlash?: boolean;
}

/**
 * An amount as a page, a bill or a bank writes it: Latin digits with a point before decimals. Where its signs can mean two
 * things, the format tells; three digits after the only comma are thousands, as in the bank's "900,000". What is no number
 * stays as it is.
 */
export function readWrittenAmount(text: string, { thousands = ',', point = '.', hasSlash = true }: Signs = {}): string {
  const [, sign = '', written = '', minusBehind = ''] = WRITTEN.exec(cleanNumber(text)) ?? [];
  const number = written.replaceAll('٬', ',');
  const hasPoint = thousands !== point && /^\d+$/.test(number.replace(point, '')) && number.includes(point);
  const parts = (!hasPoint && GROUPED.exec(number)) || UNGROUPED.exec(number);
  if (!written || !parts || (number.includes('/') && !hasSlash)) return text;
  const decimals = parts.at(-1);
  const digits = parts[1].replaceAll(/\D/g, '');
  return (minusBehind || sign.replace('+', '')) + digits + (decimals === undefined ? '' : `.${decimals}`);
}
