/*
 * Fits the shared document toolbar to invoices by supplying their default filters, filter modal
 * and search hint. It keeps no state of its own: what is filtered and how it changes comes from
 * the caller's list.
 */
import { useTranslation } from '@/core/translations/LanguageProvider';
import { InvoiceFilterModal } from '@/features/invoices/shared/InvoiceFilterModal';
import { DEFAULT_INVOICE_FILTERS, type InvoiceFilters } from '@/features/invoices/shared/invoiceFilters';
import { DocumentToolbar } from '@/features/invoices/shared/list/DocumentToolbar';
import type { DocumentListState } from '@/features/invoices/shared/list/useDocumentFilters';

/** What narrows and orders a list of invoices. */
export function InvoicesToolbar({ list }: { list: DocumentListState<InvoiceFilters> }) {
  const { t } = useTranslation();
  return (
    <DocumentToolbar
      list={list}
      defaults={DEFAULT_INVOICE_FILTERS}
      FilterModal={InvoiceFilterModal}
      searchPlaceholder={t('SEARCH_INVOICES')}
    />
  );
}
