import {
  createDeliveryNote,
  deleteDeliveryNote,
  getDeliveryNotesList,
  type DeliveryNote,
  type DeliveryNoteBody,
} from '@/api/deliveryNotes';
import { getInvoiceById } from '@/api/invoices';
import { createInvoiceReturn, getInvoiceReturnList, type InvoiceReturnBody } from '@/api/returns';
import { CLOCK_MARGIN_MS, isWritten, removeOrLook, useSendOnce } from '@/core/request/sendOrLook';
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

/** Finds a new delivery among earlier ones by its content. */
function wasSentNow(sent: object) {
  const since = Date.now() - CLOCK_MARGIN_MS;
  return (stored: { createDate?: number }) => (stored.createDate ?? since) >= since && isWritten(sent, stored);
}

/** Without an answer the note is looked for in its invoice, so that the next press doesn't deliver the goods again. */
export function useCreateDeliveryNote(businessId: string, invoiceId: string) {
  const send = useInvoiceEffects();
  const sendOnce = useSendOnce(`delivery/${invoiceId}`);
  return useListChange(
    deliveryKeys.lists(),
    (note: DeliveryNoteBody) => {
      const { dateOfSending, submittedItems, attachments } = note;
      const isSent = wasSentNow({
        dateOfSending,
        submittedItems: submittedItems.map(({ _id, variantId, submittedQuantity }) => ({
          _id,
          variantId,
          submittedQuantity,
        })),
      });
      return send(async () => {
        const reply = await sendOnce(
          () => createDeliveryNote(invoiceId, note),
          () => getInvoiceById(businessId, invoiceId),
          ({ data }) => data?.deliveryNotes?.some(isSent),
          // The number of files, as each press uploads them under new ids.
          { ...note, attachments: attachments?.length },
        );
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
  const sendOnce = useSendOnce(`return/${invoiceId}`);
  return useListChange(
    ['returns'],
    (invoiceReturn: InvoiceReturnBody) => {
      const { sentDate, description, items } = invoiceReturn;
      const input = {
        sentDate,
        description,
        items: items.map(({ _id, variantId, returnedQuantity }) => ({ _id, variantId, returnedQuantity })),
      };
      const isSent = wasSentNow(input);
      return send(async () => {
        const reply = await sendOnce(
          () => createInvoiceReturn(businessId, invoiceReturn),
          () => getInvoiceReturnList(businessId, invoiceId),
          (returns) => returns.items?.some(isSent),
          input,
        );
        return reply ?? { success: false };
      });
    },
    'problem',
  );
}
