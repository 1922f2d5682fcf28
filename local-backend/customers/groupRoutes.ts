import type * as api from '@/api/customers';
import { rowOf, rowsOf, type Business } from '@/local-backend/server/businesses';
import { filled, read } from '@/local-backend/server/input';
import { newId, type Kept } from '@/local-backend/server/records';
import { allowed, del, get, post, put, type Answers } from '@/local-backend/server/router';
import { crmGroups, customers } from './customers';

export const groupsOf = (business: Kept<Business>) =>
  rowsOf(business, crmGroups).map(({ _id, title }) => ({
    _id,
    title,
    count: rowsOf(business, customers).filter(({ crmGroupId }) => crmGroupId?.includes(_id)).length,
  }));

/** Groups into which a business sorts its people. */
export const groupRoutes = {
  getCRMGroupList: allowed(
    'GET_ALL_CUSTOMER',
    get('/crmgroup/list/:companyId/', ({ business }) => ({ itemInfo: groupsOf(business) })),
  ),
  createCRMGroup: allowed(
    'CREATE_CUSTOMER',
    post('/crmgroup/create/:companyId/', ({ business, body }) => {
      const { title } = read(body, { title: filled });
      return { itemInfo: { _id: crmGroups.put({ _id: newId(), companyId: business._id, title })._id } };
    }),
  ),
  updateCRMGroup: allowed(
    'CREATE_CUSTOMER',
    put('/crmgroup/update/:companyId/:groupId', ({ business, params, body }) => {
      crmGroups.put(rowOf(business, crmGroups, params.groupId), read(body, { title: filled }));
    }),
  ),
  deleteCRMGroup: allowed(
    'DELETE_ALL_CUSTOMER',
    del('/crmgroup/delete/:companyId/:groupId', ({ business, params }) => {
      const { _id } = rowOf(business, crmGroups, params.groupId);
      crmGroups.remove({ _id });
      for (const customer of rowsOf(business, customers).filter(({ crmGroupId }) => crmGroupId?.includes(_id))) {
        customers.put(customer, { crmGroupId: customer.crmGroupId?.filter((id) => id !== _id) });
      }
    }),
  ),
} satisfies Partial<Answers<typeof api>>;
