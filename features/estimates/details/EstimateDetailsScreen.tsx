import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { EstimateMark } from '@/api/estimates';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { InvoiceDetailCustomer } from '@/features/documents/details/InvoiceDetailCustomer';
import { InvoiceDetailItems } from '@/features/documents/details/InvoiceDetailItems';
import { InvoiceDetailNotes } from '@/features/documents/details/InvoiceDetailNotes';
import { InvoicePreviewThumbnail } from '@/features/documents/rendering/InvoicePreviewThumbnail';
import { InvoiceShareModal } from '@/features/documents/rendering/InvoiceShareModal';
import type { EstimateRoutes } from '@/features/estimates/estimateRoutes';
import { useDeleteEstimate, useUpdateEstimateState } from '@/features/estimates/shared/estimateQueries';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { DeleteRecordModal } from '@/ui/dialogs/DeleteRecordModal';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { PageTabs } from '@/ui/tabs/PageTabs';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { EstimateActionsModal } from './EstimateActionsModal';
import { EstimateRequests } from './EstimateRequests';
import { EstimateSummary } from './EstimateSummary';
import { useConversion } from './useConversion';
import { useEstimateDetails } from './useEstimateDetails';

type Params = EstimateRoutes['EstimateDetailsScreen'];

/** One estimate: what it offers, what the customer says to it, and the invoice that can be made of it. */
export default function EstimateDetailsScreen() {
  const { params } = useRoute<RouteProp<EstimateRoutes, 'EstimateDetailsScreen'>>();
  // A new key for each estimate, as the open page may be asked to show another one.
  return <EstimateDetails key={params.estimateDetails._id} {...params} />;
}

const tabs = ['CUSTOMER', 'ITEMS', 'INFORMATION', 'REQUESTS'] as const;

const EstimateDetails = observer(function EstimateDetails({ estimateDetails, showShareModal = false }: Params) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<EstimateRoutes>>();
  const companyId = businessStore.selectedBusinessId;
  const { estimate, comments, isLoading, reload } = useEstimateDetails(estimateDetails);
  const { _id: estimateId, estimateNumber, state } = estimate;
  const { mutateAsync: updateState } = useUpdateEstimateState(companyId);
  const { mutateAsync: deleteEstimate } = useDeleteEstimate(companyId);
  const { isConverting, handleConvertEstimate } = useConversion(estimate);
  const { run } = useBusy();
  const [tab, setTab] = useState<(typeof tabs)[number]>('CUSTOMER');
  const [areActionsOpen, setAreActionsOpen] = useState(false);
  const [isDeleting, setIsDeleting] = useState(false);
  const [isSharing, setIsSharing] = useState(showShareModal);
  // Shared files are named after `invoiceNumber`.
  const printed = { ...estimate, invoiceNumber: estimateNumber };

  const markAs = (next: EstimateMark) => () =>
    void run(async () => {
      if (state === next) return;
      try {
        const { message } = await updateState({ estimateId, state: next });
        if (message) ToastIt(t(message));
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
      }
    });

  return (
    <ScreenContainer
      navigation={navigation}
      title={`${t('ESTIMATE_DETAILS')} ${estimateNumber}`}
      hasSecondBtn={businessStore.hasAuthority(
        'CREATE_ESTIMATE',
        'UPDATE_ALL_ESTIMATE',
        'UPDATE_STATE_ESTIMATE',
        'DELETE_ALL_ESTIMATE',
      )}
      secondBtnIcon="dots-vertical"
      secondBtnPress={() => setAreActionsOpen(true)}
      hasPTR
      handleRefresh={reload}
      style={{ gap: 12 }}
      footer={
        <ButtonRow style={{ padding: 16 }}>
          <SecondaryButton title={t('SHARE')} onPress={() => setIsSharing(true)} />
          {businessStore.hasAuthority('CREATE_INVOICE') ? (
            <PrimaryButton
              title={t('CONVERT_TO_INVOICE')}
              isLoading={isConverting}
              onPress={() => void handleConvertEstimate()}
            />
          ) : null}
        </ButtonRow>
      }
    >
      <InvoicePreviewThumbnail type="ESTIMATE" data={printed} />
      <EstimateSummary estimate={estimate} />
      <PageTabs tabs={tabs} activeName={tab} onSelect={setTab} />
      {tab === 'CUSTOMER' ? <InvoiceDetailCustomer customerInfo={estimate.customerInfo} /> : null}
      {tab === 'ITEMS' ? <InvoiceDetailItems items={estimate.items} /> : null}
      {tab === 'INFORMATION' ? <InvoiceDetailNotes invoiceData={estimate} /> : null}
      {tab === 'REQUESTS' ? <EstimateRequests comments={comments} isLoading={isLoading} reload={reload} /> : null}

      <EstimateActionsModal
        isModalVisible={areActionsOpen}
        setIsModalVisible={setAreActionsOpen}
        estimateData={estimate}
        handleMarkAsAccepted={markAs('ACCEPT')}
        handleMarkAsPending={markAs('PENDING')}
        handleMarkAsRejected={markAs('REJECT')}
        handleEditEstimate={() => navigation.push('AddEstimateScreen', { estimate })}
        handleDuplicateEstimate={() => navigation.push('AddEstimateScreen', { estimate, isDuplicate: true })}
        handleDeleteEstimate={() => setIsDeleting(true)}
      />
      <InvoiceShareModal
        isModalVisible={isSharing}
        setIsModalVisible={setIsSharing}
        navigation={navigation}
        type="ESTIMATE"
        data={printed}
      />
      {isDeleting ? (
        <DeleteRecordModal
          onClose={() => setIsDeleting(false)}
          kind="estimate"
          record={estimate}
          title="REMOVE_ESTIMATE"
          message="deleteEstimateAlert"
          deleteRecord={async (id) => {
            const { message } = await deleteEstimate(id);
            ToastIt(t(message || 'SUCCESS'));
          }}
          failure="deleteEstimateProblem"
        />
      ) : null}
    </ScreenContainer>
  );
});
