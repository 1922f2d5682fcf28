import type * as api from '@/api/deliveryNotes';
import { addresseeOf, customers } from '@/local-backend/customers/customers';
import { deliveryNotes, toReadNote } from './deliveryNotes';
import { nextNumber, readFiles, readQuantities } from './documents';
import { invoices } from './invoices';
import { deliveryTotalPrice } from '@/features/figures/linePrices';
import { logActivity, rowOf, rowsOf } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import { date, filled, ignored, listOf, optional, read, record, text } from '@/local-backend/server/input';
import { listPage } from '@/local-backend/server/lists';
import { newId } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { allowed, del, get, post, type Answers, type SignedInCall } from '@/local-backend/server/router';

/** Finds the business by the invoice, as the path doesn't name it. */
function invoiceFor({ inBusiness, params }: SignedInCall<':invoiceId'>) {
  const invoice = invoices.get(params.invoiceId) ?? refuse('SERVER_RECORD_GONE', 404);
  return { invoice, business: inBusiness(invoice.companyId) };
}

export const deliveryNoteRoutes: Answers<
  typeof api,
  | 'filterSortDeliveryNotes'
  | 'getDeliveryNotesByInvoiceId'
  | 'updateDeliveryNote'
  | 'uploadPackageSlip'
  | 'deletePackageSlip'
  | 'uploadDeliveryNoteAttachment'
  | 'deleteDeliveryNoteAttachment'
> = {
  // Also answers `filterSortDeliveryNotes`.
  getDeliveryNotesList: allowed(
    'GET_ALL_INVOICE',
    get('/invoice/delivery-note/company/:companyId', ({ business, query, origin }) => {
      const { rows, ...totals } = listPage(rowsOf(business, deliveryNotes), query);
      return {
        items: rows.map((note) => toReadNote(note, invoices.get(note.invoiceId)?.customerId, origin)),
        ...totals,
      };
    }),
  ),
  createDeliveryNote: allowed(
    'CREATE_INVOICE',
    post('/invoice/delivery-note/create/:invoiceId', (call) => {
      const { invoice, business } = invoiceFor(call);
      if (invoice.deleted) refuse('SERVER_RECORD_GONE', 404);
      const { submittedItems, packingSlipUrl, attachments, ...facts } = read(call.body, {
        submittedItems: listOf(record),
        // The invoice tells its own.
        ...{ invoiceId: ignored, referenceNumber: ignored },
        dateOfSending: date,
        carrier: optional(text),
        deliveryMethod: optional(text),
        totalWeight: optional(text),
        sendPartNumber: optional(text),
        dispatchNote: optional(text),
        itemsReceivedNote: optional(text),
        packingSlipUrl: optional(text),
        attachments: optional(listOf(filled)),
      });
      const others = rowsOf(business, deliveryNotes);
      const earlier = others
        .filter(({ invoiceId }) => invoiceId === invoice._id)
        .flatMap((note) => note.submittedItems);
      const [slip = ''] = packingSlipUrl ? readFiles([packingSlipUrl]) : [];
      deliveryNotes.put({
        ...facts,
        _id: newId(),
        companyId: business._id,
        invoiceId: invoice._id,
        addressee: addresseeOf(rowOf(business, customers, invoice.customerId)),
        referenceNumber: invoice.invoiceNumber,
        deliveryNumber: nextNumber(
          business.settings,
          'delivery',
          business.settings.invoiceDeliveryNumberPrefix,
          others.map(({ deliveryNumber = '' }) => deliveryNumber),
        ),
        submittedItems: readQuantities(
          invoice,
          submittedItems,
          'submittedQuantity',
          earlier,
          'SERVER_DELIVERY_TOO_MUCH',
        ),
        packingSlipUrl: slip,
        attachments: readFiles(attachments ?? []),
        creatorId: call.user._id,
        createDate: now(),
      });
      return { message: 'SERVER_DELIVERY_SAVED' };
    }),
  ),
  deleteDeliveryNote: allowed(
    'DELETE_ALL_INVOICE',
    del('/invoice/delivery-note/delete/:invoiceId/:noteId', (call) => {
      const { invoice, business } = invoiceFor(call);
      const note = rowOf(business, deliveryNotes, call.params.noteId);
      if (note.invoiceId !== invoice._id) refuse('SERVER_RECORD_GONE', 404);
      deliveryNotes.remove(note);
      const info = { deletedDelivery: deliveryTotalPrice(note.submittedItems) };
      logActivity(business._id, 'INVOICE', 'UPDATE', call.user._id, { invoiceNumber: invoice.invoiceNumber, info });
      return { message: 'SERVER_DELIVERY_REMOVED' };
    }),
  ),
};
