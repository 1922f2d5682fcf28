import type { ApiEnvelope } from '@/core/request/apiRequest';
import { isLookedFor, useSendOnce } from '@/core/request/sendOrLook';
import { businessStore } from '@/core/stores/business';
import { answerOf } from './reportBankFailure';

const ofCustomer = (subject: string) => `${subject}/${businessStore.selectedBankDetailsObj.cif}`;

/** Whether the next order of this kind finds an earlier one by itself. After a restart it doesn't. */
export const isOrderLookedFor = (subject: string) => isLookedFor(ofCustomer(subject));

/**
 * `useSendOnce` for orders that the bank charges for, and that can be looked up there. After a lost answer it looks for
 * the order, and again before the next one, from whichever screen. Returns nothing when the result is unknown, as
 * `useBankOrder` expects. For observers.
 */
export function useOrderOnce<P = unknown>(subject: string) {
  const sendOnce = useSendOnce<P>(ofCustomer(subject));
  return async <L extends { success?: boolean }>(
    send: () => Promise<ApiEnvelope<P> | undefined>,
    load: () => Promise<L | undefined>,
    find: (loaded: L) => P | boolean | undefined,
    input?: unknown,
  ): Promise<ApiEnvelope<P> | undefined> => {
    const reply = await sendOnce(() => answerOf(send()), load, find, input);
    return reply?.message === 'MAY_HAVE_BEEN_SAVED' ? undefined : reply;
  };
}
