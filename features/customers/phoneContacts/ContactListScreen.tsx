import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ClientRoutes } from '@/features/customers/AddClientStack';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ScreenFrame } from '@/ui/pages/ScreenFrame';
import { ContactsHeader } from './ContactsHeader';
import { PhoneContactList } from './PhoneContactList';

/** Begins a new customer with an entry of the phone's address book. */
export default function ContactListScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<ClientRoutes>>();
  const { params } = useRoute<RouteProp<ClientRoutes, 'ContactListScreen'>>();
  const [search, setSearch] = useState<string>();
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
        contacts={params?.contacts ?? []}
        search={search ?? ''}
        onPress={(client) => navigation.navigate('AddClientScreen', { client })}
      />
    </ScreenFrame>
  );
}
