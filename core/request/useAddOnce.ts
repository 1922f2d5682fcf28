import type { ApiEnvelope } from './apiRequest';
import { isWritten, useSendOnce } from './sendOrLook';

interface Addition<Listed> {
  /** What the user has entered. */
  input: object;
  /** The values by which the new record is found in the list. */
  facts: object;
  send: () => Promise<ApiEnvelope | undefined>;
  /** Lists the records among which it will be. */
  load: () => Promise<ApiEnvelope<{ items?: Listed[] }> | undefined>;
  idOf: (listed: Listed) => string;
}

/**
 * Sends a payment, a delivery or a return and, without an answer, looks whether it is there. The next press looks again
 * before it sends, so that nothing is paid or delivered twice. `subject` names what is done to which document or person.
 */
export function useAddOnce(subject: string) {
  const sendOnce = useSendOnce(subject);
  return async <Listed>({ input, facts, send, load, idOf }: Addition<Listed>) => {
    // Notes the earlier ones, as one of them may look the same.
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
