import type { CustomerAddress, CustomerBody, CustomerContact, CustomFieldValue } from '@/api/customers';
import { layChanges } from '@/core/request/layChanges';
import type { ClientForm } from '@/features/customers/shared/clientQueries';
import { hasValue } from '@/features/customers/shared/customFieldQueries';

export const emptyAddress: CustomerAddress = {
  street1: '',
  street2: '',
  city: '',
  countryRegion: '',
  state: '',
  zipCode: '',
  phone: '',
};

const asTyped = ['firstName', 'lastName', 'customerDisplayName', 'crmGroupId', 'contactPerson'] as const;

/** Left out when they are blank, unless they have to be emptied. */
const optionalTexts = [
  'email',
  'phone',
  'mobile',
  'companyName',
  'nationalId',
  'economicId',
  'employeeTitle',
  'avatarUrl',
  'salutation',
] as const;

const textOf = (value: string | null | undefined) => (value?.trim() && value !== 'RATHER_NOT_SAY' ? value : undefined);

function toContact({ salutation, ...contact }: CustomerContact): CustomerContact {
  const title = textOf(salutation);
  return title ? { salutation: title, ...contact } : contact;
}

/**
 * What the form sends of a person. `opened` is what the server had when the form was filled: without being told, it would
 * keep what has been emptied since.
 */
export function toCustomerBody(form: ClientForm, opened?: ClientForm): CustomerBody {
  const body: CustomerBody = {
    type: form.type ?? 'INDIVIDUAL',
    isEmployee: form.isEmployee ?? false,
    customerCategory: form.customerCategory || (form.isEmployee ? 'EMPLOYEE' : 'CUSTOMER'),
    billingAddress: { ...emptyAddress, ...form.billingAddress },
    shippingAddress: { ...emptyAddress, ...(form.isShippingSame ? undefined : form.shippingAddress) },
  };
  for (const field of asTyped) if (form[field] !== undefined) Object.assign(body, { [field]: form[field] });
  for (const field of optionalTexts) {
    const text = textOf(form[field]);
    if (text) body[field] = text;
    else if (textOf(opened?.[field])) Object.assign(body, { [field]: field === 'avatarUrl' ? null : '' });
  }
  if (form.customFields) body.customFields = form.customFields.filter(hasValue);
  if (body.type === 'BUSINESS') body.contacts = (form.contacts ?? []).map(toContact);
  return body;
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
