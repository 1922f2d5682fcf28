/*
 * Sets up the shared document list page for sales invoices: titles, default filters, filter modal,
 * search, the way to the archive, and adding. The page owns the list's state and passes it to
 * renderRows, where InvoiceRows turns it into a query and cards. Without the authority to create
 * invoices, add is false instead of an action.
 */
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { InvoiceFilterModal } from '@/features/documents/InvoiceFilterModal';
import { DEFAULT_INVOICE_FILTERS } from '@/features/documents/invoiceFilters';
import { DocumentListPage } from '@/features/documents/list/DocumentListPage';
import type { InvoiceRoutes } from '@/features/invoices/invoiceRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import { InvoiceRows } from './InvoiceRows';

/** The sales invoices of the selected business, with the drafts that this device keeps. */
const InvoicesScreen = observer(function InvoicesScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<InvoiceRoutes>>();
  return (
    <DocumentListPage
      title={t('INVOICES')}
      defaults={DEFAULT_INVOICE_FILTERS}
      FilterModal={InvoiceFilterModal}
      searchField="search"
      searchPlaceholder={t('SEARCH_INVOICES')}
      archive={{ title: t('INVOICES_ARCHIVE'), open: () => navigation.navigate('InvoiceArchiveListScreen') }}
      add={
        businessStore.hasAuthority('CREATE_INVOICE') && {
          title: t('NEW_INVOICE'),
          // Push always puts a new editor on the stack, where navigate could reuse one that is
          // already open.
          open: () => navigation.push('AddInvoiceScreen'),
        }
      }
      renderRows={(rows) => <InvoiceRows {...rows} />}
    />
  );
});

/**
 * Only the wrapped screen is exported, so whoever mounts it goes through screenOfBusiness first.
 */
export default screenOfBusiness('INVOICES', InvoicesScreen);
