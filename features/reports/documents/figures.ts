import type { BusinessSettings } from '@/core/stores/types';
import { formatDate, type DateValue } from '@/ui/dates/dates';
import { cutDecimals } from '@/ui/amounts/cutDecimals';
import { formatNumber } from '@/ui/amounts/formatNumber';

export type NumberLook = Pick<BusinessSettings, 'currencyDecimalPlaces' | 'currencyformat'>;

/** The language of a document and the direction in which it is read. */
export interface DocumentLanguage {
  lang: string;
  dir: string;
}

export const figure = (amount: number | null | undefined, look: NumberLook): string =>
  String(formatNumber(amount ?? 0, look.currencyDecimalPlaces, look.currencyformat));

/** An amount as accountants write it: one below 0 in parentheses. */
export function getStyledAmount(amount: number | null | undefined, look: NumberLook): string {
  const text = figure(Math.abs(amount ?? 0), look);
  return cutDecimals(amount ?? 0, Number(look.currencyDecimalPlaces) || 0) < 0 ? `(${text})` : text;
}

/** A date as documents have it: by the calendar of their language. */
export const handleDate = (date: DateValue, { lang }: Pick<DocumentLanguage, 'lang'>): string =>
  formatDate(date, lang === 'fa' ? 'DD MMM YYYY' : 'MMM DD YYYY', { language: lang });
