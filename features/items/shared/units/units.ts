import type { getItemUnits, MeasurementUnit } from '@/api/items';
import { appQueryClient } from '@/core/queryClient';
import { builtInUnits, unitCategories } from './builtInUnits';

/** The list of units as the server sends it. */
export type ItemUnitsResponse = NonNullable<Awaited<ReturnType<typeof getItemUnits>>> & { items: MeasurementUnit[] };

/** Stands in a form for a unit that the user types; saved items hold the typed text. */
export const CUSTOM_UNIT = 'CUSTOM';

export const FALLBACK_UNITS_RESPONSE: ItemUnitsResponse = {
  success: true,
  message: 'SUCCESSFUL',
  items: builtInUnits,
  categories: unitCategories,
};

export const itemUnitsQueryKey = ['items', 'units'] as const;

export function itemUnitNameKeyForLang(lang?: string | null): 'name_en' | 'name_fa' | 'name_nl' {
  const language = lang?.toLowerCase();
  return language === 'fa' || language === 'nl' ? `name_${language}` : 'name_en';
}

type Units = readonly MeasurementUnit[] | null | undefined;

const unitOfCode = (text: string, units: Units) => units?.find(({ code }) => code.toLowerCase() === text.toLowerCase());
const unitOfName = (text: string, units: Units) =>
  units?.find(({ name_en }) => name_en?.trim() === text) ?? units?.find(({ name_fa }) => name_fa?.trim() === text);

/** What an item's unit is called in a language. What is no code of the list is the user's own text. */
export function resolveItemUnitForDisplay(unit: string | null | undefined, units: Units, lang?: string | null): string {
  const text = (unit ?? '').trim();
  const known = text && unitOfCode(text, units);
  if (!known) return text;
  const name = itemUnitNameKeyForLang((lang ?? 'en').split(/[-_]/)[0]);
  return known[name] ?? known.name_en ?? known.name_fa ?? text;
}

/** The code of a unit that was stored as a code or by its English or Persian name. Any other text stays as it is. */
export function resolveUnitToCode(unit: string | null | undefined, units: Units): string {
  const text = (unit ?? '').trim();
  if (!text || text === CUSTOM_UNIT) return text;
  return (unitOfCode(text, units) ?? unitOfName(text, units))?.code ?? text;
}

/** Whether a text names a unit of the list, or stands for one that the user types. */
export function isPresetMeasurementUnit(
  unit: string | null | undefined,
  { items }: { items?: Units } = FALLBACK_UNITS_RESPONSE,
): boolean {
  const text = (unit ?? '').trim();
  if (!text) return false;
  return text === CUSTOM_UNIT || Boolean(unitOfCode(text, items) ?? unitOfName(text, items));
}

/** Where the list of units is held. */
export const unitsCache = { client: appQueryClient };

/** The units for what is written outside of any screen, such as a document on paper. */
export function getItemUnitsCatalogForDisplay(): MeasurementUnit[] {
  const items = unitsCache.client.getQueryData<ItemUnitsResponse>(itemUnitsQueryKey)?.items;
  return items?.length ? items : builtInUnits;
}
