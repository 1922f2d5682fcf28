import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useFeatureFlag } from '@/core/flags';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { refuseClosedYear } from '@/features/accounting/shared/years/refuseClosedYear';
import { InvoiceVoidBlockedModal } from '@/features/documents/details/InvoiceVoidBlockedModal';
import { InvoicePreviewThumbnail } from '@/features/documents/rendering/InvoicePreviewThumbnail';
import { InvoiceShareModal } from '@/features/documents/rendering/InvoiceShareModal';
import { wasPaid } from '@/features/figures/amountDue';
import { mayChangeInvoices } from '@/features/figures/canBePaid';
import type { InvoiceRoutes } from '@/features/invoices/invoiceRoutes';
import { IconButton } from '@/ui/buttons/IconButton';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { RetryRow } from '@/ui/lists/RetryRow';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { PageTabs } from '@/ui/tabs/PageTabs';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { InvoiceActionsModal } from './InvoiceActionsModal';
import { InvoiceQuestions, type InvoiceQuestion } from './InvoiceQuestions';
import { InvoiceSection, invoiceTabs, type InvoiceTab } from './InvoiceSection';
import { InvoiceSummary } from './InvoiceSummary';
import { useInvoiceDetails } from './useInvoiceDetails';

type Params = InvoiceRoutes['InvoiceDetailsScreen'];

/** One invoice: what it says, what has become of it, and all that can be done with it. */
export default function InvoiceDetailsScreen() {
  const params = useRoute<RouteProp<InvoiceRoutes, 'InvoiceDetailsScreen'>>().params;
  // The page may be open already when another one asks for another invoice.
  return <InvoiceDetails key={params.invoiceDetails._id} {...params} />;
}

const InvoiceDetails = observer(function InvoiceDetails({ invoiceDetails, isFirstInvoice, showShareModal }: Params) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<InvoiceRoutes>>();
  const page = useInvoiceDetails(invoiceDetails);
  const { invoice, paymentRecords, returnedInvoices, isLoading, failure, reload } = page;
  const [tab, setTab] = useState<InvoiceTab>('CUSTOMER');
  const [areActionsOpen, setAreActionsOpen] = useState(false);
  const [question, setQuestion] = useState<InvoiceQuestion>();
  const [isVoidBlocked, setIsVoidBlocked] = useState(false);
  const [isSharing, setIsSharing] = useState(Boolean(showShareModal));
  const hasTaxHub = useFeatureFlag('merva');
  const { NEWCOLORS } = preferencesStore;
  // Some open the page with the id alone.
  const isKnown = Boolean(invoice.items);
  const onPaper = { paymentRecords, deliveryNotes: invoice.deliveryNotes };

  const handleRecordReturn = () => {
    if (returnedInvoices) {
      navigation.navigate('ReturnInvoiceStack', {
        screen: 'AddReturnInvoiceScreen',
        params: { invoiceData: invoice, returnedInvoices, returnType: 'RETURN_FROM_SALE' },
      });
    } else {
      // What came back before would be offered again.
      ToastItAlert(t('problem'));
      void reload();
    }
  };
  const giveUp = (about: 'void' | 'remove') => () => {
    if (wasPaid(invoice)) setIsVoidBlocked(true);
    else setQuestion({ about });
  };
  return (
    <ScreenContainer
      navigation={navigation}
      title={`${t('INVOICE_DETAILS')} ${invoice.invoiceNumber}`}
      hasSecondBtn={isKnown && mayChangeInvoices()}
      secondBtnIcon="dots-vertical"
      secondBtnPress={() => setAreActionsOpen(true)}
      moreButtons={
        isKnown ? (
          <IconButton icon="share" color={NEWCOLORS.minor} label={t('SHARE')} onPress={() => setIsSharing(true)} />
        ) : null
      }
      hasPTR
      handleRefresh={reload}
      style={{ gap: 12 }}
    >
      {failure && !isLoading && isKnown ? <RetryRow text={t(failure)} onRetry={() => void reload()} /> : null}
      {isKnown ? (
        <>
          <InvoicePreviewThumbnail type="INVOICE" data={invoice} {...onPaper} />
          <InvoiceSummary invoice={invoice} returnedInvoices={returnedInvoices} />
          <PageTabs tabs={invoiceTabs} activeName={tab} onSelect={setTab} />
          <InvoiceSection
            tab={tab}
            page={page}
            handleDeletePayment={(payment) => setQuestion({ about: 'payment', payment })}
            navigation={navigation}
          />
        </>
      ) : isLoading ? (
        <Loading />
      ) : (
        <LoadFailed failure={failure} onRetry={() => void reload()} />
      )}
      <InvoiceActionsModal
        isModalVisible={areActionsOpen}
        setIsModalVisible={setAreActionsOpen}
        isLoadingData={isLoading}
        invoiceData={invoice}
        deliveryNotes={invoice.deliveryNotes ?? []}
        isDeleted={Boolean(invoice.deleted)}
        isMervaEnabled={hasTaxHub}
        isIntegratedWithInvoice={hasTaxHub}
        handleEditInvoice={() => refuseClosedYear(invoice) || navigation.push('AddInvoiceScreen', { invoice })}
        handleDuplicateInvoice={() => navigation.push('AddInvoiceScreen', { invoice, isDuplicate: true })}
        handleRecordReturn={handleRecordReturn}
        handleArchiveInvoice={() => setQuestion({ about: 'archive' })}
        handleVoidInvoice={giveUp('void')}
        handleDeleteInvoice={giveUp('remove')}
      />
      <InvoiceShareModal
        isModalVisible={isSharing && isKnown}
        setIsModalVisible={setIsSharing}
        navigation={navigation}
        type="INVOICE"
        data={invoice}
        isFirstInvoice={isFirstInvoice}
        {...onPaper}
      />
      <InvoiceQuestions question={question} onClose={() => setQuestion(undefined)} invoice={invoice} reload={reload} />
      <InvoiceVoidBlockedModal
        isModalVisible={isVoidBlocked}
        onModalClose={() => setIsVoidBlocked(false)}
        wayOut={t('RETURN_KEEPS_PAYMENTS')}
      />
    </ScreenContainer>
  );
});
