import type { InvoiceItem } from '@/api/invoices';
import { t } from '@/core/translations/LanguageProvider';

type DescribedLine = Pick<InvoiceItem, 'variantId' | 'availableVariants' | 'comment'>;

export const isVariant = ({ variantId }: DescribedLine): boolean => Boolean(variantId);

/** Which variant a line sells, else what was written to it. */
export function getItemDescription(line: DescribedLine): string | undefined {
  const variant = isVariant(line) ? line.availableVariants?.find(({ id }) => id === line.variantId) : undefined;
  const properties = Object.entries(variant?.variantInfo ?? {}).map(([name, value]) => {
    const property = t(name);
    return property ? `${property}: ${value}` : value;
  });
  return properties.join(', ') || line.comment || undefined;
}
