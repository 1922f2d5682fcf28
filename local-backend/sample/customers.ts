import type { CustomFieldType } from '@/api/customers';
import { crmGroups, customerNotes, customers, type Customer } from '@/local-backend/customers';
import { customFields, toDefinition } from '@/local-backend/customFields';
import { rowsOf } from '@/local-backend/server/businesses';
import { DAY, now } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import { nextAccCode } from '@/local-backend/subLedgers';
import type { Shop } from './shop';

/** Each is known by a name, or by a name and what else is told of them. */
export function addCustomers({ business }: Shop, people: (string | (Partial<Customer> & { name: string }))[]) {
  for (const [index, person] of people.entries()) {
    const { name, ...facts } = typeof person === 'string' ? { name: person } : person;
    customers.put({
      type: 'INDIVIDUAL',
      isEmployee: false,
      customerCategory: 'CUSTOMER',
      mobile: `0912555${String(1000 + index * 37).slice(0, 4)}`,
      crmGroupId: [],
      customFields: [],
      ...facts,
      customerDisplayName: name,
      _id: newId(),
      companyId: business._id,
      accCode: nextAccCode(business._id),
      createDate: now() - (people.length - index) * 9 * DAY,
    });
  }
}

/** Gives the group and gives its id. */
export const addGroup = ({ business }: Shop, title: string) =>
  crmGroups.put({ _id: newId(), companyId: business._id, title })._id;

/** A field of the business's own, as it stands on a person with this value. */
export function addCustomField(
  { business }: Shop,
  name: string,
  type: CustomFieldType,
  value: string | number | boolean,
) {
  const field = customFields.put({ _id: newId(), companyId: business._id, useCase: 'CUSTOMER', name, type });
  return { ...toDefinition(field), value };
}

export function addNote({ business }: Shop, name: string, creatorId: string, description: string) {
  const customer = rowsOf(business, customers).find(({ customerDisplayName }) => customerDisplayName === name)!;
  const note = { companyId: business._id, customerId: customer._id, creatorId, description };
  customerNotes.put({ _id: newId(), createDate: now() - 3 * DAY, ...note });
}
