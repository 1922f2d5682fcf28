import type { PaymentGateway, PaymentGatewayBody } from '@/api/payments';
import { layChanges } from '@/core/request/layChanges';
import { hasTrueProperty } from '@/ui/amounts/checks';
import { priceError } from '@/ui/amounts/moneyError';
import { isWholeIban } from '@/ui/fields/accountNumbers';

/** A payment method as it is being written. */
export interface PaymentMethodDraft extends Omit<PaymentGatewayBody, 'limitedValue'> {
  limitedValue: string;
}

const CARD_LENGTH = '0000-0000-0000-0000'.length;

/** What remains of an IBAN's field when it has been cleared is no number. */
const withoutCountry = (iban: string) => iban.replaceAll('IR', '');

export const toPaymentMethodDraft = (gateway: Partial<PaymentGateway> = {}): PaymentMethodDraft => ({
  title: gateway.title || '',
  active: gateway.active ?? true,
  type: gateway.type || 'OFFLINE_PAYMENT',
  cardNumber: gateway.cardNumber || '',
  accountNumber: gateway.accountNumber || '',
  iban: gateway.iban || '',
  limited: gateway.limited || false,
  limitedValue: gateway.limitedValue ? String(gateway.limitedValue) : '',
});

export function checkPaymentMethod({
  title,
  cardNumber,
  accountNumber,
  iban,
  limited,
  limitedValue,
}: PaymentMethodDraft) {
  const ibanDigits = withoutCountry(iban);
  const errors = {
    cardNumber: cardNumber !== '' && cardNumber.length !== CARD_LENGTH,
    iban: ibanDigits !== '' && !isWholeIban(iban),
    limitedValue: limited && priceError(limitedValue) !== undefined,
  };
  const hasNumber = Boolean(cardNumber || accountNumber.trim() || ibanDigits);
  return { errors, canSubmit: title.trim() !== '' && hasNumber && !hasTrueProperty(errors) };
}

export const toPaymentMethod = (draft: PaymentMethodDraft): PaymentGatewayBody => ({
  ...draft,
  title: draft.title.trim(),
  accountNumber: draft.accountNumber.trim(),
  iban: withoutCountry(draft.iban) && draft.iban,
  limitedValue: draft.limited ? Number(draft.limitedValue) : null,
});

/** The newest record with what the user has changed of the one that the form was opened with. */
export function editedPaymentMethod(
  newest: PaymentGateway,
  opened: PaymentMethodDraft,
  draft: PaymentMethodDraft,
): PaymentGatewayBody {
  const [now, before, after] = [toPaymentMethodDraft(newest), opened, draft].map(toPaymentMethod);
  const merged = layChanges(now, before, after);
  return { ...merged, limitedValue: merged.limited ? (merged.limitedValue ?? 0) : null };
}
