import type { BusinessSettings } from '@/core/stores/types';
import { escapeHtml } from '@/local-backend/server/pages';
import { cutDecimals } from '@/ui/amounts/cutDecimals';

type Look = Partial<Pick<BusinessSettings, 'currencyDecimalPlaces' | 'currencyformat'>>;

/** Writes figures with the business's separators. Persian digits have separators of their own. */
function writerOf({ currencyformat }: Look, language: string) {
  const [group, decimal] = currencyformat || ',.';
  const own: Partial<Record<string, string>> = language === 'en' ? { group, decimal } : {};
  return (figure: number, digits: Intl.NumberFormatOptions) => {
    const parts = new Intl.NumberFormat(language, digits).formatToParts(figure);
    return escapeHtml(parts.map(({ type, value }) => own[type] ?? value).join(''));
  };
}

/** Cuts decimals and separates as the app does, so that both show the same figure. */
export function moneyOf(look: Look = {}, language: string) {
  const places = Math.min(Number(look.currencyDecimalPlaces) || 0, 6);
  const write = writerOf(look, language);
  return (amount: number) => {
    const cut = cutDecimals(amount, places);
    const minimumFractionDigits = Number.isInteger(cut) ? 0 : places;
    return `<span class="number">${write(cut, { maximumFractionDigits: places, minimumFractionDigits })}</span>`;
  };
}

/** The currency's sign, or its code where the sign is in letters that the paper's language doesn't have. */
export const currencyIn = ({ currencySymbol, currencyCode }: BusinessSettings, language: string) =>
  escapeHtml(language !== 'fa' && /\p{Script=Arabic}/u.test(currencySymbol) ? currencyCode : currencySymbol);

/** Quantities and percentages, with all their decimals. */
export function figureOf(look: Look = {}, language: string) {
  const write = writerOf(look, language);
  return (figure: number) => write(figure, { maximumFractionDigits: 6 });
}
