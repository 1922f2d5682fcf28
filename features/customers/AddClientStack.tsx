import type { CrmGroup, CustomerType } from '@/api/customers';
import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';
import type { ClientForm } from './shared/clients';

export type ClientRoutes = {
  AddClientScreen: { client?: ClientForm; type?: CustomerType } | undefined;
  ContactListScreen: { contacts?: ClientForm[] } | undefined;
  ClientDetailsScreen: { clientData: ClientForm; groupList?: CrmGroup[] };
  ClientReportScreen: undefined;
  ClientsScreen: { createIsVisible?: boolean } | undefined;
  PeopleGroupsScreen: undefined;
  CustomerClubScreen: undefined;
};

/** The business's customers. */
export default stackOf<ClientRoutes>({
  AddClientScreen: comingSoon,
  ContactListScreen: comingSoon,
  ClientDetailsScreen: comingSoon,
  ClientReportScreen: comingSoon,
  ClientsScreen: comingSoon,
  PeopleGroupsScreen: comingSoon,
  CustomerClubScreen: comingSoon,
});
