import type { InvoiceItem } from '@/api/invoices';
import { getItemUnitsCatalogForDisplay, resolveItemUnitForDisplay } from '@/features/items/shared/units/units';

/** The same document with the names of its units in place of their codes. */
export function cloneInvoiceDataWithDisplayUnits<Printed extends { items?: InvoiceItem[] }>(
  document: Printed,
  language: string,
): Printed {
  const units = getItemUnitsCatalogForDisplay();
  const items = (document.items ?? []).map((line) => ({
    ...line,
    unit: resolveItemUnitForDisplay(line.unit, units, language),
  }));
  return { ...document, items };
}
