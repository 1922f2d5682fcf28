import type * as api from '@/api/customers';
import { findNode, slugsOf } from '@/features/accounting/shared/coaTree';
import { chartOf, storedChart, yearOf } from './books/charts';
import type { customerTotalRoutes } from './customerTotals';
import type { customFieldRoutes } from './customFields';
import { businessFor, logActivity, rowOf, rowsOf, type Business } from './server/businesses';
import { now } from './server/clock';
import { filePath, storeText } from './server/files';
import { email, filled, listOf, oneOf, optional, read, record, text, type Query } from './server/input';
import { listPage } from './server/lists';
import { collection, newId, type Collection, type Kept } from './server/records';
import { refuse } from './server/refusal';
import { allowed, del, get, patch, post, put, type Answers } from './server/router';
import { holdsSubLedgers, nextAccCode, recordOf } from './books/subLedgers';
import { isPosted, linesOf, totalsOf, type PostedLine } from './books/vouchers';

export interface Customer extends Omit<api.Customer, 'avatarUrl' | 'accCode' | 'createDate' | 'comments'> {
  /** The path of the picture on this server. */
  avatar?: string;
  accCode: number;
  createDate: number;
  /** The token in the link by which the customer fills in their own record. */
  rfiToken?: string;
}

export const customers = collection<Customer>('customers');
export const crmGroups = collection<api.CrmGroup & { companyId: string }>('crmGroups');
export const customerNotes = collection<
  Omit<api.CustomerComment, 'id'> & { _id: string; companyId: string; customerId: string }
>('customerNotes');
const clubInvitations = collection<api.ClubInvitation & { companyId: string; customerId: string }>('clubInvitations');

holdsSubLedgers('CUSTOMER', (companyId) =>
  rowsOf({ _id: companyId }, customers).map(({ accCode, customerDisplayName }) => ({
    accCode,
    title: customerDisplayName,
  })),
);

const documents: Collection<{ _id: string; customerId?: string }>[] = [];

/** For a list whose records name a customer: nobody who is named can be deleted. */
export function namesCustomers<Rows>(rows: Rows): Rows {
  documents.push(rows as Collection<{ _id: string; customerId?: string }>);
  return rows;
}

const types: api.CustomerType[] = ['INDIVIDUAL', 'BUSINESS'];
const categories = ['CUSTOMER', 'EMPLOYEE', 'PARTNER', 'INVESTOR', 'OTHER'];

const textsOf = (...names: string[]) => Object.fromEntries(names.map((name) => [name, optional(text)]));
const isAddress = (value: unknown): value is api.CustomerAddress =>
  record(value) && Object.values(value).every((part) => text(part));

/** What a form may write. Whatever else it sends is left out. */
const fields = {
  type: optional(oneOf(...types)),
  isEmployee: optional((value): value is boolean => typeof value === 'boolean'),
  customerCategory: optional(text),
  customerDisplayName: optional(filled),
  ...(textsOf(
    'salutation',
    'firstName',
    'lastName',
    'companyName',
    'email',
    'phone',
    'mobile',
    'nationalId',
    'economicId',
    'employeeTitle',
  ) as Record<'salutation' | 'firstName' | 'lastName' | 'companyName' | 'email', ReturnType<typeof optional<string>>>),
  crmGroupId: optional(listOf(text)),
  customFields: optional(listOf((value): value is api.CustomFieldValue => record(value) && filled(value.fieldId))),
  billingAddress: optional(isAddress),
  shippingAddress: optional(isAddress),
  contacts: optional(
    listOf((value): value is api.CustomerContact => record(value) && filled(value.firstName) && filled(value.lastName)),
  ),
};

const readCustomer = (body: unknown) => read(body, fields) as Partial<Omit<Customer, '_id'>>;

/** The sent picture: a media id links it, the address that was read changes nothing, an empty one removes it. */
function pictureOf(body: unknown): { avatar?: string } {
  const { avatarUrl } = body as { avatarUrl?: unknown };
  if (avatarUrl === undefined || (text(avatarUrl) && avatarUrl.includes('/'))) return {};
  return { avatar: filled(avatarUrl) ? filePath(avatarUrl) : undefined };
}

const notesOf = (customer: { _id: string }) =>
  customerNotes
    .filter(({ customerId }) => customerId === customer._id)
    .map(({ _id, creatorId, createDate, description }) => ({ id: _id, creatorId, createDate, description }))
    .toReversed();

export function toReadCustomer({ avatar, rfiToken, ...customer }: Kept<Customer>, origin: string): api.Customer {
  return {
    ...(customer as Omit<Customer, 'avatar' | 'rfiToken'>),
    avatarUrl: avatar ? origin + avatar : '',
    rfiUpdatable: Boolean(rfiToken),
  };
}

/** The people that a query asks for. A name is searched in all of a person's names. */
function findCustomers(business: Kept<Business>, query: Query) {
  const rows = rowsOf(business, customers)
    .filter(({ crmGroupId }) => !query.crmGroupId || crmGroupId?.includes(query.crmGroupId))
    .map((customer) => ({
      ...customer,
      fullName: [customer.customerDisplayName, customer.firstName, customer.lastName, customer.companyName]
        .filter(Boolean)
        .join(' '),
    }));
  const { rows: page, ...totals } = listPage(rows, query, {
    fullName: 'part',
    email: 'part',
    phone: 'part',
    mobile: 'part',
    type: 'value',
    customerCategory: 'value',
    isEmployee: 'flag',
    createDate: 'range',
  });
  return { rows: page.map(({ fullName: _fullName, ...customer }) => customer), ...totals };
}

const isOf = (customer: { _id: string }) => (row: { customerId?: string }) => row.customerId === customer._id;

/** The two sides of a customer's account in a financial year: what they owe, and what came for it. */
export function customerLedger(business: Kept<Business>, yearId: string, accCode: number) {
  const chart = chartOf(business._id, yearOf(business, yearId)._id);
  // An owner's shares stand under the same code.
  const isTheirs = (line: PostedLine) =>
    line.accountSlug2 === String(accCode) && findNode(chart, slugsOf(line))?.accountType === 'CUSTOMER';
  const { totalDebit: debit, totalCredit: credit } = totalsOf(linesOf(business._id, yearId, isTheirs), 'DEBIT');
  return { debit, credit };
}

/** What a customer owes or is owed, as the lists of debtors and creditors have it. */
function openSum({ _id }: Kept<Business>, yearId: string, accCode: string, side: 'debit' | 'credit'): number {
  const role = side === 'debit' ? 'INVOICE_ACCOUNTS_RECEIVABLE' : 'PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE';
  const account = slugsOf(storedChart(_id, yearId).paths[role]).join('/');
  const lines = linesOf(_id, yearId, (line) => line.accountSlug2 === accCode && slugsOf(line).join('/') === account);
  return Math.max(0, totalsOf(lines, side === 'debit' ? 'DEBIT' : 'CREDIT').currentBalance);
}

const ledgerSide = (side: 'debit' | 'credit') =>
  allowed(
    'GET_ALL_CUSTOMER',
    get(`/gl/customer/${side}/:companyId/:yearId/:accCode`, ({ business, params: { yearId, accCode } }) => ({
      itemInfo: {
        totalCurrentBalance: customerLedger(business, yearId, Number(accCode))[side],
        totalAmount: openSum(business, yearId, accCode, side),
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

const csvColumns = [
  'customerDisplayName',
  'type',
  'customerCategory',
  'mobile',
  'phone',
  'email',
  'nationalId',
] as const;

/** A cell that no spreadsheet takes for a formula. */
function csvCell(value: string | undefined): string {
  const cell = value ?? '';
  return `"${(/^[=+\-@\t\r]/.test(cell) ? `'${cell}` : cell).replaceAll('"', '""')}"`;
}

const exportToCsv = get('/customer/exportToCsv/', ({ user, query, origin }) => {
  const business = businessFor(user, query.companyId, 'GET_ALL_CUSTOMER');
  const { rows } = findCustomers(business, { ...query, page: '0', pageSize: '1000000' });
  const lines = [csvColumns, ...rows.map((row) => csvColumns.map((column) => row[column]))];
  // The mark at its head tells spreadsheets that the letters are UTF-8.
  const content = `\uFEFF${lines.map((line) => line.map(csvCell).join(',')).join('\r\n')}\r\n`;
  return { url: origin + filePath(storeText('customers.csv', 'text/csv; charset=utf-8', content)._id) };
});

const count = (rows: readonly Kept<Customer>[], keyOf: (row: Kept<Customer>) => string) => {
  const counts = new Map<string, number>();
  for (const row of rows) counts.set(keyOf(row), (counts.get(keyOf(row)) ?? 0) + 1);
  return [...counts].map(([_id, times]) => ({ _id, count: times }));
};

const groupsOf = (business: Kept<Business>) =>
  rowsOf(business, crmGroups).map(({ _id, title }) => ({
    _id,
    title,
    count: rowsOf(business, customers).filter(({ crmGroupId }) => crmGroupId?.includes(_id)).length,
  }));

export const customerRoutes: Answers<typeof api, keyof typeof customFieldRoutes | keyof typeof customerTotalRoutes> = {
  getCustomerTypes: get('/c/:companyId/customers/types', () => ({ data: types })),
  getCustomerCategories: get('/c/:companyId/customers/categories', () => ({ data: categories })),
  createCustomer: allowed(
    'CREATE_CUSTOMER',
    post('/c/:companyId/customers', ({ business, user, body, origin }) => {
      const { customerDisplayName } = read(body, { customerDisplayName: filled }, 'SERVER_NAME_MISSING');
      const customer = customers.put({
        type: 'INDIVIDUAL',
        isEmployee: false,
        customerCategory: 'CUSTOMER',
        crmGroupId: [],
        customFields: [],
        ...readCustomer(body),
        ...pictureOf(body),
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
  // The form that adds people is also the one that changes them.
  updateCustomer: allowed(
    'CREATE_CUSTOMER',
    patch('/c/:companyId/customers/:customerId', ({ business, user, params, body }) => {
      const changes = { ...readCustomer(body), ...pictureOf(body) };
      const { customerDisplayName } = customers.put(rowOf(business, customers, params.customerId), changes);
      logActivity(business._id, 'CUSTOMER', 'UPDATE', user._id, { info: { customerDisplayName } });
    }),
  ),
  deleteCustomer: allowed(
    'DELETE_ALL_CUSTOMER',
    del('/c/:companyId/customers/:customerId', ({ business, user, params }) => {
      const customer = rowOf(business, customers, params.customerId);
      // Their figures would lose their owner.
      const isInBooks =
        isPosted(business._id, customer.accCode) || recordOf(business._id, 'OWNERS_EQUITY', customer.accCode);
      if (isInBooks || documents.some((rows) => rows.some(isOf(customer)))) {
        refuse('SERVER_CUSTOMER_IN_USE');
      }
      customers.remove(customer);
      customerNotes.remove(isOf(customer));
      clubInvitations.remove(isOf(customer));
      const { customerDisplayName } = customer;
      logActivity(business._id, 'CUSTOMER', 'DELETE', user._id, { info: { customerDisplayName } });
    }),
  ),
  getClientReports: get('/customer/report/', ({ user, query }) => {
    const business = businessFor(user, query.companyId, 'GET_ALL_CUSTOMER');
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
  exportCustomer: exportToCsv,
  exportCustomerCsv: exportToCsv,
  getClientDebit: ledgerSide('debit'),
  getClientCredit: ledgerSide('credit'),

  getCRMGroupList: allowed(
    'GET_ALL_CUSTOMER',
    get('/crmgroup/list/:companyId/', ({ business }) => ({ itemInfo: groupsOf(business) })),
  ),
  createCRMGroup: allowed(
    'CREATE_CUSTOMER',
    post('/crmgroup/create/:companyId/', ({ business, body }) => {
      const { title } = read(body, { title: text });
      return { itemInfo: { _id: crmGroups.put({ _id: newId(), companyId: business._id, title })._id } };
    }),
  ),
  updateCRMGroup: allowed(
    'CREATE_CUSTOMER',
    put('/crmgroup/update/:companyId/:groupId', ({ business, params, body }) => {
      crmGroups.put(rowOf(business, crmGroups, params.groupId), read(body, { title: text }));
    }),
  ),
  deleteCRMGroup: allowed(
    'CREATE_CUSTOMER',
    del('/crmgroup/delete/:companyId/:groupId', ({ business, params }) => {
      const { _id } = rowOf(business, crmGroups, params.groupId);
      crmGroups.remove({ _id });
      for (const customer of rowsOf(business, customers).filter(({ crmGroupId }) => crmGroupId?.includes(_id))) {
        customers.put(customer, { crmGroupId: customer.crmGroupId?.filter((id) => id !== _id) });
      }
    }),
  ),

  createCustomerComment: allowed(
    'GET_ALL_CUSTOMER',
    post('/c/:companyId/customers/:customerId/comments', ({ business, user, params, body }) => {
      customerNotes.put({
        _id: newId(),
        companyId: business._id,
        customerId: rowOf(business, customers, params.customerId)._id,
        creatorId: user._id,
        createDate: now(),
        ...read(body, { description: filled }),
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
    'GET_ALL_CUSTOMER',
    patch('/c/:companyId/customers/:customerId/comments/:noteId', ({ business, params, body }) => {
      customerNotes.put(rowOf(business, customerNotes, params.noteId), read(body, { description: filled }));
    }),
  ),
  deleteCustomerComment: allowed(
    'GET_ALL_CUSTOMER',
    del('/c/:companyId/customers/:customerId/comments/:noteId', ({ business, params }) => {
      customerNotes.remove(rowOf(business, customerNotes, params.noteId));
    }),
  ),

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
};
