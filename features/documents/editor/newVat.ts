import { getVatList, type VatAccount } from '@/api/registers';
import { businessStore } from '@/core/stores/business';
import { billedFiguresOf } from '@/features/figures/documentArithmetic';
import { loadBusinessSettings } from '@/session/businessData';
import type { DocumentForm } from './documentForm';
import { changeLine } from './formLine';

type Taxed = Pick<DocumentForm, 'items' | 'shippingVatId' | 'shippingVatRate'>;

/** What a document is billed at when its VAT accounts have these rates. */
function withRates({ items, shippingVatId, shippingVatRate }: Taxed, vatList: readonly VatAccount[]) {
  const rateOf = (vatId: string | null | undefined, known: string) =>
    String(vatList.find(({ _id }) => _id === vatId)?.vatRate ?? known);
  return {
    shippingVatRate: rateOf(shippingVatId, shippingVatRate),
    items: items.map((line) => {
      const taxable = rateOf(line.vatId, line.taxable);
      return Number(taxable) === Number(line.taxable) ? line : changeLine(line, { taxable });
    }),
  };
}

/**
 * The server uses its present VAT settings, which a colleague may have changed since the editor was opened. If the
 * total would differ from the one on the screen, gives the new total and the changes for the form; else nothing.
 */
export async function findNewVat(businessId: string, form: DocumentForm, isPurchase: boolean) {
  const read = (document: DocumentForm) => ({
    total: billedFiguresOf(document, isPurchase).total,
    currency: businessStore.selectedBusinessSettings.currencyCode,
  });
  const shown = read(form);
  const hasAccounts = Boolean(form.shippingVatId) || form.items.some(({ vatId }) => vatId);
  const [accounts] = await Promise.all([
    hasAccounts ? getVatList(businessId) : undefined,
    loadBusinessSettings(businessId),
  ]);
  const renew = (document: Taxed) => withRates(document, accounts?.itemInfo ?? []);
  // The user has selected another business meanwhile, with other VAT settings.
  if (businessStore.selectedBusinessId !== businessId) return undefined;
  const { total, currency } = read({ ...form, ...renew(form) });
  return total === shown.total && currency === shown.currency ? undefined : { total, renew };
}
