/*
 * Connects the invoice data to the shared document rows, for both the ordinary list and the
 * archive. The filters and sort order come from the page through the list props, the invoices from
 * a query, and the states from the business store. The archive flag goes into the query and also
 * picks the card, the empty text, and whether drafts and creation are offered.
 */
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { getInvoiceStates } from '@/api/invoices';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DEFAULT_INVOICE_FILTERS, type InvoiceFilters } from '@/features/documents/invoiceFilters';
import { InvoiceListCard } from '@/features/documents/InvoiceListCard';
import { useInvoicesData } from '@/features/documents/invoiceQueries';
import type { ListedDocuments } from '@/features/documents/list/DocumentListPage';
import { DocumentRows } from '@/features/documents/list/DocumentRows';
import { useDocumentStates } from '@/features/documents/list/useDocumentStates';
import type { InvoiceRoutes } from '@/features/invoices/invoiceRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { InvoiceCard } from './InvoiceCard';

interface InvoiceRowsProps extends ListedDocuments<InvoiceFilters> {
  /** The archived invoices alone, without drafts. */
  isArchived?: boolean;
}

/** The sales invoices that the filters leave. */
export const InvoiceRows = observer(function InvoiceRows({ isArchived = false, onScroll, ...list }: InvoiceRowsProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<InvoiceRoutes>>();
  // Only read here for the query; the list itself goes on whole to DocumentRows.
  const { filters, sort } = list.question;
  const documents = useInvoicesData(
    businessStore.selectedBusinessId,
    filters,
    sort,
    isArchived,
    DEFAULT_INVOICE_FILTERS,
  );
  // The store holds the states, so this observer renders again once a fetch has put new ones
  // there.
  const states = useDocumentStates(businessStore.invoiceStates, businessStore.updateInvoiceState, getInvoiceStates);
  // The archive rules out creation even for a user with the authority. This one flag governs the
  // drafts, the add button and the text for a first invoice, so the three can't disagree.
  const mayCreate = !isArchived && businessStore.hasAuthority('CREATE_INVOICE');
  // In the archive the simpler card is used, which navigates within the invoice stack. A draft is
  // pushed into the editor as its invoice parameter.
  return (
    <DocumentRows
      list={list}
      defaults={DEFAULT_INVOICE_FILTERS}
      documents={documents}
      states={states}
      renderDocument={(invoice) =>
        isArchived ? <InvoiceCard invoiceData={invoice} /> : <InvoiceListCard invoiceData={invoice} />
      }
      drafts={
        mayCreate ? { kind: 'invoice', open: (invoice) => navigation.push('AddInvoiceScreen', { invoice }) } : undefined
      }
      texts={{
        name: t('INVOICES'),
        none: t(isArchived ? 'NO_ARCHIVED_INVOICE' : 'nothingToShow'),
        notFound: t('NO_INVOICE_FOUND'),
        first: mayCreate ? t('NO_INVOICES_YET') : undefined,
      }}
      hasAddButton={mayCreate}
      onScroll={onScroll}
    />
  );
});
