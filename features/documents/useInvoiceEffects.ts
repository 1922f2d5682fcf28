import { onlineManager } from '@tanstack/react-query';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { useInvalidateInvoices } from '@/core/request/staleLists';
import { useInvalidateItems } from '@/features/items/shared/itemQueries';

/**
 * For a change that invoices show, and that nothing can be looked up by: a delivery, a return, a payment. Without an
 * answer it may have been made, which the user is told unless the device was offline, and what shows invoices and stock is
 * read again in any case.
 */
export function useInvoiceEffects() {
  const invalidateInvoices = useInvalidateInvoices();
  const invalidateItems = useInvalidateItems();
  return async <Payload>(send: () => Promise<ApiEnvelope<Payload> | undefined>): Promise<ApiEnvelope<Payload>> => {
    const wasOnline = onlineManager.isOnline();
    const reply = await send();
    void invalidateInvoices();
    void invalidateItems();
    return (
      reply ?? ({ success: false, message: wasOnline ? 'MAY_HAVE_BEEN_SAVED' : 'problem' } as ApiEnvelope<Payload>)
    );
  };
}
