import { useTranslation } from '@/core/translations/LanguageProvider';
import { DEFAULT_INVOICE_FILTERS } from '@/features/documents/invoiceFilters';
import { DocumentListPage } from '@/features/documents/list/DocumentListPage';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import { PurchaseFilterModal } from './PurchaseFilterModal';
import { PurchaseRows } from './PurchaseRows';

/** The purchases that were put away. Each one's page brings it back. */
function PurchaseInvoiceArchiveListScreen() {
  const { t } = useTranslation();
  return (
    <DocumentListPage
      title={t('PURCHASE_INVOICES_ARCHIVE')}
      defaults={DEFAULT_INVOICE_FILTERS}
      FilterModal={PurchaseFilterModal}
      searchField="search"
      renderRows={(rows) => <PurchaseRows {...rows} isArchived />}
    />
  );
}

export default screenOfBusiness('PURCHASE_INVOICES_ARCHIVE', PurchaseInvoiceArchiveListScreen);
