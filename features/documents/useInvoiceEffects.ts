import { onlineManager, useQueryClient } from '@tanstack/react-query';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { itemKeys } from '@/features/items/shared/itemQueries';
import { invoiceKeys } from './invoiceQueries';

/**
 * For a change that invoices show, and that nothing can be looked up by: a delivery, a return, a payment. Without an
 * answer it may have been made, which the user is told unless the device was offline, and what shows invoices and stock is
 * read again in any case.
 */
export function useInvoiceEffects() {
  const queryClient = useQueryClient();
  return async <Payload>(send: () => Promise<ApiEnvelope<Payload> | undefined>): Promise<ApiEnvelope<Payload>> => {
    const wasOnline = onlineManager.isOnline();
    const reply = await send();
    void queryClient.invalidateQueries({ queryKey: invoiceKeys.all });
    void queryClient.invalidateQueries({ queryKey: itemKeys.lists() });
    return (
      reply ?? ({ success: false, message: wasOnline ? 'MAY_HAVE_BEEN_SAVED' : 'problem' } as ApiEnvelope<Payload>)
    );
  };
}
