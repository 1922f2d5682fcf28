import { lazyScreen } from '@/ui/pages/lazyScreen';
import { stackOf } from '@/ui/pages/stackOf';
import { ProfileScreen } from './profile/ProfileScreen';

export type ProfileRoutes = {
  ProfileScreen: undefined;
  EditProfileScreen: undefined;
  LoyaltyPointHistoryScreen: undefined;
  ProfileDangerZoneScreen: undefined;
};

/** The signed-in user's own pages. */
export default stackOf<ProfileRoutes>({
  ProfileScreen,
  EditProfileScreen: lazyScreen(() => import('./profile/EditProfileScreen')),
  LoyaltyPointHistoryScreen: lazyScreen(() => import('./points/LoyaltyPointHistoryScreen')),
  ProfileDangerZoneScreen: lazyScreen(() => import('./profile/ProfileDangerZoneScreen')),
});
