import type { ItemCategory } from '@/api/items';
import { t } from '@/core/translations/LanguageProvider';
import { matchesSearch } from '@/ui/text/matchesSearch';

/** Categories with a matching title, complete; of all others only the matching subcategories. */
export function searchCategories(categories: readonly ItemCategory[], text: string): ItemCategory[] {
  const matches = (title: string) => matchesSearch(t(title), text);
  return categories.flatMap((category) => {
    if (matches(category.title)) return [category];
    const subCategories = category.subCategories.filter(matches);
    return subCategories.length ? [{ ...category, subCategories }] : [];
  });
}

type Titles = Pick<ItemCategory, 'title' | 'subCategories'> & Partial<ItemCategory>;

/** Merges two lists. A category in both comes once, with the subcategories of both, and without the id of either. */
export function mergeArrays(first: readonly Titles[], second: readonly Titles[]): Titles[] {
  const merged: Titles[] = first.map(({ title, subCategories }) => ({ title, subCategories: [...subCategories] }));
  const known = new Map(merged.map((category) => [category.title, category]));
  for (const category of second) {
    const same = known.get(category.title);
    if (same) same.subCategories.push(...category.subCategories);
    else merged.push({ ...category, subCategories: [...category.subCategories] });
  }
  return merged;
}
