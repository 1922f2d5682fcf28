import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import type { Customer } from '@/api/customers';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ClientCreateModal } from '@/features/customers/shared/ClientCreateModal';
import { ClientPickerModal } from '@/features/customers/shared/ClientPickerModal';
import { FloatingAddButton } from '@/ui/buttons/FloatingAddButton';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import { useRefresh } from '@/ui/lists/useRefresh';
import { GradientBackground } from '@/ui/look/GradientBackground';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { ClubInvitationModal } from './ClubInvitationModal';
import { InviteCard } from './InviteCard';
import { clubKey, useClubInvitations } from './useClubInvitations';

/** Who has been invited to the customer club of the selected business, and the way to invite more. */
const CustomerClubScreen = observer(function CustomerClubScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { invitations, error, isLoading, refetch, handleDeleteInvite } = useClubInvitations(
    businessStore.selectedBusinessId,
  );
  const refresh = useRefresh(refetch);
  const mayInvite = businessStore.hasAuthority('CREATE_CUSTOMER');
  const [isPickerVisible, setIsPickerVisible] = useState(false);
  const [isCreateVisible, setIsCreateVisible] = useState(false);
  const [selectedCustomer, setSelectedCustomer] = useState<Customer>();

  return (
    <ScreenContainer navigation={navigation} title={t('CUSTOMER_CLUB')} hasFlatlist>
      <GradientBackground />
      <List
        data={invitations}
        newRowsOf={clubKey(businessStore.selectedBusinessId)}
        keyExtractor={({ _id }) => _id}
        isLoading={isLoading}
        hasFailed={error !== null}
        failure={error?.message}
        onRetry={() => void refetch()}
        {...refresh}
        renderItem={({ item }) => (
          <InviteCard invitation={item} onDelete={mayInvite ? handleDeleteInvite : undefined} />
        )}
        contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 16, paddingBottom: 96 }}
        emptyState={
          <EmptyPage
            title={t('NO_CONTACT_INVITED_TO_CLUB')}
            title2={mayInvite ? t('SELECT_CUSTOMER_AND_INVITE_TO_CLUB') : undefined}
          />
        }
      />
      {mayInvite ? (
        <FloatingAddButton
          isCollapsed
          icon="customer-club-invite"
          title={t('CUSTOMER_CLUB_INVITATION_TITLE')}
          onPress={() => setIsPickerVisible(true)}
        />
      ) : null}
      {isPickerVisible ? (
        <ClientPickerModal
          setIsModalVisible={setIsPickerVisible}
          setSelectedCustomer={setSelectedCustomer}
          setIsCustomerCreateModalVisible={setIsCreateVisible}
        />
      ) : null}
      {isCreateVisible ? (
        <ClientCreateModal
          setIsModalVisible={setIsCreateVisible}
          setIsCustomerSelectModalVisible={setIsPickerVisible}
        />
      ) : null}
      {selectedCustomer ? (
        <ClubInvitationModal
          customerId={selectedCustomer._id}
          customerEmail={selectedCustomer.email}
          onModalClose={() => {
            setSelectedCustomer(undefined);
            void refetch();
          }}
        />
      ) : null}
    </ScreenContainer>
  );
});

export default screenOfBusiness('CUSTOMER_CLUB', CustomerClubScreen);
