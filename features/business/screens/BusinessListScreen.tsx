import { useEffect } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { KeyboardAwareScrollView } from '@/app/platform/keyboard';
import { businessStore } from '@/app/stores/business';
import { preferencesStore } from '@/app/stores/preferences';
import { userAccountStore } from '@/app/stores/userAccount';
import { BusinessEntries } from '@/features/business/components/BusinessEntries';
import { BusinessTopSection } from '@/features/business/components/BusinessTopSection';
import { TabBar } from '@/features/business/components/TabBar';
import { useInvitationAnswers } from '@/features/business/hooks/useInvitationAnswers';
import { CreateBusinessForm } from '@/features/business/shared/CreateBusinessForm';
import { reloadBusinesses, reloadInvitations } from '@/features/business/shared/reloadBusinesses';
import type { BusinessStackParams } from '@/features/business/stacks/businessRoutes';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { Palette } from '@/ui/Palette';
import type { AppNavigation } from '@/ui/pageNavigation';
import { RefreshControl } from '@/ui/RefreshControl';
import { ScreenFrame } from '@/ui/ScreenFrame';
import { useRefresh } from '@/ui/useRefresh';

/** The user's business; before there is one, the invitations to others', or the form that creates the first. */
export const BusinessListScreen = observer(function BusinessListScreen() {
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<BusinessStackParams, 'BusinessListScreen'>>();
  const { handleAccept, handleReject, isAnsweringInvite, rejectModal } = useInvitationAnswers();
  const refresh = useRefresh(reloadBusinesses);

  const shouldRefreshList = params?.shouldRefreshList;
  useEffect(() => {
    if (shouldRefreshList) void reloadInvitations();
  }, [shouldRefreshList]);

  const { major } = preferencesStore.NEWCOLORS;
  const hasBusiness = businessStore.businessData.length > 0;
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
