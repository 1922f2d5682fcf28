import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DEFAULT_INVOICE_FILTERS } from '@/features/invoices/shared/invoiceFilters';
import { DocumentToolbar } from '@/features/invoices/shared/list/DocumentToolbar';
import { useDocumentFilters } from '@/features/invoices/shared/list/useDocumentFilters';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { PurchaseFilterModal } from './PurchaseFilterModal';
import { PurchaseRows } from './PurchaseRows';

/** The purchases that were put away. Each one's page brings it back. */
const PurchaseInvoiceArchiveListScreen = observer(function PurchaseInvoiceArchiveListScreen() {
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

export default screenOfBusiness('PURCHASE_INVOICES_ARCHIVE', PurchaseInvoiceArchiveListScreen);
