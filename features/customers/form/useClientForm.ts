import { useState } from 'react';
import type { CustomerType } from '@/api/customers';
import type { PhoneContact } from '@/core/platform/contacts';
import { useLongForm } from '@/core/useLongForm';
import { fromPhoneContact } from '@/features/customers/phoneContacts/phoneContacts';
import type { ClientForm } from '@/features/customers/shared/clientQueries';
import { hasNonEmptyProperty } from '@/ui/lists/filters';
import { keptOfClient } from './toCustomerBody';

const isPhoneContact = (client: ClientForm | PhoneContact): client is PhoneContact => 'id' in client;

/** The form as it opens: empty, with somebody of the phone's address book, with a person to be changed, or with a draft. */
export function toClientForm(client?: ClientForm | PhoneContact, type: CustomerType = 'INDIVIDUAL'): ClientForm {
  const empty: ClientForm = {
    type,
    isEmployee: false,
    customerCategory: 'CUSTOMER',
    customerDisplayName: '',
    crmGroupId: [],
    customFields: [],
    isShippingSame: true,
  };
  if (!client) return empty;
  if (isPhoneContact(client)) return { ...empty, ...fromPhoneContact(client) };
  return {
    ...client,
    isShippingSame: !hasNonEmptyProperty(client.shippingAddress),
    // In a draft, `avatarUrl` is the picture's id and not its address.
    uploadedImageUrl: client.uploadedImageUrl ?? (client.isDraft ? '' : (client.avatarUrl ?? '')),
  };
}

/** The person being written, and the way back to what the form has opened with. */
export function useClientForm(client?: ClientForm | PhoneContact, type?: CustomerType) {
  const [initial] = useState(() => toClientForm(client, type));
  return { initial, ...useLongForm(initial, keptOfClient) };
}
