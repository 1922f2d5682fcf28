import type { ApiEnvelope } from '@/core/request/apiRequest';
import { isWritten, useSendOnce } from '@/core/request/sendOrLook';

interface PaymentToSend<Listed> {
  /** What the user has entered. */
  input: object;
  /** The values by which the payment is found in the list. */
  facts: Partial<Listed>;
  send: () => Promise<ApiEnvelope | undefined>;
  /** Lists the payments among which it will be. */
  load: () => Promise<ApiEnvelope<{ items: Listed[] }> | undefined>;
  idOf: (listed: Listed) => string;
}

/**
 * Sends a payment and, without an answer, looks whether it is there. The next press looks again before it pays, so that
 * nothing is paid twice. `subject` names the invoice or the person that is paid.
 */
export function usePayOnce(subject: string) {
  const sendOnce = useSendOnce(`payment/${subject}`);
  return async <Listed>({ input, facts, send, load, idOf }: PaymentToSend<Listed>) => {
    // Notes the earlier payments, as one of them may look the same.
    const before = await load();
    if (!before?.success) return before;
    const known = new Set(before.items?.map(idOf));
    return sendOnce(
      send,
      load,
      ({ items }) => items?.some((one) => !known.has(idOf(one)) && isWritten(facts, one)),
      input,
    );
  };
}
