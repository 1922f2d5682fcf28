import { readContacts, type PhoneContact } from '@/core/platform/contacts';
import type { ClientForm } from '@/features/customers/shared/clientQueries';

/** Merges entries with the same name, with all their numbers and other data. */
export function mergeContacts(contacts: readonly PhoneContact[]): PhoneContact[] {
  const namesakes = new Map<string, PhoneContact[]>();
  for (const contact of contacts) {
    if (contact.name) namesakes.set(contact.name, [...(namesakes.get(contact.name) ?? []), contact]);
  }
  return [...namesakes.values()].map((group) => {
    const first = group.find(({ phoneNumbers }) => phoneNumbers?.length) ?? group[0];
    return group.reduce((kept, other) => {
      const known = new Set(kept.phoneNumbers?.map(({ number }) => number));
      const further = other.phoneNumbers?.filter(({ number }) => !known.has(number)) ?? [];
      return {
        ...kept,
        phoneNumbers: [...(kept.phoneNumbers ?? []), ...further],
        firstName: kept.firstName || other.firstName,
        lastName: kept.lastName || other.lastName,
        company: kept.company || other.company,
        emails: kept.emails?.length ? kept.emails : other.emails,
      };
    }, first);
  });
}

/** The merged address book; empty when the user doesn't allow it or the phone doesn't give it. */
export async function loadPhoneContacts(): Promise<PhoneContact[]> {
  try {
    return mergeContacts((await readContacts()) ?? []);
  } catch {
    return [];
  }
}

const withoutSpaces = (number = '') => number.replaceAll(' ', '');

/** What an entry of the address book says of a person. The fields that it doesn't know are left out. */
export function fromPhoneContact(contact: PhoneContact): Partial<ClientForm> {
  const { namePrefix, firstName, lastName, company, emails = [], phoneNumbers = [] } = contact;
  const labelled = <T extends { label?: string }>(entries: T[], label: string) =>
    entries.find((entry) => entry.label?.toLowerCase() === label);
  const email = labelled(emails, 'work')?.email || emails[0]?.email;
  const numberOf = (entry: (typeof phoneNumbers)[number] | undefined) => withoutSpaces(entry?.number);
  const phone = numberOf(labelled(phoneNumbers, 'home')) || numberOf(phoneNumbers[0]);
  const mobile =
    numberOf(labelled(phoneNumbers, 'mobile')) || numberOf(phoneNumbers.find((entry) => numberOf(entry) !== phone));
  return {
    ...(namePrefix && { salutation: namePrefix }),
    ...(company
      ? { type: 'BUSINESS', companyName: company, customerDisplayName: company, firstName: '', lastName: '' }
      : {
          type: 'INDIVIDUAL',
          ...(firstName && { firstName }),
          ...(lastName && { lastName }),
          customerDisplayName: [firstName, lastName].filter(Boolean).join(' ').trim(),
        }),
    ...(email && { email }),
    ...(phone && { phone }),
    ...(mobile && { mobile }),
  };
}

/**
 * Empties the fields that an address book entry has filled in, so that the next person doesn't get them. Fields that
 * the user has changed since stay.
 */
export const withoutEntry = (form: ClientForm, entry: Partial<ClientForm>): Partial<ClientForm> =>
  Object.fromEntries(
    Object.entries(entry)
      .filter(([field, value]) => form[field as keyof ClientForm] === value)
      .map(([field]) => [field, '']),
  );
