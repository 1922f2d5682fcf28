import { useEffect, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { KeyboardAwareScrollView } from '@/app/platform/keyboard';
import { businessStore } from '@/app/stores/business';
import { userAccountStore } from '@/app/stores/userAccount';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { BusinessCarousel } from '@/features/business/components/BusinessCarousel';
import { toInvitationCards } from '@/features/business/components/BusinessCarouselCard';
import { BusinessOverview } from '@/features/business/components/BusinessOverview';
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
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<BusinessStackParams, 'BusinessListScreen'>>();
  const { businessInviteList } = userAccountStore;
  const { handleAccept, handleReject, isAnsweringInvite, rejectModal } = useInvitationAnswers();
  const refresh = useRefresh(reloadBusinesses);

  const shouldRefreshList = params?.shouldRefreshList;
  useEffect(() => {
    if (shouldRefreshList) void reloadInvitations();
  }, [shouldRefreshList]);

  const hasBusiness = businessStore.businessData.length > 0;
  let view: ReactNode;
  if (hasBusiness) {
    view = (
      <BusinessOverview
        onAcceptInvite={handleAccept}
        onRejectInvite={handleReject}
        isAnsweringInvite={isAnsweringInvite}
      />
    );
  } else if (businessInviteList.length > 0) {
    view = (
      <BusinessCarousel
        data={toInvitationCards(businessInviteList)}
        handleAccept={handleAccept}
        handleReject={handleReject}
        isAnsweringInvite={isAnsweringInvite}
      />
    );
  } else view = <CreateBusinessForm onSuccess={() => void reloadBusinesses()} />;

  return (
    <ScreenFrame>
      <TabBar isFirstBusiness={!hasBusiness && businessInviteList.length === 0} onGoBack={navigation.goBack} />
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ flexGrow: 1, backgroundColor: hasBusiness ? Palette.primary : undefined }}
        refreshControl={<RefreshControl {...refresh} tintColor={hasBusiness ? 'black' : undefined} />}
      >
        {view}
      </KeyboardAwareScrollView>
      <ConfirmModal
        {...rejectModal}
        modalMessage={t('areYouSureReject')}
        actionButtonText={t('reject')}
        cancelButtonText={t('cancel')}
      />
    </ScreenFrame>
  );
});
