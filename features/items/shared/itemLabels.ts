import type { ItemType } from '@/api/items';
import { t } from '@/core/translations/LanguageProvider';
import { figureText } from '@/ui/fields/typedAmount';
import { leftToRightText } from '@/ui/look/leftToRight';

/** What a variant is called: by its values alone, or with the names of its properties. */
export function getOptionsString(
  variantInfo: Readonly<Record<string, string>> | null | undefined,
  valuesOnly = true,
): string | undefined {
  if (!variantInfo) return undefined;
  return Object.entries(variantInfo)
    .map(([name, value]) => {
      const property = valuesOnly ? '' : t(name);
      return property ? `${property}: ${t(value)}` : t(value);
    })
    .join(' - ');
}

/** A stock as a text; nothing for an item that has none, as services do. Its minus sign stays in front in Persian too. */
export function stockText(inventoryCount: number | string | null | undefined, type: ItemType = 'PRODUCT'): string {
  if (type !== 'PRODUCT') return '';
  const text = String(inventoryCount ?? '').trim();
  return text && Number.isFinite(Number(text)) ? leftToRightText(figureText(text)) : '';
}
