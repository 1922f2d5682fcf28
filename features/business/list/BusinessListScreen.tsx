import { useEffect } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { KeyboardAwareScrollView } from '@/core/platform/window/keyboard';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import type { BusinessRoutes } from '@/features/business/businessRoutes';
import { useInvitationAnswers } from '@/features/business/invitations/useInvitationAnswers';
import { CreateBusinessForm } from '@/features/business/shared/CreateBusinessForm';
import { reloadBusinesses, reloadInvitations } from '@/features/business/shared/reloadBusinesses';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { RefreshControl } from '@/ui/lists/RefreshControl';
import { useRefresh } from '@/ui/lists/useRefresh';
import { Palette } from '@/ui/look/Palette';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { BusinessEntries } from './BusinessEntries';
import { BusinessTopSection } from './BusinessTopSection';
import { TabBar } from './TabBar';

/** The user's business; before there is one, the invitations to others', or the form that creates the first. */
export const BusinessListScreen = observer(function BusinessListScreen() {
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<BusinessRoutes, 'BusinessListScreen'>>();
  const { handleAccept, handleReject, isAnsweringInvite, rejectModal } = useInvitationAnswers();
  const refresh = useRefresh(reloadBusinesses);

  const hasBusiness = businessStore.businessData.length > 0;
  // Loads the invitations again, so that an invited user isn't asked to create a business.
  const shouldRefreshList = params?.shouldRefreshList || !hasBusiness;
  useEffect(() => {
    if (shouldRefreshList) void reloadInvitations();
  }, [shouldRefreshList]);

  const { major } = preferencesStore.NEWCOLORS;
  const isFirstBusiness = !hasBusiness && userAccountStore.businessInviteList.length === 0;
  return (
    <ScreenFrame>
      <TabBar isFirstBusiness={isFirstBusiness} onGoBack={navigation.goBack} />
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        style={{ backgroundColor: isFirstBusiness ? major : Palette.primary }}
        contentContainerStyle={{ flexGrow: 1 }}
        refreshControl={<RefreshControl {...refresh} tintColor={isFirstBusiness ? undefined : 'black'} />}
      >
        {isFirstBusiness ? null : (
          <BusinessTopSection
            onAcceptInvite={handleAccept}
            onRejectInvite={handleReject}
            isAnsweringInvite={isAnsweringInvite}
          />
        )}
        <View style={{ flexGrow: 1, backgroundColor: major }}>
          {hasBusiness ? <BusinessEntries /> : null}
          {isFirstBusiness ? <CreateBusinessForm onSuccess={() => void reloadBusinesses()} /> : null}
        </View>
      </KeyboardAwareScrollView>
      <ConfirmModal {...rejectModal} />
    </ScreenFrame>
  );
});
