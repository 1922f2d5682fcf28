import { useTranslation } from '@/core/translations/LanguageProvider';
import type { TafsilFilters } from '@/features/reports/books/detailAccounts';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { SortDialog, type SortDialogProps } from '@/ui/lists/SortDialog';

const fields = { date: 'createDate', ACCOUNT_CODE: '_id' } as const;

/** Sorts accounts by their date or by their code. */
export const VoucherSortModal = whileOpen(function VoucherSortModal(
  props: Omit<SortDialogProps<TafsilFilters['sortBy'], TafsilFilters>, 'title' | 'fields'>,
) {
  const { t } = useTranslation();
  return <SortDialog {...props} title={t('REORDER_VOUCHERS')} fields={fields} />;
});
