import type * as api from '@/api/customers';
import { rowOf, rowsOf } from '@/local-backend/server/businesses';
import { email, filled, read } from '@/local-backend/server/input';
import { newId } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { allowed, del, get, post, type Answers } from '@/local-backend/server/router';
import { clubInvitations, customers, isOf } from './customers';

/** Links by which customers fill in their own record, and invitations to the customers' club. */
export const invitationRoutes = {
  getCustomerRfiLink: allowed(
    'CREATE_CUSTOMER',
    get('/customer/rfi-token/:companyId/:customerId', ({ business, params }) => {
      const customer = rowOf(business, customers, params.customerId);
      const cId = customer.rfiToken ?? newId();
      customers.put(customer, { rfiToken: cId });
      return { cId };
    }),
  ),
  cancelRFILink: allowed(
    'CREATE_CUSTOMER',
    del('/customer/rfi-token/:companyId/:customerId', ({ business, params }) => {
      customers.put(rowOf(business, customers, params.customerId), { rfiToken: undefined });
    }),
  ),
  createClubInvitation: allowed(
    'CREATE_CUSTOMER',
    post('/customer-club-invitation/create/:companyId', ({ business, body }) => {
      const { customerId } = read(body, { customerId: filled });
      const { email: address } = read(body, { email }, 'SERVER_EMAIL_WRONG');
      const customer = rowOf(business, customers, customerId);
      if (clubInvitations.some((one) => isOf(customer)(one) && one.email === address)) refuse('SERVER_ALREADY_INVITED');
      clubInvitations.put({
        _id: newId(),
        companyId: business._id,
        customerId: customer._id,
        email: address,
        status: 'PENDING',
      });
    }),
  ),
  getClubInvitations: allowed(
    'GET_ALL_CUSTOMER',
    get('/customer-club-invitation/company-read/:companyId', ({ business }) => ({
      data: rowsOf(business, clubInvitations).toReversed(),
    })),
  ),
  deleteClubInvitaion: allowed(
    'CREATE_CUSTOMER',
    del('/customer-club-invitation/delete/:companyId/:invitationId', ({ business, params }) => {
      clubInvitations.remove(rowOf(business, clubInvitations, params.invitationId));
    }),
  ),
} satisfies Partial<Answers<typeof api>>;
