import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { getInvoiceById } from '@/api/invoices';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { DeliveryNoteRoutes } from '@/features/deliveries/DeliveryNoteStack';
import { InvoiceFilterModal } from '@/features/documents/InvoiceFilterModal';
import { DEFAULT_INVOICE_FILTERS } from '@/features/documents/invoiceFilters';
import { InvoiceListCard } from '@/features/documents/InvoiceListCard';
import { useInvoicesData } from '@/features/documents/invoiceQueries';
import { DocumentRows } from '@/features/documents/list/DocumentRows';
import { DocumentToolbar } from '@/features/documents/list/DocumentToolbar';
import { useDocumentFilters } from '@/features/documents/list/useDocumentFilters';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { createFilterString } from '@/ui/lists/filters';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

const statuses = {
  states: ['ALL', 'NOT_DELIVERED', 'PARTIALLY_DELIVERED', 'FULLY_DELIVERED'],
  isLoading: false,
  hasFailed: false,
  fetchStates: async () => {},
};

/** Whose goods are sent: chooses the invoice of a new delivery. */
const SelectInvoiceForDeliveryNoteScreen = observer(function SelectInvoiceForDeliveryNoteScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<DeliveryNoteRoutes>>();
  const companyId = businessStore.selectedBusinessId;
  const list = useDocumentFilters(DEFAULT_INVOICE_FILTERS, 'search', 'deliveryStatus');
  const { filters, sort, reloads } = list.question;
  const documents = useInvoicesData(companyId, filters, sort, false, DEFAULT_INVOICE_FILTERS);
  const { isBusy, run } = useBusy();

  // A change of the shown invoices drops the choice. Another order keeps it.
  const [choice, setChoice] = useState({ id: '', filters, reloads });
  const selectedId = choice.filters === filters && choice.reloads === reloads ? choice.id : '';
  const selected = documents.invoices.find(({ _id }) => _id === selectedId);

  const handleContinue = (invoiceId: string) =>
    run(async (isHere) => {
      const reply = await getInvoiceById(companyId, invoiceId);
      if (!reply?.success || !reply.data) ToastItAlert(t(reply?.message || 'problem'));
      else if (isHere()) {
        navigation.navigate('AddDeliveryNoteScreen', {
          invoiceData: reply.data,
          deliveryNotes: reply.data.deliveryNotes ?? [],
          entryFromDeliveryNotesList: true,
        });
      }
    });

  return (
    <ScreenContainer
      navigation={navigation}
      title={t('CREATE_DELIVERY_NOTE')}
      hasFlatlist
      isHeld={isBusy}
      footer={
        businessStore.hasAuthority('CREATE_INVOICE') ? (
          <View style={{ padding: 16 }}>
            <PrimaryButton
              title={t('APPLY_N_NEXT')}
              deactive={!selectedId}
              isLoading={isBusy}
              onPress={() => {
                if (selected) void handleContinue(selected._id);
              }}
            />
          </View>
        ) : null
      }
    >
      <AppText style={{ paddingHorizontal: 16, paddingTop: 16 }}>
        {t('SELECT_INVOICE_FOR_DELIVERY_INSTRUCTION')}
      </AppText>
      <DocumentRows
        list={list}
        defaults={DEFAULT_INVOICE_FILTERS}
        chipField="deliveryStatus"
        // "All" means all: it also drops a search and the other filters.
        onChipAgain={() => {
          if (!filters.deliveryStatus && createFilterString(filters, DEFAULT_INVOICE_FILTERS)) {
            list.handleStateSelect('ALL');
          }
        }}
        toolbar={
          <DocumentToolbar
            list={list}
            defaults={DEFAULT_INVOICE_FILTERS}
            FilterModal={InvoiceFilterModal}
            searchPlaceholder={t('SEARCH_CUSTOMER_OR_INVOICE_NUM')}
          />
        }
        documents={documents}
        states={statuses}
        renderDocument={(invoice) => (
          <InvoiceListCard
            invoiceData={invoice}
            selectionMode
            isSelected={invoice._id === selectedId}
            onSelect={({ _id }) => setChoice({ id: _id, filters, reloads })}
          />
        )}
        texts={{
          name: t('DELIVERY_STATUS'),
          none: t('NO_INVOICE_CREATED'),
          first: t('WRITE_THE_INVOICE_FIRST'),
          notFound: t('NO_INVOICE_FOUND'),
        }}
      />
    </ScreenContainer>
  );
});

export default screenOfBusiness('CREATE_DELIVERY_NOTE', SelectInvoiceForDeliveryNoteScreen);
