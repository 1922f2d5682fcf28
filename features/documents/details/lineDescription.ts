import type { InvoiceItem } from '@/api/invoices';
import { t } from '@/core/translations/LanguageProvider';

export type DescribedLine = Pick<InvoiceItem, 'variantId' | 'variantInfo' | 'availableVariants' | 'comment'>;

/** Which variant a line sells, else what was written to it. */
export function getItemDescription(line: DescribedLine): string | undefined {
  const { variantId, availableVariants, comment } = line;
  // A stored document keeps the variant as it was called then.
  const { variantInfo = {} } = line.variantInfo ? line : (availableVariants?.find(({ id }) => id === variantId) ?? {});
  const properties = Object.entries(variantInfo).map(([name, value]) => {
    const property = t(name);
    return property ? `${property}: ${value}` : value;
  });
  return properties.join(', ') || comment || undefined;
}

/** Whether a document has lines that change the stock. */
export const hasGoods = (lines: readonly Pick<InvoiceItem, 'type'>[] = []): boolean =>
  lines.some(({ type = 'PRODUCT' }) => type === 'PRODUCT');

/** What a line is called in one piece, such as in the name of its button. */
export const nameOfLine = (line: DescribedLine & Pick<InvoiceItem, 'name'>): string =>
  [line.name, getItemDescription(line)].filter(Boolean).join(' - ');
