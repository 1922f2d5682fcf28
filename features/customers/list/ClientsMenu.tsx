import { observer } from 'mobx-react-lite';
import { hasContacts } from '@/core/platform/contacts';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ClientRoutes } from '@/features/customers/AddClientStack';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import type { StackNavigation } from '@/ui/pages/pageNavigation';

interface ClientsMenuProps {
  onClose: () => void;
  navigation: StackNavigation<ClientRoutes>;
}

/** The ways from the list of people to the other pages about them. */
export const ClientsMenu = observer(function ClientsMenu({ navigation, ...sheet }: ClientsMenuProps) {
  const { t } = useTranslation();
  return (
    <ActionSheet
      {...sheet}
      title={t('PEOPLE')}
      actions={[
        { label: t('peopleGroups'), icon: 'client-groups', onPress: () => navigation.navigate('PeopleGroupsScreen') },
        { label: t('CLIENT_REPORT'), icon: 'stats', onPress: () => navigation.navigate('ClientReportScreen') },
        { label: t('CUSTOMER_CLUB'), icon: 'customer-club', onPress: () => navigation.navigate('CustomerClubScreen') },
        hasContacts &&
          businessStore.hasAuthority('CREATE_CUSTOMER') && {
            label: t('IMPORT_CONTACT'),
            icon: 'contacts',
            onPress: () => navigation.navigate('ContactListScreen'),
          },
      ]}
    />
  );
});
