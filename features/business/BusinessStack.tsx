import { observer } from 'mobx-react-lite';
import { AUTHORITIES } from '@/core/stores/authorities';
import { businessStore } from '@/core/stores/business';
import { createAppStack } from '@/ui/pages/appStack';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import { NotAuthorizedScreen } from '@/ui/pages/NotAuthorizedScreen';
import type { BusinessStackParams } from './businessRoutes';
import { BusinessListScreen } from './list/BusinessListScreen';

const screens = {
  first: lazyScreen(() => import('./create/BusinessListAddBusinessFirstScreen')),
  second: lazyScreen(() => import('./create/BusinessListAddBusinessSecondScreen')),
  third: lazyScreen(() => import('./create/BusinessListAddBusinessThirdScreen')),
  settings: lazyScreen(() => import('./settings/BusinessSettingsScreen')),
  information: lazyScreen(() => import('./information/BusinessInformationScreen')),
  paymentGateways: lazyScreen(() => import('@/ui/pages/PlaceholderScreen')),
  activities: lazyScreen(() => import('./activities/BusinessActivitiesScreen')),
  staff: lazyScreen(() => import('./team/StaffManagementScreen')),
  addStaff: lazyScreen(() => import('./team/AddStaffScreen')),
};

const Stack = createAppStack<BusinessStackParams>();

/** The pages about the user's businesses. What a role may see changes with the selected one. */
const BusinessStack = observer(function BusinessStack() {
  const maySeeStaff = businessStore.hasAuthority(AUTHORITIES.GET_COMPANY_USER);
  const mayAddStaff = businessStore.hasAuthority(AUTHORITIES.CREATE_COMPANY_USER);
  return (
    <Stack.Navigator initialRouteName="BusinessListScreen">
      <Stack.Screen name="BusinessListScreen" component={BusinessListScreen} />
      <Stack.Screen name="BusinessListAddBusinessFirstScreen" component={screens.first} />
      <Stack.Screen name="BusinessListAddBusinessSecondScreen" component={screens.second} />
      <Stack.Screen name="BusinessListAddBusinessThirdScreen" component={screens.third} />
      <Stack.Screen name="BusinessSettingsScreen" component={screens.settings} />
      <Stack.Screen name="BusinessInformationScreen" component={screens.information} />
      <Stack.Screen name="BusinessPaymentGatewaysScreen" component={screens.paymentGateways} />
      <Stack.Screen name="BusinessActivitiesScreen" component={screens.activities} />
      <Stack.Screen name="StaffManagementScreen" component={maySeeStaff ? screens.staff : NotAuthorizedScreen} />
      <Stack.Screen name="AddStaffScreen" component={mayAddStaff ? screens.addStaff : NotAuthorizedScreen} />
    </Stack.Navigator>
  );
});

export default BusinessStack;
