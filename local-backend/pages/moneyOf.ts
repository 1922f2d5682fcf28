import type { BusinessSettings } from '@/core/stores/types';
import { escapeHtml } from '@/local-backend/server/pages';
import { cutDecimals } from '@/ui/amounts/cutDecimals';

type Look = Partial<Pick<BusinessSettings, 'currencyDecimalPlaces' | 'currencyformat'>>;

/** Cuts decimals and separates as the app does, so that both show the same figure. Persian digits have separators of their own. */
export function moneyOf({ currencyDecimalPlaces, currencyformat }: Look = {}, language: string) {
  const places = Math.min(Number(currencyDecimalPlaces) || 0, 6);
  const [group, decimal] = currencyformat || ',.';
  const own: Partial<Record<string, string>> = language === 'en' ? { group, decimal } : {};
  return (amount: number) => {
    const cut = cutDecimals(amount, places);
    const digits = { maximumFractionDigits: places, minimumFractionDigits: Number.isInteger(cut) ? 0 : places };
    const parts = new Intl.NumberFormat(language, digits).formatToParts(cut);
    return `<span class="number">${escapeHtml(parts.map(({ type, value }) => own[type] ?? value).join(''))}</span>`;
  };
}
