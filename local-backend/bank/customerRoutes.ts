/*
 * Answers the app's questions about the bank customer who is signed in: their full details and
 * their postal addresses. Both handlers get the customer from `customerOf`, so neither request
 * names whom it asks about, and both reshape the stored record for the response.
 */
import type * as customerApi from '@/api/bankCustomer';
import { atBank, get, type Answers } from '@/local-backend/server/router';
import { writeBankDate } from './numbers';
import { customerOf } from './sessions';

const { post } = atBank;

export const bankCustomerRoutes: Answers<
  typeof customerApi,
  'getCustomerInfo' | 'checkShahkar' | 'getCustomerBriefDetail'
> = {
  getCustomerDetailsInfo: post('/neobank/customer/customerDetailInfo', (call) => {
    // The password hash and the notice setting are taken out by name because `facts` is spread
    // into the response: whatever isn't listed here goes out to the app.
    const {
      _id,
      nationalCode,
      passwordHash: _passwordHash,
      hasNotices: _hasNotices,
      birthDate,
      ...facts
    } = customerOf(call);
    return {
      data: {
        result: {
          ...facts,
          code: nationalCode,
          birthDate: writeBankDate(birthDate),
          addresses: facts.addresses.map((address) => ({ ...address })),
        },
      },
    };
  }),
  getUserAddresses: get('/neobank/deposits/user/address', (call) => {
    const addressList = customerOf(call).addresses.map(({ postalAddress }) => ({ address: postalAddress }));
    return { data: { result: { addressList } } };
  }),
};
