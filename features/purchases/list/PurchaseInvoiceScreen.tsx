import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DEFAULT_INVOICE_FILTERS } from '@/features/documents/invoiceFilters';
import { DocumentListPage } from '@/features/documents/list/DocumentListPage';
import type { PurchaseRoutes } from '@/features/purchases/purchaseRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import { PurchaseFilterModal } from './PurchaseFilterModal';
import { PurchaseRows } from './PurchaseRows';

/** What the selected business has bought, with the drafts that this device keeps. */
const PurchaseInvoiceScreen = observer(function PurchaseInvoiceScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<PurchaseRoutes>>();
  return (
    <DocumentListPage
      title={t('PURCHASE_INVOICES')}
      defaults={DEFAULT_INVOICE_FILTERS}
      FilterModal={PurchaseFilterModal}
      searchField="search"
      archive={{
        title: t('PURCHASE_INVOICES_ARCHIVE'),
        open: () => navigation.navigate('PurchaseInvoiceArchiveListScreen'),
      }}
      add={
        businessStore.hasAuthority('CREATE_INVOICE') && {
          title: t('ADD_PURCHASE_INVOICE'),
          open: () => navigation.push('AddPurchaseInvoiceScreen'),
        }
      }
      renderRows={(rows) => <PurchaseRows {...rows} />}
    />
  );
});

export default screenOfBusiness('PURCHASE_INVOICES', PurchaseInvoiceScreen);
