import type * as api from '@/api/customers';
import { nextAccCode, recordOf } from '@/local-backend/books/subLedgers';
import { openSums } from '@/local-backend/books/people';
import { isPosted } from '@/local-backend/books/vouchers';
import { logActivity, rowOf, rowsOf, type Business } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import { filePath, storeText } from '@/local-backend/server/files';
import {
  filled,
  flag,
  flat,
  listOf,
  oneOf,
  optional,
  orRefuse,
  read,
  record,
  text,
  type Query,
  type Sent,
} from '@/local-backend/server/input';
import { listPage } from '@/local-backend/server/lists';
import { newId, type Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { allowed, del, get, patch, post, type Answers } from '@/local-backend/server/router';
import {
  clubInvitations,
  customerLedger,
  customerNotes,
  customers,
  isNamed,
  isOf,
  toReadCustomer,
  type Customer,
} from './customers';
import { customerTotalRoutes } from './customerTotals';
import { drawCsv } from './csv';
import { customFieldRoutes } from './customFields';
import { groupRoutes, groupsOf } from './groupRoutes';
import { invitationRoutes } from './invitationRoutes';
import { noteRoutes, notesOf } from './noteRoutes';

const types: api.CustomerType[] = ['INDIVIDUAL', 'BUSINESS'];
const categories = ['CUSTOMER', 'EMPLOYEE', 'PARTNER', 'INVESTOR', 'OTHER'];

const isAddress = (value: unknown): value is api.CustomerAddress =>
  record(value) && Object.values(value).every((part) => text(part));

const isContact = (value: unknown): value is api.CustomerContact =>
  flat(value) && [value.firstName, value.lastName].every(orRefuse(filled, 'SERVER_NAME_MISSING'));

/** What a form may write. */
const fields = {
  type: optional(oneOf(...types)),
  isEmployee: optional(flag),
  customerCategory: optional(text),
  customerDisplayName: optional(filled),
  salutation: optional(text),
  firstName: optional(text),
  lastName: optional(text),
  companyName: optional(text),
  email: optional(text),
  phone: optional(text),
  mobile: optional(text),
  nationalId: optional(text),
  economicId: optional(text),
  employeeTitle: optional(text),
  crmGroupId: optional(listOf(text)),
  customFields: optional(listOf((value): value is api.CustomFieldValue => flat(value) && filled(value.fieldId))),
  billingAddress: optional(isAddress),
  shippingAddress: optional(isAddress),
  contacts: optional(listOf(isContact)),
  contactPerson: optional(isContact),
  avatarUrl: (value: unknown): value is string | null | undefined => value === null || optional(text)(value),
};

function readCustomer(body: Sent<api.CustomerBody>): Partial<Customer> {
  const { avatarUrl, ...facts } = read(body, fields);
  // A media id links the picture, the address that was read changes nothing, an empty one removes it.
  if (avatarUrl === undefined || avatarUrl?.includes('/')) return facts;
  return { ...facts, avatar: filled(avatarUrl) ? filePath(avatarUrl) : undefined };
}

/** The people that a query asks for. A name is searched in all of a person's names, and among the phone numbers. */
function findCustomers(business: Kept<Business>, query: Query) {
  const rows = rowsOf(business, customers).filter(
    ({ crmGroupId }) => !query.crmGroupId || crmGroupId?.includes(query.crmGroupId),
  );
  return listPage(rows, query, {
    fullName: [
      'part',
      ({ customerDisplayName, firstName, lastName, companyName, mobile = '', phone = '' }) => [
        [customerDisplayName, firstName, lastName, companyName].filter(Boolean).join(' '),
        ...[mobile, phone],
      ],
    ],
    email: 'part',
    phone: 'part',
    mobile: 'part',
    type: 'value',
    customerCategory: 'value',
    isEmployee: 'flag',
    createDate: 'range',
  });
}

const ledgerSide = (side: 'debit' | 'credit') =>
  allowed(
    'GET_ALL_CUSTOMER',
    get(`/gl/customer/${side}/:companyId/:yearId/:accCode`, ({ business, params: { yearId, accCode } }) => ({
      itemInfo: {
        totalCurrentBalance: customerLedger(business, yearId, Number(accCode))[side],
        // As the lists of debtors and creditors have it.
        totalAmount: openSums(business, yearId, accCode)(accCode)[side],
      },
    })),
  );

const list = allowed(
  'GET_ALL_CUSTOMER',
  get('/c/:companyId/customers', ({ business, query, origin }) => {
    const { rows, ...totals } = findCustomers(business, query);
    const page = rows.map((customer) => toReadCustomer(customer, origin));
    return { data: page, itemInfo: { customers: page }, ...totals };
  }),
);

const exportToCsv = allowed(
  'GET_ALL_CUSTOMER',
  get('/customer/exportToCsv/', ({ inBusiness, user, query, origin }) => {
    const business = inBusiness(query.companyId);
    const { rows } = findCustomers(business, { ...query, page: '0', pageSize: '1000000' });
    const content = drawCsv(rows, user.lang);
    return { url: origin + filePath(storeText('customers.csv', 'text/csv; charset=utf-8', content)._id) };
  }),
);

const count = (rows: readonly Kept<Customer>[], keyOf: (row: Kept<Customer>) => string) => {
  const counts = new Map<string, number>();
  for (const row of rows) counts.set(keyOf(row), (counts.get(keyOf(row)) ?? 0) + 1);
  return [...counts].map(([_id, times]) => ({ _id, count: times }));
};

export const customerRoutes: Answers<typeof api> = {
  ...groupRoutes,
  ...noteRoutes,
  ...invitationRoutes,
  ...customFieldRoutes,
  ...customerTotalRoutes,
  getCustomerTypes: get('/c/:companyId/customers/types', () => ({ data: types })),
  getCustomerCategories: get('/c/:companyId/customers/categories', () => ({ data: categories })),
  createCustomer: allowed(
    'CREATE_CUSTOMER',
    post('/c/:companyId/customers', ({ business, user, body, origin }) => {
      const { customerDisplayName = refuse('SERVER_NAME_MISSING'), ...facts } = readCustomer(body);
      const customer = customers.put({
        type: 'INDIVIDUAL',
        isEmployee: false,
        customerCategory: 'CUSTOMER',
        crmGroupId: [],
        customFields: [],
        ...facts,
        customerDisplayName,
        _id: newId(),
        companyId: business._id,
        accCode: nextAccCode(business._id),
        createDate: now(),
      });
      logActivity(business._id, 'CUSTOMER', 'CREATE', user._id, { info: { customerDisplayName } });
      return { data: toReadCustomer(customer, origin) };
    }),
  ),
  getCustomerList: list,
  searchCustomerByName: list,
  filterSortCustomer: list,
  getCustomerDetail: allowed(
    'GET_ALL_CUSTOMER',
    get('/c/:companyId/customers/:customerId', ({ business, params, origin }) => {
      const customer = rowOf(business, customers, params.customerId);
      return { data: { ...toReadCustomer(customer, origin), comments: notesOf(customer) } };
    }),
  ),
  // One right covers both, as the same form adds and changes people.
  updateCustomer: allowed(
    'CREATE_CUSTOMER',
    patch('/c/:companyId/customers/:customerId', ({ business, user, params, body }) => {
      const before = rowOf(business, customers, params.customerId);
      const { customerDisplayName } = customers.put(before, readCustomer(body));
      logActivity(business._id, 'CUSTOMER', 'UPDATE', user._id, { info: { customerDisplayName } });
    }),
  ),
  deleteCustomer: allowed(
    'DELETE_ALL_CUSTOMER',
    del('/c/:companyId/customers/:customerId', ({ business, user, params }) => {
      const customer = rowOf(business, customers, params.customerId);
      // Their entries in the books would have no name.
      const isInBooks =
        isPosted(business._id, customer.accCode) || recordOf(business._id, 'OWNERS_EQUITY', customer.accCode);
      if (isInBooks || isNamed(customer)) {
        refuse('SERVER_CUSTOMER_IN_USE');
      }
      const { customerDisplayName } = customer;
      logActivity(business._id, 'CUSTOMER', 'DELETE', user._id, { info: { customerDisplayName } });
      customers.remove(customer);
      customerNotes.remove(isOf(customer));
      clubInvitations.remove(isOf(customer));
    }),
  ),
  getClientReports: allowed(
    'GET_ALL_CUSTOMER',
    get('/customer/report/', ({ inBusiness, query }) => {
      const business = inBusiness(query.companyId);
      const all = rowsOf(business, customers);
      return {
        report: {
          totalCount: all.length,
          totalCountByType: count(all, ({ type }) => type),
          totalCountByCategory: count(all, ({ customerCategory }) => customerCategory),
          totalCountByCrmGroupWithNames: groupsOf(business).map(({ title, count: members }) => ({
            title,
            count: members,
          })),
        },
      };
    }),
  ),
  exportCustomer: exportToCsv,
  exportCustomerCsv: exportToCsv,
  getClientDebit: ledgerSide('debit'),
  getClientCredit: ledgerSide('credit'),
};
