import { fromPhoneContact, mergeContacts, withoutEntry } from '@/features/customers/phoneContacts/phoneContacts';
import type { ClientForm } from '@/features/customers/shared/clientQueries';
import { emptyAddress, toCustomerBody, toUpdateBody } from './toCustomerBody';
import { toClientForm } from './useClientForm';

const address = { ...emptyAddress, street1: 'ونک', city: 'تهران' };
const field = (fieldId: string, value: string | number | boolean | null) =>
  ({ fieldId, name: fieldId, type: 'TEXT', value }) as const;
const contact = { salutation: 'RATHER_NOT_SAY', firstName: 'Sara', lastName: 'Rad', email: '' };

const person: ClientForm = { type: 'INDIVIDUAL', customerDisplayName: 'Sara' };
const company: ClientForm = { type: 'BUSINESS', customerDisplayName: 'Rad' };

test.each<[string, ClientForm, ClientForm | undefined, object]>([
  [
    'a new person has a category and two empty addresses',
    toClientForm(undefined, 'INDIVIDUAL'),
    undefined,
    {
      type: 'INDIVIDUAL',
      isEmployee: false,
      customerCategory: 'CUSTOMER',
      customerDisplayName: '',
      crmGroupId: [],
      customFields: [],
      billingAddress: emptyAddress,
      shippingAddress: emptyAddress,
    },
  ],
  [
    'blank texts are left out, others go as typed',
    { ...person, email: ' ', phone: ' 021 ', salutation: 'RATHER_NOT_SAY', avatarUrl: '' },
    undefined,
    { phone: ' 021 ', email: undefined, salutation: undefined, avatarUrl: undefined },
  ],
  [
    'what the opened record had and is empty now is sent as empty',
    { ...person, email: '', phone: '021', salutation: 'RATHER_NOT_SAY', avatarUrl: '' },
    { ...person, email: 'a@b.ir', phone: '021', mobile: '0912', salutation: 'MS', avatarUrl: 'http://x/1.png' },
    { email: '', phone: '021', mobile: '', salutation: '', avatarUrl: null },
  ],
  ['a person has no contact people', { ...person, contacts: [contact] }, undefined, { contacts: undefined }],
  [
    'a company’s contact people may have no title',
    { ...company, contacts: [contact, { ...contact, salutation: 'MS' }] },
    undefined,
    {
      contacts: [
        { firstName: 'Sara', lastName: 'Rad', email: '' },
        { ...contact, salutation: 'MS' },
      ],
    },
  ],
  [
    'false and 0 are values of custom fields, blanks are not',
    {
      ...person,
      customFields: [field('a', false), field('b', 0), field('c', ' '), field('d', null), field('e', ' x')],
    },
    undefined,
    { customFields: [field('a', false), field('b', 0), field('e', ' x')] },
  ],
  [
    'with one address for everything, the other one stays behind',
    { ...person, billingAddress: address, shippingAddress: address, isShippingSame: true },
    undefined,
    { billingAddress: address, shippingAddress: emptyAddress },
  ],
  [
    'what only this device knows is not sent',
    { ...person, isDraft: true, uniqueId: 1, uploadedImageUrl: 'x', isShippingSame: false, opened: person },
    undefined,
    {
      isDraft: undefined,
      uniqueId: undefined,
      uploadedImageUrl: undefined,
      isShippingSame: undefined,
      opened: undefined,
    },
  ],
])('%s', (_, form, opened, expected) => {
  const body = toCustomerBody(form, opened);
  expect(body).toEqual({ ...body, ...expected });
});

test('an update changes only what was changed in the form, also within groups, fields and addresses', () => {
  const opened: ClientForm = {
    ...company,
    email: 'old@b.ir',
    phone: '021',
    crmGroupId: ['1', '2'],
    customFields: [field('a', 'old'), field('b', false)],
    billingAddress: address,
  };
  const newest: ClientForm = {
    ...opened,
    phone: '022',
    crmGroupId: ['1', '2', '3'],
    customFields: [field('a', 'old'), field('b', true), field('c', 'theirs')],
    billingAddress: { ...address, phone: '023' },
    shippingAddress: address,
  };
  const form: ClientForm = {
    ...toClientForm(opened),
    email: '',
    crmGroupId: ['2', '4'],
    customFields: [field('a', 'mine'), field('b', false)],
    billingAddress: { ...address, street1: 'تجریش' },
  };
  expect(toUpdateBody(form, opened, newest)).toEqual({
    ...toCustomerBody(newest),
    email: '',
    crmGroupId: ['2', '3', '4'],
    customFields: [field('a', 'mine'), field('b', true), field('c', 'theirs')],
    billingAddress: { ...address, street1: 'تجریش', phone: '023' },
  });
});

test('entries of the address book with one name become one, which knows what each of them knew', () => {
  const merged = mergeContacts([
    { id: '1', name: 'Ali', emails: [] },
    { id: '2', name: 'Sara' },
    { id: '3', name: 'Ali', phoneNumbers: [{ number: '1' }], firstName: 'Ali' },
    { id: '4' },
    { id: '5', name: 'Ali', phoneNumbers: [{ number: '1' }, { number: '2' }], firstName: 'A.', company: 'Rad' },
    { id: '6', name: 'Ali', emails: [{ email: 'a@b.ir' }] },
  ]);
  expect(merged).toMatchObject([
    {
      id: '3',
      firstName: 'Ali',
      company: 'Rad',
      phoneNumbers: [{ number: '1' }, { number: '2' }],
      emails: [{ email: 'a@b.ir' }],
    },
    { id: '2' },
  ]);
});

const numbers = (...entries: [number: string, label?: string][]) =>
  entries.map(([number, label]) => ({ number, label }));

test.each<[string, Parameters<typeof fromPhoneContact>[0], object]>([
  [
    'a single number without a label is the phone',
    { id: '1', firstName: 'Ali', lastName: 'Rad', phoneNumbers: numbers(['021 88-77']) },
    { type: 'INDIVIDUAL', firstName: 'Ali', lastName: 'Rad', customerDisplayName: 'Ali Rad', phone: '02188-77' },
  ],
  [
    'a single mobile number is both',
    { id: '1', firstName: 'Ali', phoneNumbers: numbers(['+98 912', 'Mobile']) },
    { type: 'INDIVIDUAL', firstName: 'Ali', customerDisplayName: 'Ali', phone: '+98912', mobile: '+98912' },
  ],
  [
    'labels choose among several, and a company gives its name',
    {
      id: '1',
      firstName: 'Ali',
      company: 'Rad',
      namePrefix: 'Dr.',
      phoneNumbers: numbers(['1', 'work'], ['2', 'HOME']),
      emails: [{ email: 'a@b.ir' }, { email: 'w@b.ir', label: 'Work' }],
    },
    {
      salutation: 'Dr.',
      type: 'BUSINESS',
      companyName: 'Rad',
      customerDisplayName: 'Rad',
      firstName: '',
      lastName: '',
      email: 'w@b.ir',
      phone: '2',
      mobile: '1',
    },
  ],
])('%s', (_, entry, expected) => {
  expect(fromPhoneContact(entry)).toEqual(expected);
});

test('another entry leaves nothing of the one before, but what was typed', () => {
  const entry = { type: 'INDIVIDUAL', phone: '021', mobile: '0912' } as const;
  expect(withoutEntry({ ...entry, mobile: '0935', email: 'sara@mail.example' }, entry)).toEqual({
    type: '',
    phone: '',
  });
});
