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
