import { View } from 'react-native';
import type { ClientForm } from '@/features/customers/shared/clientQueries';
import { ContactCard } from '@/features/customers/shared/ContactCard';
import { hasNonEmptyProperty } from '@/ui/lists/filters';
import { Loading } from '@/ui/waiting/Loading';

interface ClientContactsTabProps {
  clientData: ClientForm;
  isLoadingClient: boolean;
}

/** The people to talk to in a company. */
export function ClientContactsTab({ clientData, isLoadingClient }: ClientContactsTabProps) {
  if (isLoadingClient) return <Loading height={160} />;
  const contacts = [clientData.contactPerson, ...(clientData.contacts ?? [])].filter(
    (contact) => contact !== undefined,
  );
  return (
    <View style={{ gap: 12, padding: 16 }}>
      {contacts.filter(hasNonEmptyProperty).map((contact, index) => (
        <ContactCard key={index} contact={contact} />
      ))}
    </View>
  );
}
