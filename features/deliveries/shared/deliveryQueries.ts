import {
  createDeliveryNote,
  deleteDeliveryNote,
  getDeliveryNotesList,
  type DeliveryNote,
  type DeliveryNoteBody,
} from '@/api/deliveryNotes';
import { getInvoiceById } from '@/api/invoices';
import { createInvoiceReturn, type InvoiceReturnBody } from '@/api/returns';
import { removeOrLook } from '@/core/request/sendOrLook';
import { useListChange } from '@/core/request/useListChange';
import { t } from '@/core/translations/LanguageProvider';
import { useInvoiceEffects } from '@/features/invoices/shared/useInvoiceEffects';
import { createSortString } from '@/ui/lists/sortOrders';
import { usePagedList, type PageError } from '@/ui/lists/usePagedList';
import { ToastItAlert } from '@/ui/toasts/toasts';

export const deliveryKeys = {
  lists: () => ['deliveries', 'list'] as const,
  list: (businessId: string) => ['deliveries', 'list', businessId] as const,
};

const idOf = ({ id }: DeliveryNote) => id;

/** The business's deliveries page by page, the newest first. They are asked for anew whenever their list is opened. */
export const useDeliveryNotes = (
  businessId: string,
  onError: (error: PageError) => void = ({ message }) => ToastItAlert(t(message)),
) =>
  usePagedList({
    queryKey: deliveryKeys.list(businessId),
    loadPage: (page) => getDeliveryNotesList(businessId, page, createSortString('NEWEST')),
    idOf,
    onError,
    staleTime: 0,
    gcTime: 0,
  });

export function useCreateDeliveryNote() {
  const send = useInvoiceEffects();
  return useListChange(
    deliveryKeys.lists(),
    ({ invoiceId, note }: { invoiceId: string; note: DeliveryNoteBody }) =>
      send(() => createDeliveryNote(invoiceId, note)),
    'problem',
  );
}

export function useDeleteDeliveryNote(businessId: string) {
  const send = useInvoiceEffects();
  return useListChange(
    deliveryKeys.lists(),
    ({ invoiceId, noteId }: { invoiceId: string; noteId: string }) =>
      send(async () => {
        const reply = await removeOrLook(
          () => deleteDeliveryNote(invoiceId, noteId),
          () => getInvoiceById(businessId, invoiceId),
          ({ data }) => data && !data.deliveryNotes?.some(({ id }) => id === noteId),
        );
        // Nothing means here that the note is still there.
        return reply ?? { success: false };
      }),
    'problem',
  );
}

export function useCreateReturn(businessId: string) {
  const send = useInvoiceEffects();
  return useListChange(
    ['returns'],
    (invoiceReturn: InvoiceReturnBody) => send(() => createInvoiceReturn(businessId, invoiceReturn)),
    'problem',
  );
}
