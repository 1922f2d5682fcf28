import { observer } from 'mobx-react-lite';
import { AUTHORITIES } from '@/app/stores/authorities';
import { businessStore } from '@/app/stores/business';
import { BusinessListScreen } from '@/features/business/screens/BusinessListScreen';
import { createAppStack } from '@/ui/appStack';
import { lazyScreen } from '@/ui/lazyScreen';
import { NotAuthorizedScreen } from '@/ui/NotAuthorizedScreen';
import type { BusinessStackParams } from './businessRoutes';

const screens = {
  first: lazyScreen(() => import('@/features/business/screens/BusinessListAddBusinessFirstScreen')),
  second: lazyScreen(() => import('@/features/business/screens/BusinessListAddBusinessSecondScreen')),
  third: lazyScreen(() => import('@/features/business/screens/BusinessListAddBusinessThirdScreen')),
  settings: lazyScreen(() => import('@/features/business/screens/BusinessSettingsScreen')),
  information: lazyScreen(() => import('@/features/business/screens/BusinessInformationScreen')),
  paymentGateways: lazyScreen(() => import('@/ui/PlaceholderScreen')),
  activities: lazyScreen(() => import('@/features/business/screens/BusinessActivitiesScreen')),
  staff: lazyScreen(() => import('@/features/business/screens/StaffManagementScreen')),
  addStaff: lazyScreen(() => import('@/features/business/screens/AddStaffScreen')),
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
