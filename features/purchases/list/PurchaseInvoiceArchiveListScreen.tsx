import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DEFAULT_INVOICE_FILTERS } from '@/features/invoices/shared/invoiceFilters';
import { DocumentToolbar } from '@/features/invoices/shared/list/DocumentToolbar';
import { useDocumentFilters } from '@/features/invoices/shared/list/useDocumentFilters';
import { AddBusinessFirst } from '@/ui/pages/AddBusinessFirst';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { PurchaseFilterModal } from './PurchaseFilterModal';
import { PurchaseRows } from './PurchaseRows';

/** The purchases that were put away. Each one's page brings it back. */
export default observer(function PurchaseInvoiceArchiveListScreen() {
  const { t } = useTranslation();
  const { businessData, selectedBusinessId } = businessStore;
  if (!businessData.length) return <AddBusinessFirst title={t('PURCHASE_INVOICES_ARCHIVE')} />;
  return <ArchivedPurchases key={selectedBusinessId} />;
});

const ArchivedPurchases = observer(function ArchivedPurchases() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const list = useDocumentFilters(DEFAULT_INVOICE_FILTERS, 'search');
  return (
    <ScreenContainer navigation={navigation} title={t('PURCHASE_INVOICES_ARCHIVE')} hasFlatlist>
      <DocumentToolbar list={list} defaults={DEFAULT_INVOICE_FILTERS} FilterModal={PurchaseFilterModal} />
      <PurchaseRows
        question={list.question}
        handleStateSelect={list.handleStateSelect}
        handlePullToRefresh={list.handlePullToRefresh}
        isArchived
      />
    </ScreenContainer>
  );
});
