import { paymentGateways } from '@/local-backend/payments';
import { newId } from '@/local-backend/server/records';
import type { Shop } from './shop';

/** A card and an account to which customers pay. */
export function addPaymentMethod({ business }: Shop, title: string, cardNumber: string, iban: string) {
  paymentGateways.put({
    _id: newId(),
    companyId: business._id,
    title,
    active: true,
    type: 'OFFLINE_PAYMENT',
    cardNumber,
    accountNumber: '',
    iban,
    limited: false,
    limitedValue: null,
  });
}
