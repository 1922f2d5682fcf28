import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';

/**
 * Whether a record stands in the books of a closed year. Whoever wants to change it hears so before the work, not when it
 * is saved.
 */
export function refuseClosedYear({ isInClosedYear = false }: { isInClosedYear?: boolean }): boolean {
  if (isInClosedYear) ToastItAlert(t('SERVER_BOOKS_CLOSED'));
  return isInClosedYear;
}
