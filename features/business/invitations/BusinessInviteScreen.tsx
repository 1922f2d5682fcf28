import { useEffect } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { reloadBusinesses } from '@/features/business/shared/reloadBusinesses';
import { loadPaymentGateways } from '@/session/businessData';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { List } from '@/ui/lists/List';
import { GreenPage } from '@/ui/pages/frames/GreenPage';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { InvitationRow } from './InvitationRow';
import { useInvitationAnswers } from './useInvitationAnswers';

/** Also loads what a sign-in would have loaded for a user with a business. */
async function reload() {
  await reloadBusinesses();
  if (businessStore.selectedBusinessId) await loadPaymentGateways(businessStore.selectedBusinessId);
}

/** The invitations of a user without a business. Having a business, or no invitation left, ends this gate. */
export const BusinessInviteScreen = observer(function BusinessInviteScreen() {
  const { t } = useTranslation();
  const { businessInviteList } = userAccountStore;
  const { isAnsweringInvite, handleAccept, handleReject, rejectModal } = useInvitationAnswers(reload);

  const hasInvitation = businessInviteList.length > 0;
  useEffect(() => {
    if (hasInvitation) return;
    userAccountStore.updateHasInvitesPending(false);
    userAccountStore.updateHasSkippedBefore(true);
  }, [hasInvitation]);

  return (
    <GreenPage title={t('pendingInvites')}>
      <List
        data={isAnsweringInvite ? [] : businessInviteList}
        isLoading
        keyExtractor={({ _id }) => _id}
        contentContainerStyle={{ flexGrow: 1, gap: 16, padding: 16 }}
        ListHeaderComponent={
          <View style={{ gap: 4 }}>
            <Heading>{t('INVITATION_REQUESTS')}</Heading>
            <AppText style={{ fontSize: 14 }}>{t('INVITATIONS_SENT_TO_YOU')}</AppText>
          </View>
        }
        renderItem={({ item }) => (
          <InvitationRow invitation={item} handleAccept={handleAccept} handleReject={handleReject} />
        )}
      />
      <ConfirmModal {...rejectModal} />
    </GreenPage>
  );
});
