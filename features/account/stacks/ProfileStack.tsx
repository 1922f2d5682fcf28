import { createAppStack } from '@/ui/appStack';
import { lazyScreen } from '@/ui/lazyScreen';
import { ProfileScreen } from '../screens/ProfileScreen';

type ProfileRoutes = {
  ProfileScreen: undefined;
  EditProfileScreen: undefined;
  LoyaltyPointHistoryScreen: undefined;
  ProfileDangerZoneScreen: undefined;
};

const Stack = createAppStack<ProfileRoutes>();

const EditProfileScreen = lazyScreen(() => import('../screens/EditProfileScreen'));
const LoyaltyPointHistoryScreen = lazyScreen(() => import('../screens/LoyaltyPointHistoryScreen'));
const ProfileDangerZoneScreen = lazyScreen(() => import('../screens/ProfileDangerZoneScreen'));

/** The signed-in user's own pages. */
export default function ProfileStack() {
  return (
    <Stack.Navigator initialRouteName="ProfileScreen">
      <Stack.Screen name="ProfileScreen" component={ProfileScreen} />
      <Stack.Screen name="EditProfileScreen" component={EditProfileScreen} />
      <Stack.Screen name="LoyaltyPointHistoryScreen" component={LoyaltyPointHistoryScreen} />
      <Stack.Screen name="ProfileDangerZoneScreen" component={ProfileDangerZoneScreen} />
    </Stack.Navigator>
  );
}
