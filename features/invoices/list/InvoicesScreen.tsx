import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { InvoiceRoutes } from '@/features/invoices/invoiceRoutes';
import { FloatingAddButton, useCollapse } from '@/ui/buttons/FloatingAddButton';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { DEFAULT_INVOICE_FILTERS } from '@/features/invoices/shared/invoiceFilters';
import { useDocumentFilters } from '@/features/invoices/shared/list/useDocumentFilters';
import { InvoiceRows } from './InvoiceRows';
import { InvoicesToolbar } from './InvoicesToolbar';

/** The sales invoices of the selected business, with the drafts that this device keeps. */
const InvoicesScreen = observer(function InvoicesScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<InvoiceRoutes>>();
  const { isCollapsed, onScroll } = useCollapse();
  const list = useDocumentFilters(DEFAULT_INVOICE_FILTERS, 'search');
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('INVOICES')}
      hasSecondBtn
      secondBtnIcon="archive"
      secondBtnLabel={t('INVOICES_ARCHIVE')}
      secondBtnPress={() => navigation.navigate('InvoiceArchiveListScreen')}
      hasFlatlist
    >
      <InvoicesToolbar list={list} />
      <InvoiceRows
        question={list.question}
        handleStateSelect={list.handleStateSelect}
        handlePullToRefresh={list.handlePullToRefresh}
        onScroll={onScroll}
      />
      {businessStore.hasAuthority('CREATE_INVOICE') ? (
        <FloatingAddButton
          title={t('NEW_INVOICE')}
          isCollapsed={isCollapsed}
          onPress={() => navigation.push('AddInvoiceScreen')}
        />
      ) : null}
    </ScreenContainer>
  );
});

export default screenOfBusiness('INVOICES', InvoicesScreen);
