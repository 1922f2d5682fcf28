import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { getPurchaseInvoiceStates } from '@/api/purchaseInvoices';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DEFAULT_INVOICE_FILTERS, type InvoiceFilters } from '@/features/documents/invoiceFilters';
import type { ListedDocuments } from '@/features/documents/list/DocumentListPage';
import { DocumentRows } from '@/features/documents/list/DocumentRows';
import { useDocumentStates } from '@/features/documents/list/useDocumentStates';
import type { PurchaseRoutes } from '@/features/purchases/purchaseRoutes';
import { usePurchases } from '@/features/purchases/shared/purchaseQueries';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { PurchaseCard } from './PurchaseCard';

interface PurchaseRowsProps extends ListedDocuments<InvoiceFilters> {
  /** The archived purchases alone, without drafts. */
  isArchived?: boolean;
}

/** The purchases that the filters leave. */
export const PurchaseRows = observer(function PurchaseRows({
  isArchived = false,
  onScroll,
  ...list
}: PurchaseRowsProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<PurchaseRoutes>>();
  const { filters, sort } = list.question;
  const mayCreate = !isArchived && businessStore.hasAuthority('CREATE_INVOICE');
  return (
    <DocumentRows
      list={list}
      defaults={DEFAULT_INVOICE_FILTERS}
      documents={usePurchases(businessStore.selectedBusinessId, filters, sort, isArchived)}
      states={useDocumentStates(
        businessStore.purchaseInvoiceStates,
        businessStore.updatePurchaseInvoiceState,
        getPurchaseInvoiceStates,
      )}
      renderDocument={(purchase) => <PurchaseCard purchase={purchase} isArchived={isArchived} />}
      drafts={
        mayCreate
          ? {
              kind: 'purchaseInvoice',
              icon: 'purchase-invoice',
              open: (purchaseInvoice) => navigation.push('AddPurchaseInvoiceScreen', { purchaseInvoice }),
            }
          : undefined
      }
      texts={{
        name: t('PURCHASE_INVOICES'),
        none: t(isArchived ? 'NO_ARCHIVED_PURCHASE_INVOICE' : 'NO_PURCHASE_INVOICE_CREATED'),
        notFound: t('NO_PURCHASE_INVOICE_FOUND'),
      }}
      hasAddButton={mayCreate}
      onScroll={onScroll}
    />
  );
});
