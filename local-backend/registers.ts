/*
 * Keeps each business's VAT rates and lets users list, create and change them. Creating and
 * updating both read the body through `readVat`, so the same limits hold for either.
 */
import type * as api from '@/api/registers';
import { businessFor, rowOf, rowsOf } from './server/businesses';
import { filled, number, read } from './server/input';
import { collection, newId } from './server/records';
import { refuse } from './server/refusal';
import { allowed, get, post, put, type Answers } from './server/router';
import { nextAccCode } from './subLedgers';

export const vatAccounts = collection<api.VatAccount>('vatAccounts');

/**
 * Both ends are allowed: 0 and 100 pass, 100.5 and -1 are refused.
 */
function readVat(body: unknown) {
  const vat = read(body, { vatName: filled, vatRate: number });
  return vat.vatRate >= 0 && vat.vatRate <= 100 ? vat : refuse('INVALID_VAT_RATE');
}

export const registerRoutes: Answers<typeof api> = {
  getVatList: get('/accounting/list-vat/:companyId', ({ business }) => ({ itemInfo: rowsOf(business, vatAccounts) })),
  // Whoever adds items may add the rate that one needs.
  createVatAccount: post('/accounting/create-vat', ({ user, body }) => {
    // The path names no business here, so it is taken from the body, and `businessFor` checks the
    // user's right to it in place of `allowed`.
    const { companyId } = read(body, { companyId: filled });
    const { _id } = businessFor(user, companyId, 'CREATE_ITEM');
    vatAccounts.put({ _id: newId(), companyId: _id, accCode: nextAccCode(_id), ...readVat(body) });
    return { message: 'saved' };
  }),
  updateVatAccount: allowed(
    'CREATE_ITEM',
    put('/accounting/update-vat/:companyId/:vatId', ({ business, params, body }) => {
      // Only the name and the rate are handed over as changes; the account code isn't among them.
      vatAccounts.put(rowOf(business, vatAccounts, params.vatId), readVat(body));
      return { message: 'saved' };
    }),
  ),
};
