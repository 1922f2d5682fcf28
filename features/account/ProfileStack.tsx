import { createAppStack } from '@/ui/pages/appStack';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import { ProfileScreen } from './profile/ProfileScreen';

export type ProfileRoutes = {
  ProfileScreen: undefined;
  EditProfileScreen: undefined;
  LoyaltyPointHistoryScreen: undefined;
  ProfileDangerZoneScreen: undefined;
};

const Stack = createAppStack<ProfileRoutes>();

const EditProfileScreen = lazyScreen(() => import('./profile/EditProfileScreen'));
const LoyaltyPointHistoryScreen = lazyScreen(() => import('./points/LoyaltyPointHistoryScreen'));
const ProfileDangerZoneScreen = lazyScreen(() => import('./profile/ProfileDangerZoneScreen'));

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
