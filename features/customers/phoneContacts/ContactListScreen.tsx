/*
 * Shows the phone's entries with a header that turns into a search box. The entries come from the
 * route's params or else from loadPhoneContacts, and the text typed in the header narrows the list
 * below. A pressed entry goes on to AddClientScreen as it is, not yet turned into form fields.
 */
import { useEffect, useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ClientRoutes } from '@/features/customers/AddClientStack';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import { ContactsHeader } from './ContactsHeader';
import { PhoneContactList } from './PhoneContactList';
import { loadPhoneContacts } from './phoneContacts';

/** Begins a new person with an entry of the phone's address book, or of those that it is given. */
export default function ContactListScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<ClientRoutes>>();
  const { params } = useRoute<RouteProp<ClientRoutes, 'ContactListScreen'>>();
  const [search, setSearch] = useState<string>();
  const [contacts, setContacts] = useState(params?.contacts);
  useEffect(() => {
    // Runs once at most: a refused or failed reading gives an empty array, which is truthy, so the
    // list shows its empty state and nothing is read again.
    if (!contacts) void loadPhoneContacts().then(setContacts);
  }, [contacts]);
  return (
    <ScreenFrame>
      <ContactsHeader
        title={t('SELECT_CONTACT')}
        placeholder={t('SEARCH')}
        search={search}
        setSearch={setSearch}
        goBack={() => navigation.goBack()}
      />
      <PhoneContactList
        contacts={contacts}
        search={search ?? ''}
        onPress={(client) => navigation.navigate('AddClientScreen', { client })}
      />
    </ScreenFrame>
  );
}
