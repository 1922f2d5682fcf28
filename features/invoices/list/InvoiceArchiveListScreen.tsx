import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { DEFAULT_INVOICE_FILTERS } from '@/features/invoices/shared/invoiceFilters';
import { useDocumentFilters } from '@/features/invoices/shared/list/useDocumentFilters';
import { InvoiceRows } from './InvoiceRows';
import { InvoicesToolbar } from './InvoicesToolbar';

/** The invoices that were put away. Each one's page brings it back. */
const InvoiceArchiveListScreen = observer(function InvoiceArchiveListScreen() {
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

export default screenOfBusiness('INVOICES_ARCHIVE', InvoiceArchiveListScreen);
