import type { RequiredData } from '@/api/gateway';
import { t } from '@/core/translations/LanguageProvider';
import type { PayerFormRow } from '@/features/gateway/links/linkRoutes';
import { questionOf, QUESTIONS } from '@/features/gateway/shared/payerQuestions';

/**
 * What payers can be asked, with the answers of a link that is there already. Links hold the questions in the language of
 * the user who saved them, which is that of the payers too: they stay in it, whoever edits the link.
 */
export function payerFormRows(stored?: readonly RequiredData[]): PayerFormRow[] {
  const asked = (stored ?? []).map((row) => ({ ...row, key: questionOf(row.title) }));
  const known = QUESTIONS.map((key): PayerFormRow => {
    const row = asked.find((one) => one.key === key);
    const title = row?.title ?? t(key);
    if (key === 'mobile') return { title, required: true, editable: false, enabled: true };
    return { title, required: row?.required ?? false, editable: true, enabled: Boolean(row) };
  });
  const others = asked.filter(({ key }) => !key);
  return [...known, ...others.map(({ title, required }) => ({ title, required, editable: true, enabled: true }))];
}

/** What is sent of the rows. */
export const askedOf = (rows: readonly PayerFormRow[]): RequiredData[] =>
  rows.filter(({ enabled }) => enabled).map(({ title, required }) => ({ title, required }));

/** Asks payers a question, or no longer: then they need not answer it either. */
export const switchRow = (row: PayerFormRow): PayerFormRow =>
  row.enabled ? { ...row, enabled: false, required: false } : { ...row, enabled: true };

export const switchRequired = (row: PayerFormRow): PayerFormRow =>
  row.enabled ? { ...row, required: !row.required } : row;

/**
 * The same for editing a link on one page: what is asked already, in its order, of which names and national codes stay as
 * they are, and the two questions that such a page can add.
 */
export function allRowsOf(stored: readonly RequiredData[] = []): PayerFormRow[] {
  const asked = stored.map(({ title, required }) => ({ title, required, key: questionOf(title) }));
  const missing = (['email', 'PAYMENT_DESCRIPTION'] as const).filter((key) => !asked.some((row) => row.key === key));
  return [
    ...asked.map(({ key, title, required }) => ({
      title,
      required,
      editable: key !== 'FIRST_LAST_NAME' && key !== 'NATIONAL_CODE',
      enabled: true,
    })),
    ...missing.map((key) => ({ title: t(key), required: false, editable: true, enabled: false })),
  ];
}
