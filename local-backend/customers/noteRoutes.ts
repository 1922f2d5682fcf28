import type * as api from '@/api/customers';
import { checkCreator, rowOf } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import { filled, orRefuse, read } from '@/local-backend/server/input';
import { newId } from '@/local-backend/server/records';
import { allowed, del, get, patch, post, type Answers, type SignedInCall } from '@/local-backend/server/router';
import { customerNotes, customers } from './customers';

type NoteCall = SignedInCall<':companyId/:noteId'>;

export const notesOf = (customer: { _id: string }) =>
  customerNotes
    .filter(({ customerId }) => customerId === customer._id)
    .map(({ _id, creatorId, createDate, description }) => ({ id: _id, creatorId, createDate, description }))
    .toReversed();

/** The note that is to be changed. Those of colleagues are for whoever may delete the customer too. */
function noteFor(call: NoteCall) {
  const note = rowOf(call.business, customerNotes, call.params.noteId);
  checkCreator(call, note, 'DELETE_ALL_CUSTOMER');
  return note;
}

/** What members of a business write down about a customer. */
export const noteRoutes = {
  createCustomerComment: allowed(
    'UPDATE_ALL_CUSTOMER',
    post('/c/:companyId/customers/:customerId/comments', ({ business, user, params, body }) => {
      customerNotes.put({
        _id: newId(),
        companyId: business._id,
        customerId: rowOf(business, customers, params.customerId)._id,
        creatorId: user._id,
        createDate: now(),
        ...read(body, { description: orRefuse(filled, 'SERVER_NOTE_MISSING') }),
      });
    }),
  ),
  getCustomerCommentList: allowed(
    'GET_ALL_CUSTOMER',
    get('/customer/list-comment/:companyId/:customerId', ({ business, params, query }) => ({
      itemInfo: {
        items: notesOf(rowOf(business, customers, params.customerId))
          .filter(({ description }) => description.includes(query.search ?? ''))
          .slice(0, Number(query.pageSize) || undefined),
      },
    })),
  ),
  updateCustomerComment: allowed(
    'UPDATE_ALL_CUSTOMER',
    patch('/c/:companyId/customers/:customerId/comments/:noteId', (call) => {
      const changes = read(call.body, { description: orRefuse(filled, 'SERVER_NOTE_MISSING') });
      const note = noteFor(call);
      // Nobody writes in a colleague's name.
      customerNotes.put(note, { ...changes, creatorId: call.user._id });
    }),
  ),
  deleteCustomerComment: allowed(
    'UPDATE_ALL_CUSTOMER',
    del('/c/:companyId/customers/:customerId/comments/:noteId', (call) => {
      customerNotes.remove(noteFor(call));
    }),
  ),
} satisfies Partial<Answers<typeof api>>;
