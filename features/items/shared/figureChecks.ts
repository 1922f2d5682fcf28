import { t } from '@/core/translations/LanguageProvider';
import { checkErrors } from '@/ui/amounts/checks';
import type { DiscountKind } from '@/ui/amounts/discounts';
import { priceError } from '@/ui/amounts/moneyError';
import type { VariantFigure } from './itemForm';

export type FigureErrors = Partial<Record<VariantFigure, boolean>>;

interface Price {
  unitPrice: string;
  discountFlat: string;
  discountRate: string;
}

/** A variant may be given away for free, an item may not. */
const isRateRefused = (rate: string, canBeFree: boolean) =>
  Number(rate) < 0 || (canBeFree ? Number(rate) > 100 : Number(rate) >= 100);

const isUnreadable = (field: VariantFigure, text: string) =>
  field === 'inventoryCount' || field === 'discountRate' ? checkErrors(text) : priceError(text) !== undefined;

/** Which figures can't be taken as they are, once `text` has been typed into one of them. */
export function checkFigure(
  { unitPrice, discountFlat }: Price,
  errors: FigureErrors,
  field: VariantFigure,
  text: string,
  canBeFree = false,
): FigureErrors {
  const isRefused =
    (field === 'discountRate' && isRateRefused(text, canBeFree)) ||
    (field === 'discountFlat' && (Number(text) < 0 || Number(text) >= Number(unitPrice)));
  const checked = { ...errors, [field]: isUnreadable(field, text) || (text !== '' && isRefused) };
  if (field !== 'unitPrice' || priceError(discountFlat)) return checked;
  const isTooMuch = Number(discountFlat) >= Number(text);
  // A discount of 0 on a price of 0 is fine, unless it was refused before.
  return { ...checked, discountFlat: isTooMuch && (Number(discountFlat) > 0 || errors.discountFlat) };
}

/** What changes with the kind of discount: fields that it doesn't use are empty, and nothing in them is wrong. */
export function changeDiscountKind(errors: FigureErrors, kind: DiscountKind) {
  const figures = { ...(kind !== 'flat' && { discountFlat: '' }), ...(kind !== 'percent' && { discountRate: '' }) };
  const isFine = Object.fromEntries(Object.keys(figures).map((field) => [field, false]));
  return { figures, errors: { ...errors, ...isFine } };
}

/** What `DiscountFields` says of a refused discount, where it is more than no valid number. */
export const discountErrorTexts = ({ unitPrice, discountFlat, discountRate }: Price, canBeFree = false) => ({
  ...(discountFlat !== '' &&
    Number(discountFlat) >= Number(unitPrice) && {
      discountFlat: t(canBeFree ? 'DISCOUNT_FLAT_EXCEED_UNIT_PRICE' : 'DISCOUNT_MUST_BE_LESS_THAN_PRICE'),
    }),
  ...(canBeFree && Number(discountRate) > 100 && { discountRate: t('DISCOUNT_RATE_EXCEED_100') }),
  ...(!canBeFree && isRateRefused(discountRate, false) && { discountRate: t('DISCOUNT_PERCENT_INVALID') }),
});
