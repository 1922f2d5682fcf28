import type { ApiEnvelope } from '@/core/request/apiRequest';
import { useBusy } from '@/ui/waiting/useBusy';
import { refreshBankData, reportBankFailure } from './reportBankFailure';

/**
 * Has the bank do something, one thing at a time: a double press does it once. Never by `useMutation`, whose cache keeps
 * what was sent, PINs included.
 *
 *     const blocking = useBankOrder();
 *     blocking.order(() => blockCard(bankId, pan), (_reply, isHere) => isHere() && navigation.goBack());
 */
export function useBankOrder(showRefusal?: (message: string) => void) {
  const { isBusy, run } = useBusy();
  const order = <P>(
    send: () => Promise<ApiEnvelope<P> | undefined>,
    /** The user may have gone elsewhere by then: whatever opens or closes something asks `isHere` first. */
    onSuccess: (reply: ApiEnvelope<P>, isHere: () => boolean) => void,
  ) =>
    void run(async (isHere) => {
      const reply = await send();
      if (!reply?.success) {
        reportBankFailure(reply, showRefusal);
        return;
      }
      refreshBankData();
      onSuccess(reply, isHere);
    });
  return { isBusy, order };
}
