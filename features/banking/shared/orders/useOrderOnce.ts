import type { ApiEnvelope } from '@/core/request/apiRequest';
import { useSendOnce } from '@/core/request/sendOrLook';
import { businessStore } from '@/core/stores/business';
import { answerOf } from './reportBankFailure';

/**
 * `useSendOnce` for an order that the bank is paid for, and that can be looked up there. Without an answer it is looked
 * for; one that nobody knows the end of is looked for again before the next, whichever screen sends that. Nothing means
 * that nobody knows, as `useBankOrder` takes it. For observers.
 */
export function useOrderOnce<P = unknown>(subject: string) {
  const sendOnce = useSendOnce<P>(`${subject}/${businessStore.selectedBankDetailsObj.cif}`);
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
