import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DEFAULT_INVOICE_FILTERS } from '@/features/invoices/shared/invoiceFilters';
import { DocumentToolbar } from '@/features/invoices/shared/list/DocumentToolbar';
import { useDocumentFilters } from '@/features/invoices/shared/list/useDocumentFilters';
import type { PurchaseRoutes } from '@/features/purchases/purchaseRoutes';
import { FloatingAddButton, useCollapse } from '@/ui/buttons/FloatingAddButton';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { PurchaseFilterModal } from './PurchaseFilterModal';
import { PurchaseRows } from './PurchaseRows';

/** What the selected business has bought, with the drafts that this device keeps. */
const PurchaseInvoiceScreen = observer(function PurchaseInvoiceScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<PurchaseRoutes>>();
  const { isCollapsed, onScroll } = useCollapse();
  const list = useDocumentFilters(DEFAULT_INVOICE_FILTERS, 'search');
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('PURCHASE_INVOICES')}
      hasSecondBtn
      secondBtnIcon="archive"
      secondBtnLabel={t('PURCHASE_INVOICES_ARCHIVE')}
      secondBtnPress={() => navigation.navigate('PurchaseInvoiceArchiveListScreen')}
      hasFlatlist
    >
      <DocumentToolbar list={list} defaults={DEFAULT_INVOICE_FILTERS} FilterModal={PurchaseFilterModal} />
      <PurchaseRows
        question={list.question}
        handleStateSelect={list.handleStateSelect}
        handlePullToRefresh={list.handlePullToRefresh}
        onScroll={onScroll}
      />
      {businessStore.hasAuthority('CREATE_INVOICE') ? (
        <FloatingAddButton
          title={t('ADD_PURCHASE_INVOICE')}
          isCollapsed={isCollapsed}
          onPress={() => navigation.push('AddPurchaseInvoiceScreen')}
        />
      ) : null}
    </ScreenContainer>
  );
});

export default screenOfBusiness('PURCHASE_INVOICES', PurchaseInvoiceScreen);
