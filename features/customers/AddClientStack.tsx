import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type ClientRoutes = {
  AddClientScreen: { client?: object; type?: string } | undefined;
  ContactListScreen: { contacts?: object[] } | undefined;
  ClientDetailsScreen: { clientData: object; groupList?: object[] };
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
