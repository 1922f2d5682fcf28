import type { CrmGroup, CustomerType } from '@/api/customers';
import type { PhoneContact } from '@/core/platform/contacts';
import { businessStore } from '@/core/stores/business';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import { stackOf } from '@/ui/pages/stackOf';
import type { ClientForm } from './shared/clientQueries';

export type ClientRoutes = {
  AddClientScreen: { client?: ClientForm | PhoneContact; type?: CustomerType } | undefined;
  ContactListScreen: { contacts?: PhoneContact[] } | undefined;
  ClientDetailsScreen: { clientData?: ClientForm; groupList?: CrmGroup[] } | undefined;
  ClientReportScreen: undefined;
  ClientsScreen: { createIsVisible?: boolean } | undefined;
  PeopleGroupsScreen: undefined;
  CustomerClubScreen: undefined;
};

/** The business's customers. */
export default stackOf<ClientRoutes>({
  AddClientScreen: guardedScreen(
    () => businessStore.hasAuthority('CREATE_CUSTOMER'),
    lazyScreen(() => import('./form/AddClientScreen')),
  ),
  ContactListScreen: lazyScreen(() => import('./phoneContacts/ContactListScreen')),
  ClientDetailsScreen: lazyScreen(() => import('./details/ClientDetailsScreen'), 'PEOPLE_DETAILS'),
  ClientReportScreen: lazyScreen(() => import('./report/ClientReportScreen'), 'CLIENT_REPORT'),
  ClientsScreen: lazyScreen(() => import('./list/ClientsScreen'), 'PEOPLE'),
  PeopleGroupsScreen: lazyScreen(() => import('./groups/PeopleGroupsScreen'), 'peopleGroups'),
  CustomerClubScreen: lazyScreen(() => import('./club/CustomerClubScreen'), 'CUSTOMER_CLUB'),
});
