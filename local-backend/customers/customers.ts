import type * as api from '@/api/customers';
import { holdsSubLedgers } from '@/local-backend/books/subLedgers';
import { openLines } from '@/local-backend/books/people';
import { isOnKind, totalsOf } from '@/local-backend/books/vouchers';
import { rowsOf, type Business } from '@/local-backend/server/businesses';
import { collection, type Collection, type Kept } from '@/local-backend/server/records';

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
export const clubInvitations = collection<api.ClubInvitation & { companyId: string; customerId: string }>(
  'clubInvitations',
);

const customersByCode = customers.groupBy(({ companyId, accCode }) => `${companyId} ${accCode}`);

holdsSubLedgers('CUSTOMER', (companyId, code) =>
  (code ? customersByCode(`${companyId} ${code}`) : rowsOf({ _id: companyId }, customers)).map(
    ({ accCode, customerDisplayName }) => ({ accCode, title: customerDisplayName }),
  ),
);

/** For rows that name a customer. */
export const isOf = (customer: { _id: string }) => (row: { customerId?: string }) => row.customerId === customer._id;

const documents: Collection<{ _id: string; customerId?: string }>[] = [];

/** For a list whose records name a customer: nobody who is named can be deleted. */
export function namesCustomers<Rows>(rows: Rows): Rows {
  documents.push(rows as Collection<{ _id: string; customerId?: string }>);
  return rows;
}

export const isNamed = (customer: { _id: string }) => documents.some((rows) => rows.some(isOf(customer)));

export function toReadCustomer({ avatar, rfiToken, ...customer }: Kept<Customer>, origin: string): api.Customer {
  return {
    ...(customer as Omit<Customer, 'avatar' | 'rfiToken'>),
    avatarUrl: avatar ? origin + avatar : '',
    rfiUpdatable: Boolean(rfiToken),
  };
}

const addresseeFields = [
  'type',
  'salutation',
  'firstName',
  'lastName',
  'companyName',
  'customerDisplayName',
  'billingAddress',
  'shippingAddress',
] as const;

/** What a document keeps of a customer as it was when it was sent. */
export type Addressee = Pick<Customer, (typeof addresseeFields)[number]>;

export const addresseeOf = (record: Kept<Addressee>) =>
  Object.fromEntries(addresseeFields.map((field) => [field, record[field]])) as unknown as Addressee;

/** A customer as a document has them: how they can be reached is what holds now. */
export const toReadAddressee = (customer: Kept<Customer>, kept: Kept<Addressee> | undefined, origin: string) => ({
  ...toReadCustomer(customer, origin),
  // Fields that were empty then stay empty, whatever the customer's record has now.
  ...(kept && addresseeOf(kept)),
});

/** The two sides of a customer's account in a financial year: what they owe, and what came for it. */
export function customerLedger(business: Kept<Business>, yearId: string, accCode: number) {
  // An owner's shares have the same code, and are no debt.
  const lines = openLines(business, yearId, isOnKind('CUSTOMER'), String(accCode));
  const { totalDebit: debit, totalCredit: credit } = totalsOf(lines, 'DEBIT');
  return { debit, credit };
}
