/*
 * Offers the shared sort dialog with two fixed fields for a list of postings; the caller keeps the
 * chosen order.
 */
import { useTranslation } from '@/core/translations/LanguageProvider';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { SortDialog, type SortDialogProps } from '@/ui/lists/SortDialog';

const fields = { date: 'createDate', VOUCHER_NUMBER: 'voucherNumber' } as const;

/**
 * Taken from the values above, so a field added there is accepted here and in FlowSort too.
 */
type Field = (typeof fields)[keyof typeof fields];
export type FlowSort = SortDialogProps<Field>['filters'];

/** Sorts postings by their date or by the number of their voucher. */
export const FlowHistorySortModal = whileOpen(function FlowHistorySortModal(
  props: Omit<SortDialogProps<Field>, 'title' | 'fields'>,
) {
  const { t } = useTranslation();
  return <SortDialog {...props} title={t('REORDER_VOUCHERS')} fields={fields} />;
});
