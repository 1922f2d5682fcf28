/** An entry of the phone's address book. Labels are free texts, such as "work", "home" or "mobile". */
export interface PhoneContact {
  id: string;
  name?: string;
  firstName?: string;
  lastName?: string;
  company?: string;
  namePrefix?: string;
  emails?: { email?: string; label?: string }[];
  phoneNumbers?: { number?: string; label?: string }[];
}

/** Whether this device lets an app see an address book at all. */
export const hasContacts: boolean = true;

const given = (text: string | null | undefined) => text || undefined;

/** The whole address book; nothing when the user doesn't allow it. */
export async function readContacts(): Promise<PhoneContact[] | undefined> {
  const { Contact, ContactField, requestPermissionsAsync } = await import('expo-contacts');
  if (!(await requestPermissionsAsync()).granted) return undefined;
  const entries = await Contact.getAllDetails([
    ContactField.FULL_NAME,
    ContactField.GIVEN_NAME,
    ContactField.FAMILY_NAME,
    ContactField.PREFIX,
    ContactField.COMPANY,
    ContactField.EMAILS,
    ContactField.PHONES,
  ]);
  return entries.map(({ id, fullName, givenName, familyName, company, prefix, emails, phones }) => ({
    id,
    name: given(fullName),
    firstName: given(givenName),
    lastName: given(familyName),
    company: given(company),
    namePrefix: given(prefix),
    emails: emails?.map(({ address, label }) => ({ email: address, label })),
    phoneNumbers: phones?.map(({ number, label }) => ({ number, label })),
  }));
}
