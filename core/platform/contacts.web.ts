import type { PhoneContact } from './contacts';

/** What browsers on phones offer: the user picks the entries that the page may see. */
interface ContactPicker {
  select: (
    fields: ('name' | 'email' | 'tel')[],
    options: { multiple: boolean },
  ) => Promise<{ name?: string[]; email?: string[]; tel?: string[] }[]>;
}

const { contacts } = navigator as { contacts?: ContactPicker };

export const hasContacts: boolean = typeof contacts?.select === 'function';

/** The entries that the user picks; nothing when the browser has no address book. */
export async function readContacts(): Promise<PhoneContact[] | undefined> {
  if (!hasContacts) return undefined;
  const picked = await contacts!.select(['name', 'email', 'tel'], { multiple: true });
  return picked.map(({ name, email, tel }, index) => ({
    id: String(index),
    name: name?.[0],
    firstName: name?.[0],
    emails: email?.map((address) => ({ email: address })),
    phoneNumbers: tel?.map((number) => ({ number })),
  }));
}
