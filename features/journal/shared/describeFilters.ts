import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { displayDate } from '@/ui/dates/dates';
import { createArrFromObjDiff } from '@/ui/lists/filters';

/** Fields whose title isn't the text of their name. */
const titles: Record<string, string> = {
  order: 'SORT_ORDER',
  numberFrom: 'VOUCHER_NUMBER_FROM',
  numberTo: 'VOUCHER_NUMBER_TO',
  voucherNumberFrom: 'VOUCHER_NUMBER_FROM',
  voucherNumberTo: 'VOUCHER_NUMBER_TO',
};
const valueTexts: Record<string, string> = { true: 'YES', false: 'NO', number: 'VOUCHER_NUMBER' };

/**
 * What each filter in force of a list of the books asks for. What was typed into the fields `asTyped` is no text key.
 * `ownTitles` are for fields that are called something else in this list.
 */
export const describeFilters = <Filters extends object>(
  filters: Filters,
  defaults: object,
  asTyped: readonly (keyof Filters)[],
  ownTitles: Partial<Record<keyof Filters, string>> = {},
): string[] =>
  createArrFromObjDiff(filters, defaults).map(({ label, value }) => {
    const text = String(value);
    let shown = t(valueTexts[text] ?? text);
    if (asTyped.includes(label)) shown = text;
    else if (typeof value === 'number') shown = displayDate(value, userAccountStore.language);
    return `${t(ownTitles[label] ?? titles[label] ?? label)}: ${shown}`;
  });
