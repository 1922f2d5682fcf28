import type { CustomerAddress, CustomerBody, CustomerContact, CustomFieldValue } from '@/api/customers';
import { layChanges } from '@/core/request/layChanges';
import type { ClientForm } from '@/features/customers/shared/clientQueries';
import { hasValue } from '@/features/customers/shared/customFieldQueries';
import { categoryOfColleague, internalCategories } from './categories';

export const emptyAddress: CustomerAddress = {
  street1: '',
  street2: '',
  city: '',
  countryRegion: '',
  state: '',
  zipCode: '',
  phone: '',
};

const textOf = (value: string | null | undefined) => (value?.trim() && value !== 'RATHER_NOT_SAY' ? value : undefined);

/** Left out when blank, unless the server holds a value that has to be emptied. */
const text = (typed?: string, opened?: string) => textOf(typed) ?? (textOf(opened) && '');
const asTyped = <Value>(typed: Value) => typed;

function toContact({ salutation, ...contact }: CustomerContact): CustomerContact {
  const title = textOf(salutation);
  return title ? { salutation: title, ...contact } : contact;
}

/** The sender adds the business. */
type FormField = Exclude<keyof CustomerBody, 'companyId'>;

/** How each field is sent, depending on the form, on what the server had, and on the other fields. */
const bodyFields: {
  [Field in FormField]: (
    typed: CustomerBody[Field],
    opened: CustomerBody[Field],
    form: ClientForm,
  ) => CustomerBody[Field];
} = {
  type: (type = 'INDIVIDUAL') => type,
  isEmployee: (isEmployee = false) => isEmployee,
  customerCategory: (category, _opened, { isEmployee }) => {
    if (isEmployee) return categoryOfColleague(category);
    return category && !internalCategories.includes(category) ? category : 'CUSTOMER';
  },
  salutation: text,
  firstName: asTyped,
  lastName: asTyped,
  companyName: text,
  customerDisplayName: asTyped,
  email: text,
  phone: text,
  mobile: text,
  nationalId: text,
  economicId: text,
  employeeTitle: text,
  avatarUrl: (id, opened) => textOf(id) ?? (textOf(opened) && null),
  crmGroupId: asTyped,
  customFields: (fields) => fields?.filter(hasValue),
  billingAddress: (address) => ({ ...emptyAddress, ...address }),
  shippingAddress: (address, _opened, { isShippingSame }) => ({
    ...emptyAddress,
    ...(isShippingSame ? undefined : address),
  }),
  contacts: (contacts = [], _opened, { type }) => (type === 'BUSINESS' ? contacts.map(toContact) : undefined),
  contactPerson: asTyped,
};

/** What a form sends of a person. `opened` is what the server had when the form was filled. */
export function toCustomerBody(form: ClientForm, opened?: ClientForm): CustomerBody {
  const valueOf = <Field extends FormField>(field: Field) => bodyFields[field](form[field], opened?.[field], form);
  const fields = Object.keys(bodyFields) as FormField[];
  return Object.fromEntries(fields.map((field) => [field, valueOf(field)]).filter(([, value]) => value !== undefined));
}

/** What is stored of a form. A field of the business that was emptied, or switched on and off again, has no value. */
export function keptOfClient(form: ClientForm) {
  const { customFields, ...body } = toCustomerBody(form);
  return { ...body, customFields: customFields?.filter(({ value }) => value) };
}

/** With its groups and values by their ids, of which each can be changed by itself. */
const byIds = ({ crmGroupId = [], customFields = [], ...body }: CustomerBody) => ({
  ...body,
  crmGroupId: Object.fromEntries(crmGroupId.map((id) => [id, id])) as Record<string, string | undefined>,
  customFields: Object.fromEntries(customFields.map((field) => [field.fieldId, field])) as Record<
    string,
    CustomFieldValue | undefined
  >,
});

const present = <T>(values: Record<string, T | undefined>) =>
  Object.values(values).filter((value) => value !== undefined);

/** The body for a person whom colleagues change too: the newest record with what was changed in the form since `opened`. */
export function toUpdateBody(form: ClientForm, opened: ClientForm, newest: ClientForm): CustomerBody {
  const changed = layChanges(
    byIds(toCustomerBody(newest)),
    byIds(toCustomerBody(opened)),
    byIds(toCustomerBody(form, opened)),
  );
  return { ...changed, crmGroupId: present(changed.crmGroupId), customFields: present(changed.customFields) };
}
