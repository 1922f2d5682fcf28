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
 * The server bills by the VAT settings of the moment, which a colleague may have changed since the editor was opened. Where
 * that makes another total than the one that the user sees, this gives it, with what to change in the form; else nothing.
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
  // Another business, in which the user works by now, taxes in its own way.
  if (businessStore.selectedBusinessId !== businessId) return undefined;
  const { total, currency } = read({ ...form, ...renew(form) });
  return total === shown.total && currency === shown.currency ? undefined : { total, renew };
}
