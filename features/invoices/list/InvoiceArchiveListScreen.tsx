import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AddBusinessFirst } from '@/ui/pages/AddBusinessFirst';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { DEFAULT_INVOICE_FILTERS } from '@/features/invoices/shared/invoiceFilters';
import { useDocumentFilters } from '@/features/invoices/shared/list/useDocumentFilters';
import { InvoiceRows } from './InvoiceRows';
import { InvoicesToolbar } from './InvoicesToolbar';

/** The invoices that were put away. Each one's page brings it back. */
export default observer(function InvoiceArchiveListScreen() {
  const { t } = useTranslation();
  const { businessData, selectedBusinessId } = businessStore;
  if (!businessData.length) return <AddBusinessFirst title={t('INVOICES_ARCHIVE')} />;
  return <ArchivedInvoices key={selectedBusinessId} />;
});

const ArchivedInvoices = observer(function ArchivedInvoices() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const list = useDocumentFilters(DEFAULT_INVOICE_FILTERS, 'search');
  return (
    <ScreenContainer navigation={navigation} title={t('INVOICES_ARCHIVE')} hasFlatlist>
      <InvoicesToolbar list={list} />
      <InvoiceRows
        question={list.question}
        handleStateSelect={list.handleStateSelect}
        handlePullToRefresh={list.handlePullToRefresh}
        isArchived
      />
    </ScreenContainer>
  );
});
