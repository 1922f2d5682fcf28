import { useState, type ComponentProps } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { cancelRFILink, type CrmGroup } from '@/api/customers';
import { BuildFlags } from '@/core/buildFlags';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ClientRoutes } from '@/features/customers/AddClientStack';
import { ClubInvitationModal } from '@/features/customers/club/ClubInvitationModal';
import { ClientBalanceHeader } from '@/features/customers/shared/ClientBalanceHeader';
import { ClientInfoTab } from '@/features/customers/shared/ClientInfoTab';
import { useDeleteClient, type ClientForm } from '@/features/customers/shared/clientQueries';
import { useClientDetails } from '@/features/customers/shared/useClientDetails';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { DeleteRecordModal } from '@/ui/dialogs/DeleteRecordModal';
import { RetryRow } from '@/ui/lists/RetryRow';
import { HeaderNoTab } from '@/ui/pages/frames/HeaderNoTab';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import { leaveUnasked } from '@/ui/pages/LeaveQuestion';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { useKeyboardVisible } from '@/ui/pages/useKeyboardVisible';
import { useNewestDraft } from '@/ui/pages/useNewestDraft';
import { CollapsibleScrollView } from '@/ui/tabs/CollapsibleScrollView';
import { CollapsibleTabView } from '@/ui/tabs/CollapsibleTabView';
import { useBusy } from '@/ui/waiting/useBusy';
import { ClientContactsTab } from './ClientContactsTab';
import { ClientNotesTab } from './ClientNotesTab';
import { ClientTransactionsTab } from './ClientTransactionsTab';
import { RfiLinkModal } from './RfiLinkModal';

const HEADER_HEIGHT = 480;

/** One person: what is known of them, what they owe, their payments, and what colleagues have noted. */
export default function ClientDetailsScreen() {
  const { clientData = {}, groupList } = useRoute<RouteProp<ClientRoutes, 'ClientDetailsScreen'>>().params ?? {};
  // A new key for each person, as the open page may be asked to show another one.
  return (
    <ClientDetails key={clientData.uniqueId ?? clientData._id} clientData={clientData} groupList={groupList ?? []} />
  );
}

interface ClientDetailsProps {
  clientData: ClientForm;
  groupList: readonly CrmGroup[];
}

const ClientDetails = observer(function ClientDetails({ clientData, groupList }: ClientDetailsProps) {
  const { t } = useTranslation();
  const opened = useNewestDraft('client', clientData);
  const navigation = useNavigation<StackNavigation<ClientRoutes>>();
  const { client, debit, credit, isLoadingClient, failure, fetchCustomerDetail, onChangeCustomer } =
    useClientDetails(opened);
  const [dialog, setDialog] = useState<'delete' | 'link' | 'club'>();
  const { mutateAsync: deleteClient } = useDeleteClient(businessStore.selectedBusinessId);
  const isKeyboardVisible = useKeyboardVisible();
  const { isBusy, run } = useBusy();
  const { _id: clientId = '', isDraft } = opened;
  const mayChange = businessStore.hasAuthority('CREATE_CUSTOMER');
  const closeDialog = () => setDialog(undefined);

  const handleEdit = () =>
    navigation.navigate('AddClientScreen', {
      client: isDraft ? client : { ...client, uploadedImageUrl: client.avatarUrl ?? '' },
    });
  const handleCancelRfi = async () => {
    // oxlint-disable-next-line house/answers -- the button shows whether the link is still open
    await cancelRFILink(businessStore.selectedBusinessId, clientId);
    await fetchCustomerDetail();
  };

  const tabs: ComponentProps<typeof CollapsibleTabView>['tabs'] = [
    {
      name: 'INFORMATION',
      label: t('information'),
      content: (
        <CollapsibleScrollView>
          <ClientInfoTab clientData={client} isLoadingClient={isLoadingClient} />
        </CollapsibleScrollView>
      ),
    },
    {
      name: 'NOTES',
      label: t('NOTES'),
      content: (
        <ClientNotesTab
          clientData={client}
          isLoadingClient={isLoadingClient}
          failure={failure}
          fetchCustomerDetail={fetchCustomerDetail}
          onChangeCustomer={onChangeCustomer}
        />
      ),
    },
  ];
  if (!opened.isEmployee) {
    tabs.splice(1, 0, {
      name: 'TRANSACTIONS',
      label: t('transactions'),
      content: <ClientTransactionsTab clientId={isDraft ? '' : clientId} />,
    });
  }
  if (client.type === 'BUSINESS') {
    tabs.splice(1, 0, {
      name: 'CONTACTS',
      label: t('CONTACTS'),
      content: (
        <CollapsibleScrollView>
          <ClientContactsTab clientData={client} isLoadingClient={isLoadingClient} />
        </CollapsibleScrollView>
      ),
    });
  }

  return (
    <ScreenFrame>
      <CollapsibleTabView
        headerHeight={HEADER_HEIGHT}
        header={
          <>
            <HeaderNoTab
              navigation={navigation}
              title={t('PEOPLE_DETAILS')}
              hasSecondBtn={isDraft || businessStore.hasAuthority('DELETE_ALL_CUSTOMER')}
              secondBtnIcon="delete"
              secondBtnPress={() => setDialog('delete')}
            />
            {failure && !isLoadingClient ? (
              <RetryRow text={t(failure)} onRetry={() => void fetchCustomerDetail()} />
            ) : null}
            <ClientBalanceHeader
              clientData={client}
              groupList={businessStore.hasFetchedCrmGroupList ? businessStore.crmGroupList : groupList}
              isLoadingClient={isLoadingClient}
              debit={debit}
              credit={credit}
              setShowCustomerClubModal={
                isDraft || !mayChange ? undefined : (isShown) => setDialog(isShown ? 'club' : undefined)
              }
            />
          </>
        }
        tabs={tabs}
        indicatorStyle={{ height: 1 }}
      />
      {isKeyboardVisible || !mayChange ? null : (
        <ButtonRow style={{ padding: 16 }}>
          {isDraft || !BuildFlags.isDevelopmentVersion ? null : client.rfiUpdatable ? (
            <SecondaryButton title={t('CANCEL_RFI')} isLoading={isBusy} onPress={() => void run(handleCancelRfi)} />
          ) : (
            <SecondaryButton title={t('RFI')} onPress={() => setDialog('link')} />
          )}
          {isDraft ? (
            <PrimaryButton title={t('EDIT_N_SAVE_DRAFT')} onPress={handleEdit} />
          ) : (
            <SecondaryButton title={t('edit')} onPress={handleEdit} />
          )}
        </ButtonRow>
      )}
      {dialog === 'delete' ? (
        <DeleteRecordModal
          onClose={closeDialog}
          kind="client"
          record={opened}
          title="PEOPLE_DELETE"
          message="CLIENT_DELETE_ALERT"
          deleteRecord={deleteClient}
          // Drops an unfinished note without a question.
          leave={() => leaveUnasked(() => navigation.goBack())}
        />
      ) : null}
      {dialog === 'link' ? (
        <RfiLinkModal
          customerId={clientId}
          onModalClose={() => {
            closeDialog();
            void fetchCustomerDetail();
          }}
        />
      ) : null}
      {dialog === 'club' ? (
        <ClubInvitationModal customerId={clientId} customerEmail={client.email} onModalClose={closeDialog} />
      ) : null}
    </ScreenFrame>
  );
});
