import { useTranslation } from '@/core/translations/LanguageProvider';
import { InvoiceFilterModal } from '@/features/documents/InvoiceFilterModal';
import { DEFAULT_INVOICE_FILTERS } from '@/features/documents/invoiceFilters';
import { DocumentListPage } from '@/features/documents/list/DocumentListPage';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import { InvoiceRows } from './InvoiceRows';

/** The invoices that were put away. Each one's page brings it back. */
function InvoiceArchiveListScreen() {
  const { t } = useTranslation();
  return (
    <DocumentListPage
      title={t('INVOICES_ARCHIVE')}
      defaults={DEFAULT_INVOICE_FILTERS}
      FilterModal={InvoiceFilterModal}
      searchField="search"
      searchPlaceholder={t('SEARCH_INVOICES')}
      renderRows={(rows) => <InvoiceRows {...rows} isArchived />}
    />
  );
}

export default screenOfBusiness('INVOICES_ARCHIVE', InvoiceArchiveListScreen);
