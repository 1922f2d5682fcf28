import { useCallback, useContext, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { getUnreadAnnouncementCount } from '@/api/announcements';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CoinPicture } from '@/features/account/shared/CoinPicture';
import { AuthContext } from '@/session/AuthContext';
import { clearLocalSession } from '@/session/clearLocalSession';
import { endServerSession } from '@/session/endServerSession';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import type { ProfileRoutes } from '@/features/account/ProfileStack';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { ProfileMenuRow } from './ProfileMenuRow';
import { ProfileSummary } from './ProfileSummary';
import { refreshProfile } from './refreshProfile';

/** Who is signed in, the ways to everything about the account, and the way out. */
export const ProfileScreen = observer(function ProfileScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<ProfileRoutes>>();
  const { setIsLoggedIn } = useContext(AuthContext);
  const [isRefreshing, setIsRefreshing] = useState(true);
  const [avatarUrl, setAvatarUrl] = useState('');
  const [unreadCount, setUnreadCount] = useState(0);
  const [isLeaving, setIsLeaving] = useState(false);
  const signOut = useBusy();

  const fetchUserProfile = useCallback(async () => {
    setIsRefreshing(true);
    const loaded = await refreshProfile();
    if (loaded.avatarUrl !== undefined) setAvatarUrl(loaded.avatarUrl);
    setIsRefreshing(false);
  }, []);
  const fetchUnreadCount = useCallback(async () => {
    const reply = await getUnreadAnnouncementCount();
    if (reply?.success) setUnreadCount(reply.itemInfo ?? 0);
  }, []);
  useFocusEffect(
    useCallback(() => {
      void fetchUserProfile();
      void fetchUnreadCount();
    }, [fetchUserProfile, fetchUnreadCount]),
  );

  const handleLogout = () =>
    signOut.run(async () => {
      await endServerSession();
      // Leaves the app before the session is cleared: otherwise a user without businesses would be asked to create one.
      setIsLoggedIn(false);
      clearLocalSession();
    });

  const openHistory = () => navigation.navigate('LoyaltyPointHistoryScreen');
  return (
    <ScreenContainer navigation={navigation} title={t('PROFILE_INFO')}>
      {isRefreshing ? (
        <Loading />
      ) : (
        <>
          <ProfileSummary avatarUrl={avatarUrl} onPressPoints={openHistory} />
          <View style={{ marginTop: 24, gap: 8 }}>
            <ProfileMenuRow
              icon={<AppIcon name="edit" />}
              title={t('MY_PROFILE')}
              onPress={() => navigation.navigate('EditProfileScreen')}
            />
            <ProfileMenuRow
              icon={<AppIcon name="bell" />}
              title={t('NOTIFICATIONS')}
              note={unreadCount > 0 ? `(${unreadCount})` : ''}
              onPress={() => navigation.navigate('InboxScreen')}
            />
            <ProfileMenuRow icon={<CoinPicture />} title={t('PELORA_POINT_HISTORY')} onPress={openHistory} />
            <ProfileMenuRow
              icon={<AppIcon name="safety" />}
              title={t('safetyNPrivacy')}
              onPress={() => navigation.navigate('SafetyNPrivacyScreen')}
            />
            <ProfileMenuRow
              icon={<AppIcon name="logout" color="black" />}
              title={t('logOut')}
              onPress={() => setIsLeaving(true)}
              backgroundColor={preferencesStore.isDarkmode ? Palette.errorLight : 'rgba(247,202,202,0.5)'}
              color={Palette.neutralDarkest}
            />
            <ProfileMenuRow
              icon={<AppIcon name="delete" />}
              title={t('WEB_DANGER_ZONE_TITLE')}
              onPress={() => navigation.navigate('ProfileDangerZoneScreen')}
            />
          </View>
        </>
      )}
      <ConfirmModal
        isModalVisible={isLeaving}
        onModalClose={() => setIsLeaving(false)}
        alertTitle={t('LOG_OUT_OF_ACCOUNT')}
        modalMessage={t('ARE_YOU_SURE_YOU_WANT_TO_LOG_OUT')}
        cancelButtonText={t('cancel')}
        actionButtonText={t('logOut')}
        handleConfirm={() => void handleLogout()}
        isLoading={signOut.isBusy}
      />
    </ScreenContainer>
  );
});
