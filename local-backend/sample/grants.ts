/*
 * Gives the coffee shop three access grants: one running, one without an end and one expired.
 */
import { grants, hashToken } from '@/local-backend/openApi';
import { DAY, now } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import type { Sample } from './shop';

export const grantSample: Sample = {
  coffeeShop({ business }) {
    // Without endsInDays there is no expiry date, and a negative number puts it in the past. Only
    // the token's hash is kept, so the token itself can't be read back.
    const grant = (title: string, scopes: string[], endsInDays?: number) =>
      grants.put({
        _id: newId(),
        companyId: business._id,
        creatorUserId: business.creatorUserId,
        title,
        scopes,
        expireDate: endsInDays && now() + endsInDays * DAY,
        tokenHash: hashToken(newId()),
      });
    grant('فروشگاه اینترنتی', ['READ_ITEMS', 'WRITE_INVOICES', 'WRITE_CUSTOMERS'], 200);
    // Has a scope that can't be given any more.
    grant('پیک قهوه', ['READ_DELIVERY_NOTES', 'READ_CUSTOMERS']);
    // Has expired, so it isn't listed.
    grant('صندوق شعبه قدیم', ['READ_ITEMS', 'WRITE_INVOICES'], -20);
  },
};
