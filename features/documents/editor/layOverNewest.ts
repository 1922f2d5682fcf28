import { t } from '@/core/translations/LanguageProvider';
import { billedFiguresOf } from '@/features/figures/documentArithmetic';
import { amountText } from '@/ui/amounts/businessCurrency';
import { toDocumentForm, withNewest, type DocumentForm, type OpenedDocument } from './documentForm';

/** Thrown before anything is sent, when a colleague's changes lead to another total than the user sees. */
export class ChangedMeanwhile extends Error {
  constructor(
    /** The document as the server has it by now. */
    readonly stored: DocumentForm,
    /** The same with the user's changes over it. */
    readonly edited: DocumentForm,
    total: number,
  ) {
    super(`${t('TOTAL_CHANGED_BY_COLLEAGUE')} ${amountText(total)}`);
  }
}

/** `withNewest` for a document that is about to be sent. Throws if the total would differ from that in `form`. */
export function layOverNewest(form: DocumentForm, opened: DocumentForm, newest: OpenedDocument, isPurchase = false) {
  const stored = toDocumentForm(newest);
  const edited = withNewest(form, opened, stored);
  const { total } = billedFiguresOf(edited, isPurchase);
  if (total !== billedFiguresOf(form, isPurchase).total) throw new ChangedMeanwhile(stored, edited, total);
  return edited;
}
