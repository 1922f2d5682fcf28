import {
  createDeliveryNote,
  deleteDeliveryNote,
  getDeliveryNotesList,
  type DeliveryNote,
  type DeliveryNoteBody,
} from '@/api/deliveryNotes';
import { getInvoiceById } from '@/api/invoices';
import { createInvoiceReturn, getInvoiceReturnList, type InvoiceReturnBody } from '@/api/returns';
import { removeOrLook } from '@/core/request/sendOrLook';
import { useAddOnce } from '@/core/request/useAddOnce';
import { useListChange } from '@/core/request/useListChange';
import { t } from '@/core/translations/LanguageProvider';
import { useInvoiceEffects } from '@/features/documents/useInvoiceEffects';
import { createSortString } from '@/ui/lists/sortOrders';
import { usePagedList, type PageError } from '@/ui/lists/usePagedList';
import { ToastItAlert } from '@/ui/toasts/toasts';

const deliveryKeys = {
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

/** Without an answer the note is looked for in its invoice, so that the next press doesn't deliver the goods again. */
export function useCreateDeliveryNote(businessId: string, invoiceId: string) {
  const send = useInvoiceEffects();
  const addOnce = useAddOnce(`delivery/${invoiceId}`);
  return useListChange(
    deliveryKeys.lists(),
    (note: DeliveryNoteBody) => {
      const { dateOfSending, submittedItems, attachments } = note;
      return send(async () => {
        const reply = await addOnce({
          // The number of files, as each press uploads them under new ids.
          input: { ...note, attachments: attachments?.length },
          facts: {
            dateOfSending,
            submittedItems: submittedItems.map(({ _id, variantId, submittedQuantity }) => ({
              _id,
              variantId,
              submittedQuantity,
            })),
          },
          send: () => createDeliveryNote(invoiceId, note),
          load: async () => {
            const invoice = await getInvoiceById(businessId, invoiceId);
            return invoice && { ...invoice, items: invoice.data?.deliveryNotes };
          },
          idOf,
        });
        // The note wasn't found.
        return reply ?? { success: false };
      });
    },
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
        // The note is still there.
        return reply ?? { success: false };
      }),
    'problem',
  );
}

/** Without an answer the return is looked for, so that the next press doesn't credit the customer again. */
export function useCreateReturn(businessId: string, invoiceId: string) {
  const send = useInvoiceEffects();
  const addOnce = useAddOnce(`return/${invoiceId}`);
  return useListChange(
    ['returns'],
    (invoiceReturn: InvoiceReturnBody) => {
      const { sentDate, description, items } = invoiceReturn;
      const input = {
        sentDate,
        description,
        items: items.map(({ _id, variantId, returnedQuantity }) => ({ _id, variantId, returnedQuantity })),
      };
      return send(async () => {
        const reply = await addOnce({
          input,
          facts: input,
          send: () => createInvoiceReturn(businessId, invoiceReturn),
          load: () => getInvoiceReturnList(businessId, invoiceId),
          idOf: ({ _id }) => _id,
        });
        return reply ?? { success: false };
      });
    },
    'problem',
  );
}
